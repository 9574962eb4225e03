/*
 * Finds component classes by name through reflection and sets their members, so that templates can
 * be built from text. The engine's own assembly is read before the first lookup; any other has to
 * go through Add before a template that names its classes is constructed. A member that Member has
 * found goes to TypeOf, which tells how to read its text, and later to Set for each object made.
 */
using System.Reflection;

namespace Mossbell.Engine;

/// <summary>The component classes that templates can name, without regard to capitals.</summary>
public static class ComponentTypes
{
    static readonly Dictionary<string, Type> types = new(StringComparer.OrdinalIgnoreCase);
    static readonly HashSet<Assembly> read = [];

    static ComponentTypes() => Add(typeof(Component).Assembly);

    public static void Add(Assembly assembly)
    {
        if (!read.Add(assembly)) return;
        // A later class of the same name replaces the earlier one.
        foreach (var type in assembly.GetTypes())
            if (type.IsSubclassOf(typeof(Component)) && !type.IsAbstract) types[type.Name] = type;
    }

    public static Type? Named(string name) => types.GetValueOrDefault(name);

    /// <summary>A public property or field that can be set, without regard to capitals.</summary>
    public static MemberInfo? Member(Type type, string name)
    {
        const BindingFlags flags = BindingFlags.Instance | BindingFlags.Public | BindingFlags.IgnoreCase;
        if (type.GetProperty(name, flags) is { CanWrite: true, SetMethod.IsPublic: true } property) return property;
        return type.GetField(name, flags);
    }

    public static Type TypeOf(MemberInfo member) => member is PropertyInfo p ? p.PropertyType : ((FieldInfo)member).FieldType;

    public static void Set(MemberInfo member, object target, object? value)
    {
        if (member is PropertyInfo p) p.SetValue(target, value); else ((FieldInfo)member).SetValue(target, value);
    }

    public static MemberInfo? Body(Type type) =>
        Array.Find(type.GetProperties(), static p => p.GetCustomAttribute<BodyAttribute>() is not null);
}
