using System.Reflection;

namespace kvo.client.battle;

/// <summary>
/// Handles for map makers: the mouse moves a point of the running battle's map, and the record of that point follows.
/// Nothing is written to a file, and the game itself never makes any handles.
/// </summary>
public sealed class DrawEditorObject : Singleton<DrawEditorObject>
{
    const BindingFlags Anything = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    /// <summary>A handle, the record that it changes, and the mark that shows it.</summary>
    public sealed class TouchObject
    {
        /// <summary>The record that the handle changes.</summary>
        public object Data = null!;

        /// <summary>The property of the record that holds the place: one place, or an array of them.</summary>
        public string Property = "";

        /// <summary>Which place of the array the handle moves.</summary>
        public int Index;

        /// <summary>The visible mark of the handle.</summary>
        public SceneObject? TouchPoint;

        /// <summary>Finds the drawn thing that moves along with the handle.</summary>
        public Func<TouchObject, SceneObject?>? GetTargetDraw;
        public Action? OnSetProperty;
        public Action? OnEndDrag;

        /// <summary>Turns the stored place into one in the scene. Without it the battle's map does that.</summary>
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

    /// <summary>Removes all handles whose names begin with this text.</summary>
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

    /// <summary>Moves a handle to the place that its record names.</summary>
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

    /// <summary>A touch that hardly moved the handle leaves the record unchanged.</summary>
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

    /// <summary>The stored place, or null when the array has no such entry.</summary>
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
