/*
 * Checks the back-to-front list that the host's drawing system gives for a scene. Each test builds
 * its objects with Add or AddNode and compares the names from Names() with the expected order,
 * where the first name lies farthest back. Names() asks for the list anew on each call, so a test
 * can change orders, depths or activity between two assertions.
 */
using kvo.engine.ui;

namespace kvo.engine.tests.drawing;

public class DrawingOrderTests : GameTest
{
    readonly Texture m_texture = new("dot", 1, 1);

    [Fact]
    public void Drawing_is_sorted_by_layer_order_depth_and_place_in_the_tree()
    {
        // The cover has the lowest order, -100, and still comes last, because the layer is
        // compared before the order. Within the other layer, orders -50, 0 and 3000 decide first,
        // then the greater z comes first, and the two objects at 900 keep their order in the tree.
        Add("near", z: 100f);
        Add("far", z: 900f);
        Add("same depth, later in the tree", z: 900f);
        Add("negative depth", z: -5f);
        Add("low order", order: -50, z: -300f);
        Add("high order", order: 3000, z: 900f);
        Add("cover", order: -100).Layer = SortingLayer.ScreenCover;

        Assert.Equal(["low order", "far", "same depth, later in the tree", "near", "negative depth", "high order",
            "cover"], Names());
    }

    [Fact]
    public void Parts_of_a_canvas_have_its_order_and_depth_among_the_objects_of_the_world()
    {
        var canvas = new SceneObject("Canvas").Add<Canvas>();
        canvas.Place.HasRect = true;
        // Window and button have no order of their own and take the canvas's 1000, which puts them
        // between 0 and 1100. The children made by Add keep their own -50 and 1100. At -100 the
        // canvas parts move behind the picture at -50.
        canvas.Order = 1000;
        var window = AddNode("window", canvas.Object);
        AddNode("button", window);
        Add("standing picture", order: -50, parent: canvas.Object);
        Add("miniature", order: 1100, parent: canvas.Object);
        Add("field", order: 0);

        Assert.Equal(["standing picture", "field", "window", "button", "miniature"], Names());

        canvas.Order = -100;
        Assert.Equal(["window", "button", "standing picture", "field", "miniature"], Names());
    }

    [Fact]
    public void A_group_is_drawn_as_one_item_and_orders_inside_count_only_there()
    {
        // The orders 100 and -100 only sort weapon and body against each other. Against the
        // objects outside, both count with the group's 5, and later 7.
        var unit = new SceneObject("Unit").Add<DrawGroup>();
        unit.Order = 5;
        Add("weapon", order: 100, parent: unit.Object);
        Add("body", order: -100, parent: unit.Object);
        Add("behind", order: 4);
        Add("in front", order: 6);

        Assert.Equal(["behind", "body", "weapon", "in front"], Names());

        unit.Order = 7;
        Assert.Equal(["behind", "in front", "body", "weapon"], Names());
    }

    [Fact]
    public void Objects_that_are_disabled_moved_or_destroyed_change_the_order_at_once()
    {
        var first = Add("first");
        var second = Add("second");
        var third = Add("third");

        third.Place.Object.IsActive = false;
        first.Enabled = false;
        Assert.Equal(["second"], Names());

        third.Place.Object.IsActive = true;
        first.Enabled = true;
        second.Object.Destroy();
        // A smaller z is nearer, so first now comes after third although it stands earlier in the
        // tree.
        first.Place.Position = new Vector3(0f, 0f, -1f);
        Assert.Equal(["third", "first"], Names());
    }

    [Fact]
    public void A_picture_lies_in_front_of_a_collider_by_its_order_and_then_by_its_depth()
    {
        Add("ground", z: 900f);
        Add("button", order: 1, z: 200f);

        var order = Host.Drawing.ListBackToFront();
        // The ground has order 0 and lies deeper than 700, so it is behind. The button's depth of
        // 200 is also behind 100, but its order 1 decides before depth is compared.
        Assert.False(DrawSystem.IsInFront(order[0], ofDepth: 700f));
        Assert.True(DrawSystem.IsInFront(order[1], ofDepth: 100f));
    }

    [Fact]
    public void After_many_changes_the_order_equals_that_of_a_complete_sort()
    {
        // The fixed seed makes a failure repeatable.
        var random = new Random(7);
        var views = Enumerable.Range(0, 300).Select(i => Add($"{i}")).ToList();
        for (int round = 0; round < 20; round++)
        {
            foreach (var view in views.Where(_ => random.Next(4) == 0))
            {
                // The upper bound is exclusive, so there are only six values from -3 to 2 and many
                // ties among 300 views. LINQ's sort is stable and leaves ties in the order of
                // creation, which is also their order in the tree.
                view.Order = random.Next(-3, 3);
                view.Place.Position = new Vector3(0f, 0f, random.Next(-3, 3));
            }
            Assert.Equal(views.OrderBy(view => view.Order).ThenByDescending(view => view.Place.WorldZ)
                .Select(view => view.Name), Names());
        }
    }

    IEnumerable<string> Names() => Host.Drawing.ListBackToFront().Select(component => component.Name);

    SpriteView Add(string name, int order = 0, float z = 0f, SceneObject? parent = null)
    {
        var view = new SceneObject(name, parent).Add<SpriteView>();
        view.Sprite = Sprite.Of(m_texture);
        view.Order = order;
        view.Place.LocalPosition = new Vector3(0f, 0f, z);
        return view;
    }

    /// <summary>
    /// Returns the object and not the view, so that it can be the parent of the next node.
    /// </summary>
    static SceneObject AddNode(string name, SceneObject parent)
    {
        var node = new SceneObject(name, parent);
        node.Place.HasRect = true;
        node.Add<ImageView>();
        return node;
    }
}
