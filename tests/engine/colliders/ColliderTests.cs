/*
 * Checks which points lie inside circles and boxes once position, scale and angle of their objects
 * and parents are applied, and which collider a touch finds. Put creates an object with a collider
 * at a local position. The touch test goes through a camera, because the pointer system expects
 * places on the screen and the colliders lie in the world.
 */
using kvo.engine.colliders;
using kvo.engine.input;

namespace kvo.engine.tests.colliders;

public sealed class ColliderTests : GameTest
{
    static T Put<T>(string name, float x, float y, float z = 0f, SceneObject? parent = null) where T : Collider
    {
        var place = new SceneObject(name, parent);
        place.Place.LocalPosition = new Vector3(x, y, z);
        return place.Add<T>();
    }

    [Fact]
    public void Colliders_follow_the_scale_and_the_angle_of_their_object()
    {
        var parent = new SceneObject("parent");
        parent.Place.LocalPosition = new Vector3(1, 1, 30);
        parent.Place.LocalScale = new Vector3(2, 4, 1);
        var circle = Put<CircleCollider>("circle", 1, 0, 5, parent);
        var box = Put<BoxCollider>("box", 0, 1, 0, parent);
        box.Size = new Vector2(3, 0.5f);
        // The circle has its middle at 3, 1 and the larger scale; the box reaches from -2, 4 to 4, 6.
        Assert.Equal((35f, 30f), (circle.Depth, box.Depth));
        // The radius is 0.5 by default and takes the larger scale, 4, in both directions: 0.5 * 4
        // = 2. So 1.99 from the middle is inside and 2.01 outside, to the side as well as upwards.
        Assert.True(circle.Contains(new Vector2(4.99f, 1)) && circle.Contains(new Vector2(3, -0.99f)));
        Assert.False(circle.Contains(new Vector2(5.01f, 1)) || circle.Contains(new Vector2(3, 3.01f)));
        Assert.True(box.Contains(new Vector2(-1.99f, 4.01f)) && box.Contains(new Vector2(3.99f, 5.99f)));
        Assert.False(box.Contains(new Vector2(4.01f, 5)) || box.Contains(new Vector2(1, 3.99f)));

        // A bar from -4 to 4, rotated by 30 degrees. At 3 to the right its middle is 1.732 higher, and its upper edge
        // another 0.115.
        var bar = Put<BoxCollider>("bar", 10, 0);
        bar.Size = new Vector2(8, 0.2f);
        bar.Place.LocalAngles = new Vector3(0, 0, 30);
        Assert.True(bar.Contains(new Vector2(13, 1.73f)));
        // The lower edge is at about 1.732 - 0.115 = 1.617 here. Without the rotation neither of
        // the two points would be inside.
        Assert.False(bar.Contains(new Vector2(13, 1.5f)));
        // A scale of 0 leaves no area and can't be reversed to find the local point. Even the
        // middle of the bar must then count as outside.
        bar.Place.LocalScale = new Vector3(1, 0, 1);
        Assert.False(bar.Contains(new Vector2(10, 0)));
    }

    [Fact]
    public void A_touch_hits_the_collider_with_the_smallest_depth()
    {
        new SceneObject("camera").Add<Camera>();
        // Depth decides and not the order of creation: the ground comes first but lies deepest, at
        // 900.
        var ground = Put<BoxCollider>("ground", 0, 0, 900);
        ground.Size = new Vector2(20, 20);
        var unit = Put<CircleCollider>("unit", 0, 0, 300);
        Put<CircleCollider>("other", 0.2f, 0, 400);
        var middle = Camera.Main!.ToScreen(Vector2.Zero);

        Assert.Equal(unit.Object, PointerSystem.Current.HitAt(middle));
        unit.Enabled = false;
        Assert.Equal("other", PointerSystem.Current.HitAt(middle)?.Name);
        // The point 1, 1 is about 1.41 from the middle, beyond both circles, so only the ground is
        // left.
        Assert.Equal(ground.Object, PointerSystem.Current.HitAt(Camera.Main.ToScreen(new Vector2(1, 1))));
    }
}
