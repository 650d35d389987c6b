namespace kvo.client.battle;

/// <summary>A handle that the mouse can move. It disappears with the battle.</summary>
public sealed class MapEditorObjectTouch : Component, IPointerDown, IPointerUp, IDragBegin, IDrag, IDragEnd
{
    object? m_data;
    Action<object, Vector3>? m_onDrag;
    Action<object, Vector3>? m_onEndDrag;
    Action<object>? m_onPointerDown;

    public bool IsUpdateCheck { get; set; }

    /// <summary>Called in every frame: puts the handle where its record says.</summary>
    public Action? UpdateFunc { get; set; }

    public void Setup(object data, Action<object, Vector3>? onDrag, Action<object, Vector3>? onEndDrag,
        Action<object>? onPointerDown) =>
        (m_data, m_onDrag, m_onEndDrag, m_onPointerDown) = (data, onDrag, onEndDrag, onPointerDown);

    public void OnPointerDown(PointerEvent pointer)
    {
        HoldMap(true);
        m_onPointerDown?.Invoke(m_data!);
    }

    public void OnPointerUp(PointerEvent pointer) => HoldMap(false);

    public void OnBeginDrag(PointerEvent pointer) => Log.Info("マウスドラッグが開始された");

    public void OnDrag(PointerEvent pointer)
    {
        Log.Info("マウスドラッグされている");
        Place.Position = new Vector3(Camera.Main!.ToWorld(pointer.Position), Place.Position.Z);
        m_onDrag?.Invoke(m_data!, Place.Position with { Z = 0f });
    }

    public void OnEndDrag(PointerEvent pointer)
    {
        Log.Info("マウスドラッグが終了");
        m_onEndDrag?.Invoke(m_data!, Place.Position with { Z = 0f });
    }

    /// <summary>Keeps a large map from scrolling while the mouse drags a handle.</summary>
    static void HoldMap(bool isHeld) => cCameraUtl.GetMainScrollCamera(Camera.Main!).Scrollable = !isHeld;

    protected override void OnFrame()
    {
        if (SceneChanger.Instance.GetNowScene() is not GameScene { Battle: not null }) Object.Destroy();
        else if (IsUpdateCheck && m_data != null) UpdateFunc?.Invoke();
    }
}
