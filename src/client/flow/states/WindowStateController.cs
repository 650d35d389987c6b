using System.Collections;

namespace kvo.client.flow;

/// <summary>
/// Base of the home states. A state is initialised at the first entry, loads its resources, starts, is shown, and
/// ends. To write one, fill in <see cref="ActLoadingResources"/> and <see cref="ActLoadingStart"/>, open the base page
/// with <see cref="ActChangeMainState"/>, and read the command in <see cref="WindowController.ActSubFunction"/>.
/// </summary>
public abstract class WindowStateController : WindowController
{
    protected readonly WindowStateManager.SceneStateCmd DEFAULT_BACK_PAGE = new HomeStateController.StateCmd();

    [Template] cHeader.HeaderType m_headerType;
    [Template] int m_bgmId;
    bool mInitFlag;
    int mLowestHierarchy;

    public cHeader? Header { get; set; }
    public cFooter? Footer { get; set; }
    public cHeader.HeaderType HeaderType => m_headerType;

    public override int BgmId => m_bgmId;

    protected virtual void ActLoadingInitialize() { }
    protected virtual void ActLoadingFinalize() { }
    protected virtual IEnumerator ActLoadingResources() { yield return null; }
    protected virtual void OnLoadingStart() { }
    protected virtual IEnumerator ActLoadingStart() { yield return null; }
    protected virtual IEnumerator ActLoadingEnd() { yield return null; }
    protected virtual void ActLateLoadingEnd() { }

    public override void LoadingInitialize()
    {
        if (mInitFlag) return;

        mInitFlag = true;
        ActLoadingInitialize();
    }

    public void LoadingFinalize()
    {
        if (mInitFlag) ActLoadingFinalize();
    }

    // The routines run on the canvas manager, because this object is hidden during some of them.
    public override Routine? LoadingResources() => CanvasManager.Instance.StartRoutine(ActLoadingResources());

    public override Routine? LoadingStart()
    {
        WindowPageManager.Instance.SetPageParent(WindowPageController.ParentType.State,
            Object.Find("PageParent") ?? Object);
        return CanvasManager.Instance.StartRoutine(ExecLoadingStart());
    }

    public override void LoadingFinish(eHomeStateData state)
    {
        Footer?.LightUp(state);
        Footer?.SetShopAttention();
        Header?.MotionPlayerZone(HeaderType);
    }

    public override Routine? LoadingEnd() => CanvasManager.Instance.StartRoutine(ExecLoadingEnd());

    /// <summary>Opens the base page of the state. All pages above it close together with the state.</summary>
    protected void ActChangeMainState(WindowPage stateBasePage, int hierarchy, bool isBackToHome,
        WindowPageManager.Adjunct adjunct)
    {
        if (isBackToHome)
            stateBasePage.SetBackAction(() =>
            {
                m_stateManager.ChangeState(DEFAULT_BACK_PAGE);
                return true;
            });
        mLowestHierarchy = hierarchy;
        WindowPageManager.Instance.OpenPage(stateBasePage, hierarchy, adjunct,
            WindowPageController.ParentType.State, false);
    }

    /// <summary>
    /// Loads something for this state. The result can be dropped if the player has left the state meanwhile.
    /// </summary>
    protected Routine? LoadAssetAsync<T>(string path, Action<T?>? callback, bool ignoreIfStateChanged) where T : class
    {
        var watch = new StateWatch();
        return GeneralResourceLoader.Instance.LoadAssetAsync<T>(path, asset =>
        {
            watch.Dispose();
            if (!(ignoreIfStateChanged && watch.HasLeft)) callback?.Invoke(asset);
        });
    }

    IEnumerator ExecLoadingStart()
    {
        Object.IsActive = true;
        OnLoadingStart();
        foreach (var motion in BaseObjectMotionList) motion.PlayFadeIn(null);
        yield return ActLoadingStart();
    }

    IEnumerator ExecLoadingEnd()
    {
        WindowPageManager.Instance.ClosePage(mLowestHierarchy);
        WindowPageManager.Instance.Action();
        foreach (var motion in BaseObjectMotionList) motion.PlayFadeOut(null);
        yield return ActLoadingEnd();
        while (WindowPageManager.Instance.IsPlayingPage()) yield return null;
        foreach (var motion in BaseObjectMotionList)
            while (Life.IsAlive(motion) && motion.IsPlaying) yield return null;
        ActLateLoadingEnd();
        Object.IsActive = false;
    }
}
