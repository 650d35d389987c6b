/*
 * Checks how an object's place follows from its parent: rectangles that hang on anchors, and
 * objects that change their parent without moving in the world. The rectangle test builds its
 * objects with Node and resizes the parent; the other two give the parent an awkward scale and
 * angle, call SetParent with keepWorldPlace, and compare the world place afterwards with the one
 * before.
 */
namespace kvo.engine.tests.scene;

public sealed class PlacementTests : GameTest
{
    [Fact]
    public void A_rectangle_follows_its_anchors_when_the_parent_grows()
    {
        var parent = Node("parent", null, new Vector2(200, 100));
        var corner = Node("corner", parent, new Vector2(20, 10));
        // With both anchors at one, the corner hangs on the upper right corner of the parent.
        // Measured from the parent's centre that is (100, 50), and the offset of (-10, -5) gives
        // (90, 45). At a width of 400 it is 200 - 10 = 190.
        corner.Place.AnchorMin = corner.Place.AnchorMax = Vector2.One;
        corner.Place.AnchoredPosition = new Vector2(-10, -5);
        var filling = Node("filling", parent, default);
        // A margin of 10 on each side leaves 400 - 20 by 100 - 20 once the parent has grown.
        filling.Place.Stretch(10);
        Assert.Equal(new Vector3(90, 45, 0), corner.Place.Position);

        parent.Place.Size = new Vector2(400, 100);
        Assert.Equal(new Vector3(190, 45, 0), corner.Place.Position);
        Assert.Equal(new Vector2(380, 80), filling.Place.Size);
    }

    [Fact]
    public void An_object_can_keep_its_place_in_the_world_under_a_parent_without_depth()
    {
        var parent = new SceneObject("parent");
        parent.Place.LocalPosition = new Vector3(3, 4, 5);
        // A depth scale of 0 makes the parent's full matrix impossible to invert, so the new local
        // place cannot come from a plain inverse. X and Y must still be found, and Z must stay 3
        // although the parent is at 5.
        parent.Place.LocalScale = new Vector3(2, 2, 0);
        parent.Place.LocalAngles = new Vector3(0, 0, 90);
        var child = new SceneObject("child");
        child.Place.LocalPosition = new Vector3(1, 2, 3);
        child.SetParent(parent, keepWorldPlace: true);

        Assert.Equal(1f, child.Place.Position.X, 4);
        Assert.Equal(2f, child.Place.Position.Y, 4);
        Assert.Equal(3f, child.Place.Position.Z);
        Assert.Equal(1f, child.Place.WorldMatrix.M11, 4);
    }

    [Fact]
    public void An_object_can_keep_its_place_in_the_world_under_a_mirrored_and_turned_parent()
    {
        var parent = new SceneObject("parent");
        parent.Place.LocalScale = new Vector3(-0.01f, 0.01f, 1);
        parent.Place.LocalAngles = new Vector3(0, 0, 30);
        var child = new SceneObject("child");
        child.Place.LocalScale = new Vector3(2, 3, 1);
        child.Place.LocalPosition = new Vector3(5, 6, 0);
        child.SetParent(parent, keepWorldPlace: true);

        // Scale 2 by 3, no turn or shear, and position (5, 6) must survive. The parent shrinks to
        // a hundredth, so small errors in the local values would show up here only after rounding
        // to four digits.
        var world = child.Place.WorldMatrix;
        float[] found = [world.M11, world.M12, world.M21, world.M22, world.M31, world.M32];
        Assert.All(found.Zip([2f, 0f, 0f, 3f, 5f, 6f]), static pair => Assert.Equal(pair.Second, pair.First, 4));
    }

    static SceneObject Node(string name, SceneObject? parent, Vector2 size)
    {
        var node = new SceneObject(name, parent);
        node.Place.HasRect = true;
        node.Place.SizeDelta = size;
        return node;
    }
}
