using System.Collections;

namespace kvo.client.ui;

/// <summary>
/// Knows which tab a scene shows. A request for another tab is kept until the next step; a later request replaces it.
/// Then the old state ends, the new one loads and starts, and music, footer, header and background follow.
/// </summary>
public sealed class WindowStateManager
{
    public enum Event { StartChangeState = 0, EndChangeState = 1 }

    /// <summary>A request to show a home state. Each state derives its own, with the values that it needs.</summary>
    public class SceneStateCmd(eHomeStateData state)
    {
        public eHomeStateData State => state;

        /// <summary>Free text from a banner or link: a tab, an event, a banner's id.</summary>
        public string? Option { get; set; }
    }

    readonly Dictionary<eHomeStateData, WindowController> m_stateDictionary = [];
    WindowController? m_nowWindowData;
    SceneStateCmd? m_nextState;
    SceneObject? m_bgParent;

    /// <summary>The tab whose background is shown, or will be when it has loaded.</summary>
    eHomeStateData m_background;

    public Subject<Event> Subject { get; } = new();
    public eHomeStateData GetNowState { get; private set; }
    public bool IsChanging { get; private set; }

    public void RegisterState(eHomeStateData key, WindowController? controller)
    {
        if (controller == null) return;

        controller.SetStateManager(this);
        m_stateDictionary.Add(key, controller);
    }

    public void ChangeState(SceneStateCmd command) => m_nextState = command;

    public void ActFixedUpdate()
    {
        if (m_nextState is { State: not eHomeStateData.None } && !IsChanging)
            CanvasManager.Instance.StartRoutine(ExecChange(m_nextState));
        m_nowWindowData?.ActFixedUpdate();
    }

    public void ActUpdate() => m_nowWindowData?.ActUpdate();
    public void ActOnUp(string senderName) => m_nowWindowData?.ActOnUp(senderName);
    public void ActOnDown(string senderName) => m_nowWindowData?.ActOnDown(senderName);
    public bool ActOnClick(string senderName) => m_nowWindowData?.ActOnClick(senderName) ?? false;
    public bool ActOnLongClick(string senderName) => m_nowWindowData?.ActOnLongClick(senderName) ?? false;
    public void SetActiveObjects(bool active) => m_nowWindowData?.ActSetActiveUI(active);

    public IEnumerator CallEndStateFunction()
    {
        if (m_nowWindowData != null) yield return m_nowWindowData.LoadingEnd();
        GetNowState = eHomeStateData.None;
    }

    public void SetBgParent(SceneObject? parent) => m_bgParent = parent;

    public void SetBgObj(SceneObject? template)
    {
        if (template == null || !Life.IsAlive(m_bgParent)) return;

        // The old background fades away, unless a page has left its own scenery in front of it.
        if (SceneObject.FindAnywhere<LeftScenery>() == null) LeftScenery.Keep(m_bgParent.GetBelow<ImageView>());
        foreach (var old in m_bgParent.Children.ToArray()) old.Destroy();
        template.Copy(m_bgParent);
    }

    IEnumerator ExecChange(SceneStateCmd command)
    {
        IsChanging = true;
        try
        {
            Subject.OnNext(Event.StartChangeState);
            if (!m_stateDictionary.TryGetValue(command.State, out var next))
            {
                cToastTypeExpand.SayNotReady();
                yield break;
            }
            if (command.State == GetNowState)
            {
                m_nowWindowData?.ActSubFunction(command);
                yield break;
            }
            yield return ExecSwitch(next, command);
            GetNowState = command.State;
        }
        finally
        {
            // After an error in one phase, the player must still be able to go elsewhere.
            m_nextState = null;
            IsChanging = false;
        }
        Subject.OnNext(Event.EndChangeState);
    }

    IEnumerator ExecSwitch(WindowController next, SceneStateCmd command)
    {
        var before = GetNowState;
        CanvasCoverManager.Instance.SetActiveCover(CanvasCoverManager.Type.LoadingUnit, true);
        try
        {
            CharacterResourceLoader.Instance.Clear();
            next.LoadingInitialize();
            yield return CallEndStateFunction();
            // The tab that was left may have needed many large pictures.
            yield return GeneralResourceLoader.Instance.UnloadUnusedAssets();
            yield return next.LoadingResources();
            SoundManager.Instance.ChangeBgm(next.BgmId);
            // A state that fails to start may be visible already, so the next change has to end it all the same.
            try { yield return next.LoadingStart(); }
            finally { m_nowWindowData = next; }

            WindowPageManager.Instance.SetWindowState(command.State);
            next.LoadingFinish(command.State);
            if (m_bgParent != null && !cHomeStateDataExpand.IsSameBackground(before, command.State))
                LoadBackground(command.State);
            next.ActSubFunction(command);
        }
        finally { CanvasCoverManager.Instance.SetActiveCover(CanvasCoverManager.Type.LoadingUnit, false); }
    }

    void LoadBackground(eHomeStateData state)
    {
        var name = m_background = cHomeStateDataExpand.GetHomeBackgroundState(state);
        GeneralResourceLoader.Instance.LoadAssetAsync<SceneObject>(
            $"BackGround/MenuBack_{name}/MenuBack_{name}.prefab", template =>
            {
                // The player may have gone on to another tab meanwhile.
                if (m_background == name) SetBgObj(template);
            });
    }
}
