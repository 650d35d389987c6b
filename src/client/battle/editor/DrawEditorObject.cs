using System.Reflection;

namespace kvo.client.battle;

/// <summary>
/// Handles on the map of the battle that runs: whoever draws maps moves a point with the mouse, and its record follows.
/// Nothing is written to a file, and the game itself never makes any.
/// </summary>
public sealed class DrawEditorObject : Singleton<DrawEditorObject>
{
    const BindingFlags Anything = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    /// <summary>What a handle moves.</summary>
    public sealed class TouchObject
    {
        /// <summary>The record.</summary>
        public object Data = null!;

        /// <summary>Where the record holds the place: one, or several in an array.</summary>
        public string Property = "";

        /// <summary>Which one of several.</summary>
        public int Index;

        /// <summary>The mark that can be seen.</summary>
        public SceneObject? TouchPoint;

        /// <summary>Finds what is drawn there and moves along.</summary>
        public Func<TouchObject, SceneObject?>? GetTargetDraw;
        public Action? OnSetProperty;
        public Action? OnEndDrag;

        /// <summary>From the stored place to the one in the scene; without it, as the battle's map does.</summary>
        public Func<Vector3, Vector3>? ConvertFunc;
        public Func<Vector3, Vector3>? InversConvertFunc;
    }

    readonly Dictionary<string, MapEditorObjectTouch> m_objects = [];

    static MapManager? Map => (SceneChanger.Instance.GetNowScene() as GameScene)?.Battle?.MapManager;

    /// <param name="domain">The handle's name. An earlier one of this name is forgotten.</param>
    /// <param name="path">The built-in template of its mark, which also takes the mouse; empty for none.</param>
    public TouchObject Setup(string domain, object data, string property, SceneObject? parent, string path,
        Func<TouchObject, SceneObject?>? getFunc = null, int index = 0, Action? onSetProperty = null,
        Func<Vector3, Vector3>? convertFunc = null, Func<Vector3, Vector3>? inversConvertFunc = null)
    {
        var touch = new TouchObject
        {
            Data = data, Property = property, Index = index, GetTargetDraw = getFunc, OnSetProperty = onSetProperty,
            ConvertFunc = convertFunc, InversConvertFunc = inversConvertFunc,
        };
        var handle = new SceneObject(domain, parent).Add<MapEditorObjectTouch>();
        handle.Setup(touch, (_, place) => SetPoint(handle, touch, place), (_, place) =>
        {
            SetPoint(handle, touch, place);
            touch.OnEndDrag?.Invoke();
        }, _ => WriteBack(handle, touch));
        if (path != "")
        {
            touch.TouchPoint = GameHost.Running.Assets.LoadBuiltIn<SceneObject>(path)?.Copy(handle.Object);
            touch.TouchPoint?.IsActive = true;
        }
        m_objects[domain] = handle;
        Follow(handle, touch);
        handle.UpdateFunc = () => Follow(handle, touch);
        handle.IsUpdateCheck = true;
        return touch;
    }

    /// <summary>Takes all handles away whose names begin like that.</summary>
    public void Delete(string topDomain)
    {
        foreach (string name in m_objects.Keys.Where(name => name.StartsWith(topDomain, StringComparison.Ordinal))
            .ToArray())
        {
            m_objects.Remove(name, out var handle);
            if (Life.IsAlive(handle)) handle!.Object.Destroy();
        }
    }

    public void SetVisible(string domain, bool flag)
    {
        if (m_objects.TryGetValue(domain, out var handle) && Life.IsAlive(handle)) handle.Object.IsActive = flag;
    }

    /// <summary>Puts a handle where its record says.</summary>
    static void Follow(MapEditorObjectTouch handle, TouchObject touch)
    {
        var stored = ReadPlace(touch) ?? Vector2.Zero;
        var place = touch.ConvertFunc?.Invoke(new Vector3(stored, 0f))
            ?? new Vector3(Map?.ConvertOriginalPosToOperatePos(stored) ?? stored, 0f);
        if (IsNear(handle.Place.Position, place)) return;

        handle.Place.LocalPosition = place with { Z = handle.Place.LocalPosition.Z };
        MoveTarget(touch, place);
    }

    static void SetPoint(MapEditorObjectTouch handle, TouchObject touch, Vector3 place)
    {
        WriteBack(handle, touch);
        MoveTarget(touch, place);
    }

    static void MoveTarget(TouchObject touch, Vector3 place)
    {
        if (touch.GetTargetDraw?.Invoke(touch) is { } drawn)
            drawn.Place.Position = place with { Z = drawn.Place.Position.Z };
    }

    /// <summary>A touch that hardly moves anything leaves the record alone.</summary>
    static void WriteBack(MapEditorObjectTouch handle, TouchObject touch)
    {
        var place = handle.Place.Position;
        var scene = new Vector2(place.X, place.Y);
        var stored = touch.InversConvertFunc?.Invoke(place)
            ?? new Vector3(Map?.InversConvertOriginalPosToOperatePos(scene) ?? scene, 0f);
        if (ReadPlace(touch) is { } before && !IsNear(new Vector3(before, 0f), stored))
            WritePlace(touch, new Vector2(stored.X, stored.Y));
        touch.OnSetProperty?.Invoke();
    }

    /// <summary>None beyond the end of several.</summary>
    static Vector2? ReadPlace(TouchObject touch) => MemberOf(touch)?.GetValue(touch.Data) switch
    {
        Vector2 place => place,
        Vector2[] places when touch.Index >= 0 && touch.Index < places.Length => places[touch.Index],
        _ => null,
    };

    static void WritePlace(TouchObject touch, Vector2 place)
    {
        var member = MemberOf(touch)!;
        if (member.GetValue(touch.Data) is Vector2[] places) places[touch.Index] = place;
        else member.SetValue(touch.Data, place);
    }

    /// <summary>Records show their values as properties and keep them in fields: "FootPos" is m_footPos.</summary>
    static FieldInfo? MemberOf(TouchObject touch)
    {
        string name = touch.Property;
        var type = touch.Data.GetType();
        return type.GetField(name, Anything)
            ?? type.GetField($"m_{char.ToLowerInvariant(name[0])}{name[1..]}", Anything)
            ?? type.GetField($"<{name}>k__BackingField", Anything);
    }

    static bool IsNear(Vector3 one, Vector3 other) =>
        MathF.Abs(one.X - other.X) < 0.0001f && MathF.Abs(one.Y - other.Y) < 0.0001f;
}
