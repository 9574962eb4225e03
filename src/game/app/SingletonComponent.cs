/*
 * Keeps one component of each type T: OnCreate compares the new one with Instance, which finds and
 * remembers one from the world, and destroys it when they differ.
 */
using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>A component that exists once: whoever is created later removes itself.</summary>
public abstract class SingletonComponent<T> : Component where T : SingletonComponent<T>
{
    static T? instance;

    public static T? Instance
    {
        get
        {
            if (instance == null) instance = World.FindComponent<T>();
            if (instance is null) Log.Warning(typeof(T).Name + " is nothing");
            return instance;
        }
    }

    /// <summary>
    /// An override has to call this, or the check is left out.
    /// </summary>
    protected override void OnCreate() => CheckInstance();

    public bool CheckInstance()
    {
        if (this == Instance) return true;
        Destroy();
        return false;
    }
}
