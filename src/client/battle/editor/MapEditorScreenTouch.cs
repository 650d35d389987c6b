namespace kvo.client.battle;

/// <summary>Tells where on the map somebody has clicked. Whoever uses it asks in every frame.</summary>
public sealed class MapEditorScreenTouch : Component
{
    /// <summary>What a click stands for at the moment.</summary>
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
