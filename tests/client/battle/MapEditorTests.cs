/*
 * Tests the handles with which map points are dragged, and the lookup of map layouts by number.
 * Handle binds a scene object to a named member of Road, and Move drags it, upon which the new
 * place is converted back and stored in m_road. The lookup test instead gives cDataManager a small
 * table made from JSON.
 */
using kvo.engine.input;

namespace kvo.client.tests.battle;

public sealed class MapEditorTests : ClientTest
{
    sealed class Road
    {
        public Vector2[] Points = [new(1, 1), new(2, 2)];
        public Vector2 Omen = new(3, 3);
    }

    /// <summary>
    /// xUnit creates the class anew for each test, so moved points don't carry over into another
    /// one.
    /// </summary>
    readonly Road m_road = new();

    [Fact]
    public void Moving_a_handle_changes_its_place_in_the_maps_record()
    {
        Move(Handle("point_1", nameof(Road.Points), index: 1), to: new Vector3(50, 70, 0));
        Move(Handle("omen", nameof(Road.Omen)), to: new Vector3(10, 20, 0));
        // There are only two points, so index 9 has no place in the record. The drag must change
        // nothing and must not throw.
        Move(Handle("point_9", nameof(Road.Points), index: 9), to: new Vector3(50, 70, 0));

        Assert.Equal([new(1, 1), new(5, 7)], m_road.Points);
        Assert.Equal(new Vector2(1, 2), m_road.Omen);
    }

    [Fact]
    public void Handles_are_removed_by_the_beginning_of_their_names()
    {
        SceneObject core = Handle("core_0", nameof(Road.Omen)), point = Handle("point_0", nameof(Road.Omen));
        DrawEditorObject.Instance.Delete("core");

        Assert.False(core.IsAlive);
        Assert.True(point.IsAlive);
    }

    [Fact]
    public void The_record_of_a_map_is_found_by_the_name_of_its_file()
    {
        var third = JsonMapper.Read<oMapLayoutData>("""{"m_groundId":5}""");
        var stored = JsonMapper.Read<oParent>(JsonMapper.Write(new oParent("layout",
            [("layout_1", new oMapLayoutData()), ("layout_3", third)])));
        // The table holds layouts 1 and 3 only. Number 3 is matched with the name "layout_3" and
        // not with a position in the list, and 2 gives null.
        cDataManager.Instance.Setup(type => type == typeof(oMapLayoutData) ? stored : null);

        Assert.Equal(5, cDataManager.Instance.GetData<oMapLayoutData>(3)!.GroundId);
        Assert.Null(cDataManager.Instance.GetData<oMapLayoutData>(2));
    }

    /// <summary>Creates a handle in a scene that is ten times as large as the record.</summary>
    SceneObject Handle(string name, string property, int index = 0)
    {
        var root = new SceneObject("root");
        // The two functions must be the inverse of each other: a handle dropped at (50, 70) is
        // stored as (5, 7).
        DrawEditorObject.Instance.Setup(name, m_road, property, root, path: "", index: index,
            convertFunc: static stored => stored * 10f, inversConvertFunc: static place => place / 10f);
        return root.Children[0];
    }

    static void Move(SceneObject handle, Vector3 to)
    {
        handle.Place.Position = to;
        // The position has to be set first, because the end of the drag is what carries it into
        // the record.
        handle.Get<MapEditorObjectTouch>()!.OnEndDrag(new PointerEvent(0));
    }
}
