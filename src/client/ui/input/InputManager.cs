namespace kvo.client.ui;

/// <summary>
/// Passes touches and the back key to the scene. Touchable objects report under their names. Listeners are called in
/// the order in which they were added, until one has handled the event.
/// </summary>
public sealed partial class InputManager : SceneSingleton<InputManager>
{
    public enum Func
    {
        None = 0, Up = 1, Down = 2, Pushing = 3, Enter = 4, Exit = 5, Click = 6,
        LongClick = 7, Back = 8
    }

    /// <summary>Handles a touch. True when the event is handled, so that no other listener gets it.</summary>
    public delegate bool OnButtonInterceptCall(string senderName);

    const string TapEffectPath = "OnMemoryData/EF_Tap/EF_Tap";

    // The listeners by kind of event. A list is always replaced as a whole, so that an event that is being reported
    // keeps the listeners with which it began.
    readonly Dictionary<Func, OnButtonInterceptCall[]> m_eventActionList = [];
    bool m_touchingCancelStandbyFlag;
    bool m_touchingCancelFlag;

    public SceneObject? TapEffect => field ??= GameHost.Running.Assets.LoadBuiltIn<SceneObject>(TapEffectPath);

    public static bool IsTouchBegan => PointerSystem.Current.Touches is [{ Phase: TouchPhase.Began }, ..];
    public static bool IsTouching => PointerSystem.Current.Touches is [{ IsDown: true }, ..];
    public static bool IsTouchEnded => PointerSystem.Current.Touches is [{ IsDown: false }, ..];

    /// <summary>
    /// Whether a running drag has to end without any effect, for example because the system took the finger away. True
    /// for one frame.
    /// </summary>
    public bool IsTouchingCancel =>
        m_touchingCancelFlag || PointerSystem.Current.Touches is [{ Phase: TouchPhase.Canceled }, ..];

    public void CancelTouching() => m_touchingCancelStandbyFlag = true;

    public void AddCall(Func func, OnButtonInterceptCall addCall) =>
        m_eventActionList[func] = [.. CallsOf(func), addCall];

    public void RemoveCall(Func func, OnButtonInterceptCall addCall)
    {
        var calls = CallsOf(func);
        if (Array.LastIndexOf(calls, addCall) is >= 0 and var place)
            m_eventActionList[func] = [.. calls[..place], .. calls[(place + 1)..]];
    }

    public void ExecEvent(Func func, string senderName)
    {
        foreach (var call in CallsOf(func))
            if (call(senderName)) return;
    }

    public void PointerUp(string senderName) => ExecEvent(Func.Up, senderName);
    public void PointerDown(string senderName) => ExecEvent(Func.Down, senderName);
    public void PointerPushing(string senderName) => ExecEvent(Func.Pushing, senderName);
    public void PointerEnter(string senderName) => ExecEvent(Func.Enter, senderName);
    public void PointerExit(string senderName) => ExecEvent(Func.Exit, senderName);
    public void PointerLongClick(string senderName) => ExecEvent(Func.LongClick, senderName);

    /// <summary>Reports a click. Controls with certain names work like the back key.</summary>
    public void PointerClick(string senderName)
    {
        if (senderName is "Back_Btn" or "BackButton" or "Panel_Bg") BackKeyPush();
        ExecEvent(Func.Click, senderName);
    }

    /// <summary>Goes back as if the player had pressed the back key.</summary>
    public void PublicBackKeyPush() => BackKeyPush();

    /// <summary>The place of a touch in the world.</summary>
    public static Vector3 GetMousePosition(int index) =>
        new(Camera.Main!.ToWorld(PointerSystem.Current.Touches[index].Position), 0f);

    protected override void ActAwake() => PointerSystem.Current.IsMultiTouch = false;

    protected override void OnFrame()
    {
        m_touchingCancelFlag = m_touchingCancelStandbyFlag && !m_touchingCancelFlag;
        m_touchingCancelStandbyFlag = m_touchingCancelFlag;
        if (IsTouchBegan) ShowTapEffect();
        if (Keyboard.Current.IsBackPressed) PressBack();
        if (Keyboard.Current.IsDecidePressed) PressDecision();
    }

    OnButtonInterceptCall[] CallsOf(Func func) => m_eventActionList.GetValueOrDefault(func, []);

    void BackKeyPush()
    {
        if (IsBackHeld) return;

        ToastObject.CancelLast();
        ExecEvent(Func.Back, "");
    }

    /// <summary>
    /// Shows an effect where the player has touched the screen. It also plays while the game stands still, and has the
    /// same size on a zoomed map.
    /// </summary>
    void ShowTapEffect()
    {
        if (TapEffect is not { } template) return;

        var effect = template.Copy();
        effect.IsActive = true;
        effect.Place.Position = GetMousePosition(0);
        SortLayer.SetDepth(effect, SortLayer.Type.Frontmost);
        var particles = ParticleDrawObject.Create(effect)!;
        particles.SetIgnoreTimeScaleFlag(true);
        particles.SetFixedUpdateFlag(false);
        if (TimelineDrawObject.GetTargetComponent(effect) != null)
        {
            var timeline = TimelineDrawObject.Create(effect)!;
            timeline.SetFixedUpdateFlag(false);
            timeline.AddMode(TimelineDrawObject.Mode.AutoDestroy | TimelineDrawObject.Mode.IgnoreTimeScale);
            timeline.Play();
        }
        effect.Place.LocalScale = cCameraUtl.GetCameraAdjuster(Camera.Main!)?.GetOrthographicRateScale() ?? Vector3.One;
    }
}
