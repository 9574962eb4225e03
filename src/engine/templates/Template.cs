/*
 * Turns an assembled node tree into parts that hold parsed values and ready delegates, then builds
 * scene objects from them as often as wanted. Text is read once, in the constructor, so a bad
 * value throws before any object exists; references are looked up anew for each copy, as they
 * depend on where it lies. A build goes in fixed stages: make all objects with their components
 * and values, set references, run creation hooks, then refresh what is shown. The list of made
 * objects carries a copy from stage to stage.
 */
using System.Numerics;
using System.Reflection;

namespace Mossbell.Engine;

/// <summary>A tree of objects ready to be copied into the scene.</summary>
public sealed class Template
{
    readonly Part root;

    public string Name { get; }

    /// <exception cref="TextMistake">When a setting names nothing or has a value that doesn't fit.</exception>
    public Template(string name, TemplateNode assembled)
    {
        Name = name;
        root = new Part(assembled, false);
    }

    /// <summary>
    /// Copies the tree below a parent, or to the top. All objects exist and all settings are made before the first
    /// creation hook runs, and all creation hooks have run when this returns.
    /// </summary>
    public SceneObject Instantiate(SceneObject? parent = null) => Build(root, parent);

    /// <summary>An object that a template made, once more as it was written, in the place where the first one lies now.</summary>
    internal static SceneObject Copy(SceneObject thing, SceneObject? parent)
    {
        // The origin may be a part anywhere in the tree, so an object below the top can be copied
        // alone, with its children as written.
        var copy = Build(thing.Origin as Part ?? throw new InvalidOperationException($"{thing} comes from no template."), parent);
        copy.Transform.TakeLocal(thing.Transform);
        return copy;
    }

    static SceneObject Build(Part part, SceneObject? parent)
    {
        var made = new List<(SceneObject Object, Part Part)>();
        var top = part.Build(parent, made);
        // References wait until the whole tree stands, since a path may lead to an object that is
        // built later, and go before the hooks, which may use them.
        foreach (var (thing, from) in made) from.SetReferences(thing);
        try { Create(made); }
        catch
        {
            top.Destroy(); // rather nothing than half of it
            throw;
        }
        foreach (var (thing, _) in made)
            for (int i = 0; i < thing.Components.Count; i++) thing.Components[i].RefreshShown();
        return top;
    }

    static void Create(List<(SceneObject Object, Part Part)> made)
    {
        foreach (var (thing, _) in made)
            for (int i = 0; i < thing.Components.Count; i++)
            {
                var component = thing.Components[i];
                // The scan starts again at index 0 after each hook, so this mark is what keeps a
                // hook from running twice and lets the loop end.
                if (component.Created) continue;
                component.Created = true;
                component.OnCreate();
                i = -1; // a hook may add and remove components
            }
    }

    delegate void Make(SceneObject thing);

    /// <summary>One object of the tree: its settings as things to do, worked out once.</summary>
    sealed class Part
    {
        readonly TemplateNode node;
        readonly bool onCanvas;
        readonly List<Make> makes = [];
        readonly List<(Type Type, List<(MemberInfo Member, object? Value)> Values)> components = [];
        /// <summary>
        /// Component is an index into components and is used on the object's own list too, so Build
        /// has to attach in the same order and nothing may be added or removed before
        /// SetReferences.
        /// </summary>
        readonly List<(int Component, MemberInfo Member, string Path, Setting Setting)> references = [];
        readonly List<Part> children = [];

        public Part(TemplateNode node, bool parentOnCanvas)
        {
            this.node = node;
            onCanvas = parentOnCanvas || Placing.IsOnCanvas(node);
            foreach (var component in node.Components) ReadComponent(component);
            // Goes in ahead of the settings, so a "pos" on the same object is applied after the
            // placing.
            if (onCanvas && Placing.OnCanvas(node) is { } place) makes.Add(place);
            foreach (var setting in node.Settings) ReadSetting(setting);
            foreach (var child in node.Children) children.Add(new Part(child, onCanvas));
        }

