namespace kvo.client.battle;

/// <summary>Reports where on the map somebody has clicked, in pixels from the map's upper left corner.</summary>
public sealed class MapEditorFrontTouch : Component
{
    public List<Action<Vector2>> OnClick { get; } = [];
}
