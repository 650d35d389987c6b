namespace kvo.client.battle;

/// <summary>Whoever wants to know where on the map somebody has clicked, in pixels from its upper left corner.</summary>
public sealed class MapEditorFrontTouch : Component
{
    public List<Action<Vector2>> OnClick { get; } = [];
}
