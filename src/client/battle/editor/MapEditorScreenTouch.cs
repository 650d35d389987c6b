namespace kvo.client.battle;

/// <summary>Tells tools where on the map somebody has clicked. They ask in every frame.</summary>
public sealed class MapEditorScreenTouch : Component
{
    /// <summary>What a click means to the tool that uses this.</summary>
    public string MouseUpType { get; set; } = "";
    public bool IsEnable { get; set; }
    public Action<Vector3>? OnMouseUp { get; set; }

    public void OnClick()
    {
        if (!IsEnable || Camera.Main is not { } camera) return;

        foreach (var touch in PointerSystem.Current.Touches)
        {
            if (touch is not { Id: 0, Phase: TouchPhase.Ended }) continue;

            var world = new Vector3(camera.ToWorld(touch.Position), 0f);
            Log.Info($"{world}");
            OnMouseUp?.Invoke(world);
        }
    }
}
