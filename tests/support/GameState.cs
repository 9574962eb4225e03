using System.Reflection;
using System.Runtime.CompilerServices;
using Mossbell.Engine;
using Mossbell.Game;

namespace Mossbell.Tests;

static class GameState
{
    /// <summary>The game's static managers as they are when the program starts; tables that were read stay.</summary>
    public static void Forget()
    {
        foreach (var type in typeof(GameMain).Assembly.GetTypes())
        {
            if (type.ContainsGenericParameters || type.IsSubclassOf(typeof(AnyTable)) || type.IsEnum || type.IsDefined(typeof(CompilerGeneratedAttribute))) continue;
            var fields = type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly);
            var own = Array.FindAll(fields, static f => f is { IsInitOnly: false, IsLiteral: false });
            if (own.Length == 0) continue;
            foreach (var field in own) field.SetValue(null, field.FieldType.IsValueType ? Activator.CreateInstance(field.FieldType) : null);
            Initialize(type);
        }
    }

    /// <summary>Runs the static initialisers again; reflection's own way runs them only once.</summary>
    static unsafe void Initialize(Type type)
    {
        if (type.TypeInitializer is { } initializer) ((delegate*<void>)initializer.MethodHandle.GetFunctionPointer())();
    }
}
