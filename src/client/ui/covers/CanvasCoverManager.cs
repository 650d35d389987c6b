using System.Collections;

namespace kvo.client.ui;

/// <summary>
/// Covers that block the player's input while something happens, and show why. They are counted, so that callers who
/// know nothing of each other can raise and lower the same one.
/// </summary>
public sealed class CanvasCoverManager : SceneSingleton<CanvasCoverManager>
{
    public enum Type
    {
        None = 0,

        /// <summary>The plain input block.</summary>
        CanvasCover = 1,
        Connecting = 2,
        LoadingUnit = 3,
        Download = 4,
        Tips = 5,
        LoadingText = 6,
    }

    public sealed class CoverTypeData
    {
        public Type type = Type.CanvasCover;
        public SceneObject obj = null!;
    }

    const int ScreenFadeActionTime = 30;

    [Template] GeneralDrawObject m_fadeCover = null!;
    [Template] GeneralDrawObject m_loadingText = null!;
    [Template] LoadingAction m_tips = null!;
    [Template] SceneObject m_unitParent = null!;
    [Template] TextLabel m_downloadSize = null!;
    [Template] Slider m_downloadBar = null!;
    [Template] SceneObject m_AdvCover = null!;
    [Template] CoverTypeData[] m_canvasCoverObjects = [];
    [Template] SceneObject m_InputCover = null!;

    readonly int[] m_coverCallCount = new int[Enum.GetValues<Type>().Length];
    Action? m_fadeFinish;
    SceneObject? m_unitObject;

    /// <summary>
    /// The number of the last unit that was requested. Units that were requested earlier and arrive later aren't shown.
    /// </summary>
    int m_unitNumber;
    Vector2 m_unitViewSize;

    /// <summary>
    /// Adds the figure of a unit's card to a parent, at an order. A unit of the player wears its costume. Set by
    /// whoever starts the game.
    /// </summary>
    public Action<int, SceneObject, int, Action<GeneralDrawObject>>? LoadUnit { get; set; }

    /// <summary>Whether any cover is raised. The back key is ignored then.</summary>
    public bool IsAnyCoverCalled => Array.Exists(m_coverCallCount, static count => count > 0);

    protected override void ActAwake()
    {
        CanvasManager.SetupCanvas(Object, CanvasOrder.Covers);
        // Scenes also change while the game stands still, and a fade that counted steps would never end then.
        m_fadeCover.Setup();
        m_fadeCover.SetFixedUpdateFlag(false);
        m_loadingText.Setup();
        m_loadingText.SetFixedUpdateFlag(false);
        m_unitViewSize = m_unitParent.Place.Size;
        m_unitParent.Place.Size = Vector2.Zero;
        foreach (var cover in m_canvasCoverObjects) cover.obj.IsActive = false;
    }

    /// <summary>Raises or lowers a cover. Each caller that raises one has to lower it again.</summary>
    public void SetActiveCover(Type type, bool set)
    {
        ref int count = ref m_coverCallCount[(int)type];
        // Lowering a cover that isn't raised must not unblock the input for other callers.
        if (!set && count == 0) return;

        if (CoverBelow(type) is { } below) SetActiveCover(below, set);
        count += set ? 1 : -1;
        if (GetCanvasCover(type) is not { } cover || cover.IsActive == count > 0) return;

        cover.IsActive = set;
        if (set) StartCover(type, cover);
        else EndCover(type);
    }

    /// <summary>Raises a cover while a routine runs. The cover also disappears if the routine is stopped.</summary>
    public IEnumerator Cover(IEnumerator work, Type type = Type.CanvasCover)
    {
        SetActiveCover(type, true);
        try { yield return work; }
        finally { SetActiveCover(type, false); }
    }

    /// <summary>
    /// Removes all covers, whoever has raised them. The title does so, because requests that were dropped on the way
    /// there never tell their callers.
    /// </summary>
    public void ResetAllCover()
    {
        SetInputCover(false);
        SetAdvCover(false);
        foreach (var type in Enum.GetValues<Type>())
            while (m_coverCallCount[(int)type] > 0) SetActiveCover(type, false);
    }

    public SceneObject? GetCanvasCover(Type type) => Array.Find(m_canvasCoverObjects, cover => cover.type == type)?.obj;

    public string GetCanvasCoverName() => GetCanvasCover(Type.CanvasCover)?.Name ?? "";

    public void SetAdvCover(bool enable) => m_AdvCover.IsActive = enable;

