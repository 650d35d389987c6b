using kvo.engine.colliders;
using kvo.engine.input;

namespace kvo.engine.tests.colliders;

public sealed class ColliderTests : GameTest
{
    readonly List<RayHit> m_hits = [];

    static T Put<T>(string name, float x, float y, float z = 0f, SceneObject? parent = null) where T : Collider
    {
        var place = new SceneObject(name, parent);
        place.Place.LocalPosition = new Vector3(x, y, z);
        return place.Add<T>();
    }

    string Cast(Vector2 from, Vector2 direction, float length)
    {
        ColliderSystem.Current.CastRay(from, direction, length, m_hits);
        return string.Join(' ', m_hits.Select(static hit => $"{hit.Object.Name}:{hit.Distance:0.###}"));
    }

    [Fact]
    public void A_ray_finds_enabled_colliders_by_distance_and_then_by_their_creation()
    {
        Put<CircleCollider>("far", 5, 0);
        var first = Put<BoxCollider>("first", 2, 0);
        Put<BoxCollider>("second", 2, 0.25f);
        Put<CircleCollider>("around", 0, 0);
        Put<CircleCollider>("behind", -2, 0);
        Put<CircleCollider>("beside", 3, 0.75f);
        Put<CircleCollider>("beyond", 7, 0);
        Put<CircleCollider>("off", 4, 0).Enabled = false;
        first.Enabled = false;
        first.Enabled = true;

        Assert.Equal("around:0 first:1.5 second:1.5 far:4.5", Cast(Vector2.Zero, new Vector2(10, 0), 6.4f));
        first.Place.LocalPosition = new Vector3(4, 0, 0);
        Assert.Equal("around:0 second:1.5 first:3.5 far:4.5", Cast(Vector2.Zero, Vector2.UnitX, 6.4f));
        Assert.Equal("around:0", Cast(Vector2.Zero, Vector2.Zero, 6.4f));
    }

    [Fact]
    public void Colliders_follow_the_scale_and_the_angle_of_their_object()
    {
        var parent = new SceneObject("parent");
        parent.Place.LocalPosition = new Vector3(1, 1, 30);
        parent.Place.LocalScale = new Vector3(2, 4, 1);
        var circle = Put<CircleCollider>("circle", 1, 0, 5, parent);
        var box = Put<BoxCollider>("box", 0, 0, 0, parent);
        box.Size = new Vector2(3, 0.5f);
        box.Offset = new Vector2(0, 1);
        circle.Enabled = box.Enabled = false;
        Assert.Equal(new Bounds(new Vector3(1, -1, 35), new Vector3(5, 3, 35)), circle.Bounds);
        Assert.Equal(new Bounds(new Vector3(-2, 4, 30), new Vector3(4, 6, 30)), box.Bounds);

        // A bar from -4 to 4, rotated by 30 degrees. At 3 to the right its middle is 1.732 higher, and its upper edge
        // another 0.115.
        var bar = Put<BoxCollider>("bar", 10, 0);
        bar.Size = new Vector2(8, 0.2f);
        bar.Place.LocalAngles = new Vector3(0, 0, 30);
        Assert.True(bar.Contains(new Vector2(13, 1.73f)));
        Assert.False(bar.Contains(new Vector2(13, 1.5f)));
        Assert.Equal("bar:3.152", Cast(new Vector2(13, 5), -Vector2.UnitY, 5));
        bar.Place.LocalScale = new Vector3(1, 0, 1);
        Assert.Equal("", Cast(new Vector2(13, 5), -Vector2.UnitY, 5));
    }

    [Fact]
    public void A_touch_hits_the_collider_with_the_smallest_depth()
    {
        new SceneObject("camera").Add<Camera>();
        var ground = Put<BoxCollider>("ground", 0, 0, 900);
        ground.Size = new Vector2(20, 20);
        var unit = Put<CircleCollider>("unit", 0, 0, 300);
        Put<CircleCollider>("other", 0.2f, 0, 400);
        var middle = Camera.Main!.ToScreen(Vector2.Zero);

        Assert.Equal(unit.Object, PointerSystem.Current.HitAt(middle));
        unit.Enabled = false;
        Assert.Equal("other", PointerSystem.Current.HitAt(middle)?.Name);
        Assert.Equal(ground.Object, PointerSystem.Current.HitAt(Camera.Main.ToScreen(new Vector2(1, 1))));
    }

    [Fact]
    public void A_collider_that_enters_another_one_is_reported_once()
    {
        var entered = new List<string>();
        var gate = Put<CircleCollider>("gate", 0, 0);
        var walker = Put<BoxCollider>("walker", -3, 0);
        gate.Entered += other => entered.Add(other.Name);
        for (int i = 0; i < 12; i++)
        {
            // It enters at -1 and leaves after 1.
            walker.Place.LocalPosition = new Vector3(-3 + i * 0.5f, 0, 0);
            Host.Frame();
            Assert.Equal(i < 4 ? 0 : 1, entered.Count);
        }
        walker.Place.LocalPosition = new Vector3(0.5f, 0.5f, 0);
        gate.Entered += other => other.Object.Destroy();
        Host.Frame();
        Host.Frame();
        Assert.Equal(["walker", "walker"], entered);
        Assert.Empty(Complaints);
    }
}