        void ReadSetting(Setting setting)
        {
            try
            {
                var value = setting.Value;
                switch (setting.Key)
                {
                    case "hidden": makes.Add(static o => o.SetActive(false)); break;
                    case "tag": makes.Add(o => o.Tag = value); break;
                    case "layer": { int layer = Layers.Named(value); makes.Add(o => o.Layer = layer); break; }
                    case "pos": { var v = (Vector3)Values.Read(typeof(Vector3), value)!; makes.Add(o => o.Transform.LocalPosition = v); break; }
                    // A lone number turns about z: 90 becomes (0, 0, 90), while 10,20,0 gives all
                    // three angles.
                    case "rot": { var v = value.Contains(',') ? (Vector3)Values.Read(typeof(Vector3), value)! : new(0, 0, Values.Number(value)); makes.Add(o => o.Transform.LocalEulerAngles = v); break; }
                    case "scale": { var v = (Vector3)Values.Read(typeof(Vector3), value)!; makes.Add(o => o.Transform.LocalScale = v); break; }
                    case "use": break;
                    default:
                        if (!onCanvas || !Placing.Knows(setting.Key)) throw new FormatException($"An object has no \"{setting.Key}\".");
                        break;
                }
            }
            catch (FormatException e) { throw setting.Mistake(e.Message); }
        }

        void ReadComponent(TemplateComponent component)
        {
            var type = ComponentTypes.Named(component.Type)
                ?? throw component.Mistake($"There is no component \"{component.Type}\".");
            var values = new List<(MemberInfo, object?)>();
            foreach (var setting in component.Settings)
            {
                var member = ComponentTypes.Member(type, setting.Key)
                    ?? throw setting.Mistake($"{type.Name} has no \"{setting.Key}\".");
                var kind = ComponentTypes.TypeOf(member);
                if (kind == typeof(SceneObject) || kind == typeof(Transform) || kind.IsSubclassOf(typeof(Component)))
                {
                    // The component joins the list only at the end of this method, so the count is
                    // the index it will get.
                    references.Add((components.Count, member, setting.Value, setting));
                    continue;
                }
                try { values.Add((member, Values.Read(kind, setting.Value))); }
                catch (FormatException e) { throw setting.Mistake(e.Message); }
            }
            if (component.Body.Length > 0)
            {
                var (file, row) = component.BodyPlace;
                var body = ComponentTypes.Body(type) ?? throw new TextMistake($"{type.Name} takes no \">\" lines.", file, row);
                try { values.Add((body, Values.Read(ComponentTypes.TypeOf(body), component.Body.ToString()))); }
                catch (FormatException e) { throw new TextMistake(e.Message, file, row + ((e as LineMistake)?.Line ?? 0)); }
            }
            components.Add((type, values));
        }

        /// <summary>
        /// Parents come before their children in made, and the later stages follow that order. No
        /// creation hook is called here.
        /// </summary>
        public SceneObject Build(SceneObject? parent, List<(SceneObject, Part)> made)
        {
            var thing = new SceneObject(node.Name, parent, onCanvas) { Origin = this };
            made.Add((thing, this));
            foreach (var make in makes) make(thing);
            foreach (var (type, values) in components)
            {
                var component = (Component)Activator.CreateInstance(type)!;
                thing.Attach(component);
                // Values were read once in the constructor, so copies share the instance where a
                // value is of a reference type.
                foreach (var (member, value) in values) ComponentTypes.Set(member, component, value);
            }
            foreach (var child in children) child.Build(thing, made);
            return thing;
        }

        /// <summary>Settings that name another object of the tree: it is looked for below, then beside, then further up.</summary>
        public void SetReferences(SceneObject thing)
        {
            foreach (var (index, member, path, setting) in references)
            {
                SceneObject? target = path == "." ? thing : null;
                // Each round searches below one object, then climbs: for a button in a panel,
                // first below the button, then below the panel, and on past the template's top
                // into the parents it was put under. The first object found ends the search, even
                // if it lacks the wanted component.
                for (var at = thing; target is null && at is not null; at = at.Parent) target = at.Find(path) ?? at.FindDeep(path);
                var kind = ComponentTypes.TypeOf(member);
                object? value = target is null ? null
                    : kind == typeof(SceneObject) ? target
                    : kind == typeof(Transform) ? target.Transform
                    : target.Components.FirstOrDefault(kind.IsInstanceOfType);
                // Not fatal: the member keeps the value it had, and the other references are still
                // set.
                if (value is null) Log.ErrorOnce($"{setting.File}({setting.Row}): there is no \"{path}\" with a {kind.Name} near {thing}.");
                else ComponentTypes.Set(member, thing.Components[index], value);
            }
        }
    }