    /// <summary>Blocks or unblocks input, independently of the counted covers.</summary>
    public void SetInputCover(bool flag) => m_InputCover.IsActive = flag;

    public void UpdateDownloadBar(float nowValue, float maxValue, string? text = null)
    {
        m_downloadBar.Value = maxValue > 0f ? nowValue / maxValue * 100f : 0f;
        if (text != null) m_downloadSize.Text = text;
    }

    public void FadeInScreen(Action? callback) => FadeScreen(ScreenFadeActionTime, fadeout: false, callback);
    public void FadeOutScreen(Action? callback) => FadeScreen(ScreenFadeActionTime, fadeout: true, callback);

    /// <summary>Fades the screen to black, and ends when it is dark.</summary>
    public IEnumerator FadeInScreenAsync(Action? callback) => Run(FadeInScreen, callback);

    /// <summary>Fades from black back to the picture.</summary>
    public IEnumerator FadeOutScreenAsync(Action? callback) => Run(FadeOutScreen, callback);

    /// <summary>Makes the screen black at once, before the first scene can be seen.</summary>
    public void DarkenScreen()
    {
        m_fadeCover.Object.IsActive = true;
        m_fadeCover.SetColor(Color.Black);
    }

    public void FadeScreen(int fadeTime, bool fadeout, Action? callback) =>
        FadeScreen(fadeTime, Color.Black.WithAlpha(fadeout ? 1f : 0f),
            Color.Black.WithAlpha(fadeout ? 0f : 1f), callback);

    public void FadeScreenColor(int fadeTime, Color endColor, Action? callback) =>
        FadeScreen(fadeTime, m_fadeCover.GetColor(), endColor, callback);

    void FadeScreen(int fadeTime, Color startColor, Color endColor, Action? callback)
    {
        // Another fade may replace this one. Its caller has to go on all the same.
        var overtaken = m_fadeFinish;
        m_fadeFinish = callback;
        m_fadeCover.Object.IsActive = true;
        // What appears can be touched at once, such as a story that fades in.
        m_fadeCover.SetRaycast(endColor.A > 0f);
        m_fadeCover.StartFade(startColor, endColor, fadeTime, 1, () =>
        {
            if (endColor.A <= 0f) m_fadeCover.Object.IsActive = false;
            m_fadeFinish = null;
            callback?.Invoke();
        });
        overtaken?.Invoke();
    }

    static IEnumerator Run(Action<Action?> fade, Action? callback) => Wait.ForEnd(end => fade(() =>
    {
        try { callback?.Invoke(); }
        finally { end(); }
    }));

    /// <summary>The cover that is raised and lowered together with another one. The lowest blocks the input.</summary>
    static Type? CoverBelow(Type type) => type switch
    {
        Type.CanvasCover => null,
        Type.LoadingUnit or Type.Tips or Type.Download => Type.LoadingText,
        _ => Type.CanvasCover,
    };

    void StartCover(Type type, SceneObject cover)
    {
        // The animation of a cover begins anew with each wait, because its hints depend on how long the wait lasts.
        cover.Get<TimelinePlayer>()?.Time = 0f;
        if (type == Type.LoadingUnit) ShowWalkingUnit();
        if (type == Type.Tips) m_tips.AddTips();
        if (type == Type.LoadingText)
            m_loadingText.StartFade(Color.White, Color.White.WithAlpha(0.5f), 30, -1, null);
    }

    void EndCover(Type type)
    {
        if (type == Type.LoadingUnit) HideWalkingUnit();
        if (type == Type.Tips) m_tips.RemoveTips();
    }

    void ShowWalkingUnit()
    {
        int unit = ExtraDefine.RandomAt(ExtraDefine.GetDefineData(ExtraDefine.IntArray.Game_PlayerProp_LoadingUnit));
        if (unit == 0) return;

        HideWalkingUnit();
        int number = m_unitNumber;
        LoadUnit?.Invoke(unit, m_unitParent, CanvasOrder.Covers, figure =>
        {
            if (number != m_unitNumber)
            {
                figure.Object.Destroy();
                return;
            }
            m_unitParent.Place.Size = m_unitViewSize;
            (figure as SkeletonDrawObject)?.ChangeAnimation("walk", loop: true);
            m_unitObject = figure.Object;
        });
    }

    void HideWalkingUnit()
    {
        m_unitNumber++;
        m_unitObject?.Destroy();
        m_unitObject = null;
        m_unitParent.Place.Size = Vector2.Zero;
    }
}
