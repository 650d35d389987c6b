namespace kvo.client.battle;

/// <summary>Tells where on the map somebody has clicked. Whoever uses it asks in every frame.</summary>
public sealed class MapEditorScreenTouch : Component
{
    /// <summary>What a click stands for at the moment.</summary>
    public string MouseUpType { get; set; } = "";
    public bool IsEnable { get; set; }
    public Action<Vector3>? OnMouseUp { get; set; }

    /// <param name="released">Where the mouse was let go in this frame, in pixels; none when it wasn't.</param>
    public void OnClick(Vector2? released)
    {
        if (!IsEnable || released is not { } place || Camera.Main is not { } camera) return;

        var world = new Vector3(camera.ToWorld(place), 0f);
        Log.Info($"{world}");
        OnMouseUp?.Invoke(world);
    }
}