    /// <summary>The words that put a rectangle in its place: edges with their distance, sizes and "stretch".</summary>
    static class Placing
    {
        /// <summary>
        /// One of these words is enough to put an object on the canvas. "center" changes no number,
        /// as an axis without edges is centred anyway.
        /// </summary>
        static readonly HashSet<string> keys = ["stretch", "left", "right", "top", "bottom", "center", "at", "size", "w", "h", "pivot"];

        public static bool Knows(string key) => keys.Contains(key);
        public static bool IsOnCanvas(TemplateNode node) => node.Settings.Exists(static s => keys.Contains(s.Key)) || node.Components.Exists(static c => c.Type.Equals("canvas", StringComparison.OrdinalIgnoreCase));

        public static Make? OnCanvas(TemplateNode node)
        {
            // Follows the setting being read, so that the catch can name its place.
            Setting current = default;
            try
            {
                float? left = Edge("left"), right = Edge("right"), top = Edge("top"), bottom = Edge("bottom");
                // Fills only edges that weren't given: stretch=10 with left=30 leaves left at 30
                // and sets the other three to 10.
                if (Edge("stretch") is { } all) { left ??= all; right ??= all; top ??= all; bottom ??= all; }
                Vector2 size = Pair("size") ?? new(100, 100);
                size = new(Edge("w") ?? size.X, Edge("h") ?? size.Y);
                Vector2 at = Pair("at") ?? Vector2.Zero;
                // left=10 and right=30 give anchors 0 to 1, pivot 0.5, position -10 and size -40,
                // and the given width is ignored. right=20 alone gives anchors and pivot 1,
                // position -20 and the given width.
                var (minX, maxX, pivotX, x, w) = Along(left, right, size.X);
                var (minY, maxY, pivotY, y, h) = Along(bottom, top, size.Y);
                var pivot = Pair("pivot");
                return thing =>
                {
                    var rect = thing.Rect!;
                    rect.AnchorMin = new(minX, minY);
                    rect.AnchorMax = new(maxX, maxY);
                    rect.Pivot = new(pivotX, pivotY);
                    rect.SizeDelta = new(w, h);
                    rect.AnchoredPosition = new Vector2(x, y) + at;
                    // Moves the position along with the pivot so that the rectangle stays put:
                    // left=10 with w=100 has pivot 0 and position 10; pivot 0.5 makes that 60, and
                    // the left edge is still 60 - 50 = 10. The shift needs the old pivot, so it
                    // comes first.
                    if (pivot is { } p) { rect.AnchoredPosition += (p - rect.Pivot) * new Vector2(w, h); rect.Pivot = p; }
                };
            }
            catch (FormatException e) { throw current.Mistake(e.Message); }

            // Null when the key is absent; the value "true" counts as distance 0.
            float? Edge(string key) => node.Value(key) is null ? null : (current = Of(key)).Value == "true" ? 0 : Values.Number(current.Value);
            Vector2? Pair(string key) => node.Value(key) is null ? null : (Vector2)Values.Read(typeof(Vector2), (current = Of(key)).Value)!;
            Setting Of(string key) => node.Settings.Find(s => s.Key == key);
        }

        /// <summary>Along one axis: anchors, pivot, position and what the size is beyond the anchors.</summary>
        static (float Min, float Max, float Pivot, float Position, float Size) Along(float? low, float? high, float size) => (low, high) switch
        {
            ({ } a, { } b) => (0, 1, 0.5f, (a - b) / 2, -(a + b)),
            ({ } a, null) => (0, 0, 0, a, size),
            (null, { } b) => (1, 1, 1, -b, size),
            _ => (0.5f, 0.5f, 0.5f, 0, size),
        };
    }
}
