/*
 * Checks the tree of scene objects: destruction, searching, component hooks and changes of parent.
 * Destroying, hiding and moving take effect within the call, so most tests never step; a step is
 * needed only for the start hook. A destroyed object compares equal to null although the variable
 * still refers to it, which is why the tests use both the operators and Alive. Told writes down
 * its hooks in order, so a whole life can be compared as one list.
 */
using System.Numerics;

namespace Mossbell.Tests;

public class SceneObjectTests : Stage
{
    sealed class Told : Component
    {
        public readonly List<string> Hooks = [];
        protected override void OnCreate() => Hooks.Add("create");
        protected override void OnEnable() => Hooks.Add("enable");
        protected override void OnDisable() => Hooks.Add("disable");
        protected override void OnStart() => Hooks.Add("start");
        protected override void OnDestroy() => Hooks.Add("destroy");
    }

    /// <summary>
    /// Children are attached in the order given, and the searches that take the first match depend
    /// on it.
    /// </summary>
    static SceneObject Tree(string name, params SceneObject[] children)
    {
        var root = new SceneObject(name);
        foreach (var child in children) child.SetParent(root);
        return root;
    }

    [Fact]
    public void A_destroyed_object_reads_as_none_everywhere_at_once()
    {
        var (child, parent) = (new SceneObject("Child"), new SceneObject("Parent"));
        child.SetParent(parent);
        var component = child.Add<Told>();
        SceneObject? held = child;
        parent.Destroy();

        Assert.True(held == null && parent == null && component == null);
        Assert.False(held != null);
        // Alive turns a destroyed object into a real null, which Assert.Null needs because it
        // doesn't use the overloaded operator.
        Assert.Null(held.Alive());
        Assert.Null(component.Alive());
        Assert.Null(World.Find("Child"));
        Assert.Null(World.Find("Parent"));
        Assert.Null(World.FindComponent<Told>());
        Assert.Empty(World.FindTagged(""));
        Assert.Equal("Child", held!.Name); // its fields stay readable
        // Start is missing because no step ran between creation and destruction. The child gets
        // its hooks although only the parent was destroyed.
        Assert.Equal(["create", "enable", "disable", "destroy"], component!.Hooks);
    }

    [Fact]
    public void Children_destroyed_and_made_anew_in_one_step_dont_count_twice()
    {
        var list = Tree("List", new("Cell"), new("Cell"));
        var old = list.Children[0];
        list.DestroyChildren();
        Assert.Empty(list.Children);
        var fresh = new SceneObject("Cell", list);
        Assert.Same(fresh, list.Find("Cell"));
        // GetAllBelow runs before Add, so it must find nothing; the one item is the component just
        // added.
        Assert.Single(list.GetAllBelow<Told>().Append(fresh.Add<Told>()));
        Assert.False(old == fresh);

        // The object now carries two of the type. Once the second is destroyed, Get must return
        // the first.
        var component = fresh.Add<Told>();
        component.Destroy();
        Assert.NotNull(fresh.Get<Told>());
        Assert.NotSame(component, fresh.Get<Told>());
    }

    [Fact]
    public void Objects_are_found_by_name_path_and_type_hidden_ones_included()
    {
        var root = Tree("Screen", Tree("Left", new SceneObject("Button")), Tree("Right", new SceneObject("Button")));
        var button = root.Find("Right/Button")!;
        root.Find("Right")!.SetActive(false);
        Assert.Same(button, root.Find("Right/Button"));
        // Find follows a path from the direct children and doesn't search deeper; FindDeep does,
        // and takes the first match in tree order.
        Assert.Null(root.Find("Button"));
        Assert.Same(root.Find("Left/Button"), root.FindDeep("Button"));
        Assert.Same(root.Find("Left/Button"), World.Find("Button"));
        root.Find("Left")!.Destroy();
        Assert.Same(button, World.Find("Button"));

        var hidden = button.Add<Told>();
        var shown = root.Add<Told>();
        // Searches below include the object itself. The button's component is left out by default
        // because its parent Right is hidden, not the button itself.
        Assert.Same(shown, root.GetBelow<Told>());
        Assert.Equal([shown], root.GetAllBelow<Told>());
        Assert.Equal([shown, hidden], root.GetAllBelow<Told>(hiddenToo: true));
        Assert.Same(shown, button.Parent!.GetAbove<Told>());
    }

    [Fact]
    public void Hooks_run_once_at_creation_and_each_time_something_is_shown()
    {
        var hidden = new SceneObject("Hidden");
        hidden.SetActive(false);
        var component = hidden.Add<Told>();
        Assert.Equal(["create"], component.Hooks);
        Step();
        Assert.Equal(["create"], component.Hooks);
        hidden.SetActive(true);
        Step();
        component.Enabled = false;
        component.Enabled = true;
        var above = new SceneObject("Above");
        above.SetActive(false);
        hidden.SetParent(above);
        Assert.True(hidden.IsActive && !hidden.IsActiveInScene);
        Step();
        // Start comes in the first step after the component is shown, and only once: switching it
        // off and on adds disable and enable alone. Moving it under a hidden parent disables it
        // too, though its own IsActive flag stays true.
        Assert.Equal(["create", "enable", "start", "disable", "enable", "disable"], component.Hooks);
    }

    /// <summary>
    /// With keepWorld the local values are worked out anew, so under a parent of scale 2 the local
    /// scale becomes 0.5. Without it (1, 2, 3) is scaled to (2, 4, 6), turned by 90 degrees to (6,
    /// 4, -2) and moved to (16, 4, -2), and the angles add up to 120.
    /// </summary>
    [Fact]
    public void A_new_parent_keeps_the_place_in_the_world_or_the_local_values()
    {
        var parent = new SceneObject("Parent");
        parent.Transform.LocalPosition = new(10, 0, 0);
        parent.Transform.LocalEulerAngles = new(0, 90, 0);
        parent.Transform.LocalScale = new(2);
        var (world, local) = (new SceneObject("World"), new SceneObject("Local"));
        foreach (var child in (SceneObject[])[world, local])
        {
            child.Transform.LocalPosition = new(1, 2, 3);
            child.Transform.LocalEulerAngles = new(0, 30, 0);
        }
        world.SetParent(parent);
        local.SetParent(parent, keepWorld: false);

        Near(new(1, 2, 3), world.Transform.Position);
        Near(new(0, 30, 0), world.Transform.EulerAngles);
        Near(new(1), world.Transform.Scale);
        Near(new(0.5f), world.Transform.LocalScale);

        Near(new(1, 2, 3), local.Transform.LocalPosition);
        Near(new(16, 4, -2), local.Transform.Position);
        Near(new(0, 120, 0), local.Transform.EulerAngles);
        Near(new(2), local.Transform.Scale);

        world.SetParent(null);
        Near(new(1, 2, 3), world.Transform.LocalPosition);
        Assert.Equal([local], parent.Children);
        // Local is a child of parent, so this would close a ring. It is refused with one error and
        // the tree stays as it was.
        parent.SetParent(local);
        Assert.Null(parent.Parent);
        Assert.Single(TakeErrors());

        static void Near(Vector3 expected, Vector3 actual) => Assert.True(Vector3.Distance(expected, actual) < 0.001f, $"{actual} should be {expected}");
    }
}
