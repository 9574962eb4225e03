namespace Mossbell.Engine;

/// <summary>A named thing in the scene: its place in the tree, its active flag and its components.</summary>
public sealed class SceneObject : Living
{
    readonly List<SceneObject> children = [];
    readonly List<Component> components = [];
    bool active = true;

    public string Name;
    public string Tag = "";

    /// <summary>What a template made it from.</summary>
    internal object? Origin;

    public Transform Transform { get; }
    /// <summary>The transform of an object that lies on a canvas, else null.</summary>
    public RectTransform? Rect => Transform as RectTransform;

    public SceneObject? Parent { get; private set; }
    public IReadOnlyList<SceneObject> Children => children;
    public IReadOnlyList<Component> Components => components;

    /// <summary>One of <see cref="Layers"/>; cameras and rays choose by it.</summary>
    public int Layer;

    public bool IsActive => active;
    /// <summary>Active, with every object above it.</summary>
    public bool IsActiveInScene { get; private set; } = true;

    public SceneObject(string name, SceneObject? parent = null, bool onCanvas = false)
    {
        Name = name;
        Transform = onCanvas ? new RectTransform(this) : new Transform(this);
        if (parent.Alive() is { } above) { Layer = above.Layer; above.children.Add(this); Parent = above; IsActiveInScene = above.IsActiveInScene; }
        else World.Current.AddRoot(this);
    }

    // ---- the tree ----

    /// <summary>Moves the object below another, or to the top with null. Its place in the world stays, or its local values do.</summary>
    public void SetParent(SceneObject? parent, bool keepWorld = true)
    {
        parent = parent.Alive();
        for (var above = parent; above is not null; above = above.Parent)
            if (ReferenceEquals(above, this)) { Log.Error($"{Name} can't be put below itself."); return; }

        var place = keepWorld ? Transform.World : default;
        Detach();
        Parent = parent;
        if (parent is null) World.Current.AddRoot(this); else parent.children.Add(this);
        Transform.Changed();
        if (keepWorld) Transform.World = place;
        RefreshActive();
    }

    internal void Detach()
    {
        if (Parent is null) World.Current.RemoveRoot(this); else Parent.children.Remove(this);
        Parent = null;
    }

    public int SiblingIndex
    {
        get => Siblings.IndexOf(this);
        set
        {
            var siblings = Siblings;
            siblings.Remove(this);
            siblings.Insert(Math.Clamp(value, 0, siblings.Count), this);
        }
    }

    public void SetAsLastSibling() => SiblingIndex = int.MaxValue;
    public void SetAsFirstSibling() => SiblingIndex = 0;

    List<SceneObject> Siblings => Parent?.children ?? World.Current.RootList;

    /// <summary>A child by its name, or by a path "A/B"; hidden ones count.</summary>
    public SceneObject? Find(string path)
    {
        var at = this;
        foreach (var part in path.AsSpan().Split('/'))
        {
            var name = path.AsSpan(part);
            SceneObject? found = null;
            foreach (var child in at.children) if (name.SequenceEqual(child.Name)) { found = child; break; }
            if (found is null) return null;
            at = found;
        }
        return at;
    }

    /// <summary>The first object of that name anywhere below, depth first.</summary>
    public SceneObject? FindDeep(string name)
    {
        foreach (var child in children)
        {
            if (child.Name == name) return child;
            if (child.FindDeep(name) is { } below) return below;
        }
        return null;
    }

    // ---- active ----

    public void SetActive(bool value)
    {
        if (active == value) return;
        active = value;
        RefreshActive();
    }

    void RefreshActive()
    {
        bool effective = active && (Parent?.IsActiveInScene ?? true);
        if (effective == IsActiveInScene) return;
        IsActiveInScene = effective;
        for (int i = 0; i < components.Count; i++) components[i].RefreshShown();
        for (int i = 0; i < children.Count; i++) children[i].RefreshActive();
    }

    // ---- components ----

    public T Add<T>() where T : Component, new() => (T)Add(new T());

    /// <summary>Takes a component built by hand: its properties are set when the creation hook runs.</summary>
    public Component Add(Component component)
    {
        Attach(component);
        component.Created = true;
        component.OnCreate();
        if (!component.IsDestroyed) component.RefreshShown();
        return component;
    }

    internal void Attach(Component component)
    {
        component.Object = this;
        components.Add(component);
        World.Current.Register(component);
    }

    internal void Detach(Component component) => components.Remove(component);

    public T? Get<T>() where T : class
    {
        for (int i = 0; i < components.Count; i++) if (components[i] is T found) return found;
        return null;
    }

    public T GetOrAdd<T>() where T : Component, new() => Get<T>() ?? Add<T>();

    /// <summary>The first component on this object or below it, depth first, itself first.</summary>
    public T? GetBelow<T>(bool hiddenToo = false) where T : class
    {
        if (!hiddenToo && !IsActiveInScene) return null;
        if (Get<T>() is { } own) return own;
        for (int i = 0; i < children.Count; i++) if (children[i].GetBelow<T>(hiddenToo) is { } found) return found;
        return null;
    }

    /// <summary>All components on this object and below it, depth first, itself first.</summary>
    public List<T> GetAllBelow<T>(bool hiddenToo = false) where T : class
    {
        var found = new List<T>();
        CollectBelow(found, hiddenToo);
        return found;
    }

    public void CollectBelow<T>(List<T> into, bool hiddenToo = false) where T : class
    {
        if (!hiddenToo && !IsActiveInScene) return;
        for (int i = 0; i < components.Count; i++) if (components[i] is T own) into.Add(own);
        for (int i = 0; i < children.Count; i++) children[i].CollectBelow(into, hiddenToo);
    }

    /// <summary>The first component on this object or on one above it.</summary>
    public T? GetAbove<T>() where T : class
    {
        for (var at = this; at is not null; at = at.Parent) if (at.Get<T>() is { } found) return found;
        return null;
    }

    /// <summary>Puts this object and everything below it on a layer.</summary>
    public void SetLayerBelow(int layer)
    {
        Layer = layer;
        foreach (var child in children) child.SetLayerBelow(layer);
    }

    /// <summary>The same object again, as its template made it: for the cells of lists.</summary>
    public SceneObject Copy(SceneObject? parent) => Template.Copy(this, parent);

    // ---- the end ----

    /// <summary>Gone from every list and search at once; its memory goes at the end of the step.</summary>
    public void Destroy() => World.Current.Destroy(this);

    public void DestroyChildren()
    {
        for (int i = children.Count - 1; i >= 0; i--) children[i].Destroy();
    }

    public override string ToString() => Parent is null ? Name : $"{Parent}/{Name}";
}

/// <summary>The named layers. Cameras draw some of them, rays hit some of them.</summary>
public static class Layers
{
    static readonly List<string> names = ["Default", "UI", "UI_Front", "UI_3D", "FrontObject", "TownFloor", "Background"];

    public const int Default = 0, UI = 1, UIFront = 2, UI3D = 3, FrontObject = 4, TownFloor = 5, Background = 6;
    public const int All = -1;

    public static int Named(string name)
    {
        int layer = names.IndexOf(name);
        if (layer < 0) { Log.Error($"No layer is called \"{name}\"."); return Default; }
        return layer;
    }

    public static string? NameOf(int layer) => (uint)layer < (uint)names.Count ? names[layer] : null;

    public static int Mask(params ReadOnlySpan<int> layers)
    {
        int mask = 0;
        foreach (int layer in layers) mask |= 1 << layer;
        return mask;
    }

    public static bool Contains(int mask, int layer) => (mask & 1 << layer) != 0;
}
