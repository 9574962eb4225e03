using System.Reflection;
using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>The template that a part stands on.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class TemplateAttribute(string path) : Attribute
{
    public string Path => path;
    /// <summary>What the screen's object is called, where several screens share a template.</summary>
    public string Name { get; init; } = path[(path.LastIndexOf('/') + 1)..];
}

/// <summary>Where in the template a field's widget lies, from the part's <see cref="UIPart.Root"/> on; see <see cref="UIPart"/>.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class AtAttribute(string path = "") : Attribute
{
    public string Path => path;
}

/// <summary>Goes onto a widget of a template when a screen needs it.</summary>
public interface IWidget
{
    void Initialize();
}

/// <summary>
/// Code that stands on a template: a screen's controller, a cell of a list. Its marked fields hold the template's
/// widgets as soon as it is there, and the content builder proves that the template has them all.
/// <code>
/// [Template(PATH_PREFAB_UI_COMMON + "UI_Example")]
/// public sealed class UIExampleController : UIPart
/// {
///     [At("Text_Name")] Text mTextName = null!;
///     [At("Button_OK")] UIButtonController mButtonControllerOK = null!;
///     [At("Line_{1..4}")] Line[] mLines = null!;
///
///     sealed class Line { [At] public SceneObject mRoot = null!; [At("Icon")] public Image mIcon = null!; }
/// }
/// </code>
/// </summary>
public abstract class UIPart : Component, IWidget
{
    /// <summary>The child at which the paths of the fields begin. A path that begins with "/" begins at the template's top.</summary>
    protected virtual string Root => "Controller";

    protected override void OnCreate() { foreach (var complaint in Bind(Object)) SystemLog.OutputLogError(complaint); }

    public static TemplateAttribute? TemplateOf(Type part) => part.GetCustomAttribute<TemplateAttribute>();

    /// <summary>One more copy of a part's own template, for lists. The template has been loaded.</summary>
    protected static T Make<T>(SceneObject parent) where T : UIPart, new()
    {
        var part = ResourceLoader.GetDataAsSceneObject(TemplateOf(typeof(T))!.Path)!.Instantiate(parent).GetOrAdd<T>();
        part.Initialize();
        return part;
    }

    /// <summary>Once, when the part has its widgets.</summary>
    public virtual void Initialize() { }

    /// <summary>Each time its screen opens.</summary>
    protected internal virtual void OnOpen() { }

    /// <returns>What the template lacks.</returns>
    public List<string> Bind(SceneObject template)
    {
        var missing = new List<string>();
        Bind(this, template, Root, missing);
        return missing;
    }

    void Bind(object holder, SceneObject template, string from, List<string> missing)
    {
        for (var type = holder.GetType(); type != typeof(object); type = type.BaseType!)
            foreach (var field in type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                if (field.GetCustomAttribute<AtAttribute>() is { } at)
                    field.SetValue(holder, Take(field.FieldType, template, at.Path.StartsWith('/') ? at.Path[1..] : $"{from}/{at.Path}".Trim('/'), missing));
    }

    object? Take(Type type, SceneObject template, string path, List<string> missing)
    {
        if (type.IsArray) return TakeAll(type.GetElementType()!, template, path, missing);
        var place = path.Length == 0 ? template : template.Find(path);
        if (place is null)
        {
            missing.Add($"{GetType().Name} needs a \"{path}\" in {template.Name}.");
            return null;
        }
        if (type == typeof(SceneObject)) return place;
        if (type == typeof(RectTransform)) return place.Rect;
        if (!type.IsSubclassOf(typeof(Component)))
        {
            var group = Activator.CreateInstance(type)!;
            Bind(group, template, path, missing);
            return group;
        }
        var component = place.Components.FirstOrDefault(type.IsInstanceOfType) ?? (type.IsAssignableTo(typeof(IWidget)) ? place.Add((Component)Activator.CreateInstance(type)!) : null);
        if (component is null) missing.Add($"{GetType().Name} needs {type.Name} on \"{path}\" in {template.Name}.");
        (component as IWidget)?.Initialize();
        return component;
    }

    /// <summary>"Item_{01..10}" are ten.</summary>
    Array TakeAll(Type type, SceneObject template, string path, List<string> missing)
    {
        int open = path.IndexOf('{'), close = path.IndexOf('}');
        var ends = path[(open + 1)..close].Split("..");
        int first = int.Parse(ends[0]), count = int.Parse(ends[1]) - first + 1;
        var all = Array.CreateInstance(type, count);
        for (int i = 0; i < count; i++)
            all.SetValue(Take(type, template, path[..open] + (first + i).ToString().PadLeft(ends[0].Length, '0') + path[(close + 1)..], missing), i);
        return all;
    }
}
