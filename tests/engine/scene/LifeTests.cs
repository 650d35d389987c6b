/*
 * Checks when scene objects and their components come to life and die, and in which order their
 * hooks run. A test builds a tree or a template, copies, moves or destroys it, lets Host.Frame()
 * pass where the end of a frame matters, and then looks at what is left. Hook order is read from
 * Diary.Lines, a static list that gets entries such as "child disable"; as it is shared, a test
 * clears it before the step that it watches. Duplicate, Leaver and Seeker act on the scene from
 * inside their own hooks, which is where the order is hardest to keep.
 */
using System.Runtime.CompilerServices;

namespace kvo.engine.tests.scene;

public sealed class LifeTests : GameTest
{
    [Fact]
    public void A_destroyed_object_is_dead_at_once_but_readable_until_the_end_of_the_frame()
    {
        var parent = new SceneObject("parent");
        var child = new SceneObject("child", parent);
        var diary = child.Add<Diary>();
        Host.Frame();
        Diary.Lines.Clear();
        // The child's disable hook runs inside this call, its destroy hook only in the next frame.
        // Until then the child still knows its dead parent, so its path stays complete although a
        // search from the root finds nothing.
        parent.Destroy();

        Assert.False(Life.IsAlive(child));
        Assert.False(Life.IsAlive(diary));
        Assert.Null(SceneObject.FindRoot("/parent"));
        Assert.Equal("/parent/child", diary.Object.Path);
        Assert.Equal(["child disable"], Diary.Lines);
        Host.Frame();
        Assert.Equal(["child disable", "child destroy"], Diary.Lines);
    }

    [Fact]
    public void A_forgotten_reference_to_a_destroyed_object_keeps_nothing_else_in_memory()
    {
        var (button, scene) = DestroyScene();
        Host.Frame();
        // The button is used again below, so it survives this collection. The scene can go only if
        // the frame has cut the links from the button to it.
        GC.Collect();
        Assert.Null(button.Parent);
        Assert.False(scene.IsAlive);
    }

    /// <summary>
    /// Were this inlined, the local that holds the scene could stay alive in the caller's stack
    /// frame, and the collection there would not free it. The weak reference reports on the scene
    /// without holding it.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    static (SceneObject Button, WeakReference Scene) DestroyScene()
    {
        var scene = new SceneObject("scene");
        var button = new SceneObject("button", scene);
        scene.Destroy();
        return (button, new WeakReference(scene));
    }

    /// <summary>
    /// The frame in which the page ends is already over when the row arrives, so the row needs an
    /// end of its own: it lives until the next frame and then gets its destroy hook. No disable
    /// hook may come after the clear.
    /// </summary>
    [Theory, InlineData(true), InlineData(false)]
    public void An_object_that_is_added_below_a_destroyed_one_ends_with_the_frame(bool isCopy)
    {
        var page = new SceneObject("page");
        var template = SceneObject.NewTemplate("row");
        template.Add<Diary>();
        page.Destroy();
        Host.Frame();
        var row = isCopy ? template.Copy(page) : new SceneObject("row", page);
        // A copy brings the Diary along from the template; a new object needs one of its own.
        if (!isCopy) row.Add<Diary>();
        Diary.Lines.Clear();

        Assert.True(row.IsAlive);
        Host.Frame();
        Assert.False(row.IsAlive);
        Assert.Equal(["row destroy"], Diary.Lines);
    }

    /// <summary>
    /// Ends its object in the middle of the creation hooks. It is added before the Diary, so the
    /// object is already dead when the Diary's turn comes.
    /// </summary>
    sealed class Duplicate : Component
    {
        protected override void OnCreate() => Object.Destroy();
    }

    [Fact]
    public void After_a_component_has_destroyed_its_object_at_creation_no_other_hook_runs()
    {
        var template = SceneObject.NewTemplate("manager");
        template.Add<Duplicate>();
        template.Add<Diary>();
        Diary.Lines.Clear();
        template.Copy();
        Host.Frame();
        // Accepts an empty list as well as destroy lines; a create, enable or disable line fails.
        Assert.DoesNotContain(Diary.Lines, static line => !line.EndsWith("destroy"));
    }

    /// <summary>
    /// Moves an object to the root of the scene from within one chosen hook, and so changes a list
    /// of children while the engine may be walking through it. Both settings are marked as
    /// Template, so a copy of a template behaves as the template was told to.
    /// </summary>
    sealed class Leaver : Component
    {
        [Template] public string m_leavesAt = "";

        /// <summary>The object that it takes away; by default its own.</summary>
        [Template] public SceneObject? m_taken;

        protected override void OnCreate() => LeaveAt("create");
        protected override void OnEnable() => LeaveAt("enable");
        protected override void OnDisable() => LeaveAt("disable");
        protected override void OnDestroy() => LeaveAt("destroy");

        void LeaveAt(string hook)
        {
            if (m_leavesAt == hook) (m_taken ?? Object).SetParent(null);
        }
    }

    /// <summary>
    /// The leaver is child 0 and the next object child 1. Once the leaver is gone, the next one is
    /// child 0, and a plain loop that goes on at index 1 would miss it. So the same four lines are
    /// expected whichever hook the leaver uses.
    /// </summary>
    [Theory, InlineData("create"), InlineData("enable"), InlineData("disable"), InlineData("destroy")]
    public void An_object_that_leaves_its_parent_in_a_hook_takes_no_hook_from_the_next_one(string hook)
    {
        var template = SceneObject.NewTemplate("top");
        new SceneObject("leaver", template).Add<Leaver>().m_leavesAt = hook;
        new SceneObject("next", template).Add<Diary>();
        Diary.Lines.Clear();
        var top = template.Copy();
        // Switching off brings the disable hook before the object is destroyed, so the destruction
        // must not bring it a second time.
        top.IsActive = false;
        top.Destroy();
        Host.Frame();
        Assert.Equal(["next create", "next enable", "next disable", "next destroy"], Diary.Lines);
    }

    [Fact]
    public void An_object_that_moves_away_when_it_is_created_is_enabled_all_the_same()
    {
        var template = SceneObject.NewTemplate("top");
        var manager = new SceneObject("manager", template);
        manager.Add<Leaver>().m_leavesAt = "create";
        manager.Add<Diary>();
        Diary.Lines.Clear();
        template.Copy();
        // No frame has passed: the copy itself must enable the manager, even though it no longer
        // belongs to the tree that is being copied.
        Assert.Equal(["manager create", "manager enable"], Diary.Lines);
    }

    [Fact]
    public void What_is_taken_out_of_a_tree_while_it_is_destroyed_lives_on()
    {
        var top = new SceneObject("top");
        var leaver = new SceneObject("leaver", top).Add<Leaver>();
        leaver.m_leavesAt = "disable";
        // The leaver comes first among the children, so its disable hook pulls this object out
        // while Destroy() is still at work on the tree. From then on the object is no longer below
        // the top and must be spared, also when the frame ends.
        leaver.m_taken = new SceneObject("next", top);
        top.Destroy();
        Host.Frame();
        Assert.True(leaver.m_taken.IsAlive);
    }

    /// <summary>
    /// Holds one field for each way in which a copy can treat a value: references into the copied
    /// tree, alone, in a list or in a bound call, a reference out of it, and fields without the
    /// Template mark.
    /// </summary>
    sealed class Links : Component
    {
        [Template] public Diary? m_inside;
        [Template] public SceneObject? m_outside;
        [Template] public List<Diary> m_many = [];
        [Template] public BoundEvent m_click = new();
        public int m_runTime = 5;
        public int Clicks;

        public void Count() => Clicks++;
    }

    [Fact]
    public void References_inside_a_copy_point_to_the_copy_and_other_fields_are_not_copied()
    {
        var outside = new SceneObject("outside");
        var top = new SceneObject("top");
        var links = top.Add<Links>();
        var below = new SceneObject("below", top);
        links.m_inside = below.Add<Diary>();
        links.m_outside = outside;
        links.m_many.Add(links.m_inside);
        links.m_runTime = 9;
        links.m_click.Bind(BoundCall.To(links, "Count"));
        // A child's switched-off state is expected in the copy too.
        below.IsActive = false;

        var copy = top.Copy().Get<Links>()!;
        copy.m_click.Invoke();

        Assert.Same(copy.Object.Find("below")!.Get<Diary>(), copy.m_inside);
        Assert.Same(copy.m_inside, copy.m_many.Single());
        Assert.Same(outside, copy.m_outside);
        // The 9 is left behind because the field has no Template mark; the copy starts with 5 from
        // the initializer.
        Assert.Equal(5, copy.m_runTime);
        // The call was bound to the old component, yet only the copy counts: the target of a bound
        // call is moved to the copy like other references.
        Assert.Equal((0, 1), (links.Clicks, copy.Clicks));
        Assert.False(copy.Object.Find("below")!.IsActive);
    }

    /// <summary>
    /// Looks for the last object while the first is being created; the line would end after "finds
    /// " if that object did not exist yet.
    /// </summary>
    sealed class Seeker : Component
    {
        protected override void OnCreate() => Diary.Lines.Add($"finds {FindLast()?.Name}");

        static SceneObject? FindLast() => SceneObject.FindRoot("/last");
    }

    [Fact]
    public void All_objects_of_a_scene_exist_before_its_first_creation_hook()
    {
        var first = SceneObject.NewTemplate("first");
        first.Add<Seeker>();
        first.Add<Diary>();
        var last = SceneObject.NewTemplate("last");
        last.Add<Diary>();
        Host.Scenes.Source = _ => [first, last];
        Diary.Lines.Clear();
        Host.Scenes.Load("title");
        Host.Frame();
        // Each root is created and enabled before the next root has its turn, unlike the objects
        // within one copy. Later lines are ignored.
        Assert.Equal(["finds last", "first create", "first enable", "last create", "last enable"], Diary.Lines.Take(5));
    }

    [Fact]
    public void All_creation_hooks_of_a_copy_run_before_the_first_enable_hook()
    {
        var template = SceneObject.NewTemplate("a");
        template.Add<Diary>();
        new SceneObject("b", template).Add<Diary>();
        Diary.Lines.Clear();
        template.Copy();
        // Parents come before their children in both passes, and b is created before a is enabled.
        Assert.Equal(["a create", "b create", "a enable", "b enable"], Diary.Lines);
    }
}
