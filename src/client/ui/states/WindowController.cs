namespace kvo.client.ui;

/// <summary>Base of the controllers of home states, which the state manager calls.</summary>
public abstract class WindowController : Component
{
    readonly List<MotionObject> m_baseObjectMotionList = [];
    protected WindowStateManager m_stateManager = null!;

    public void SetStateManager(WindowStateManager stateManager) => m_stateManager = stateManager;

    /// <summary>The motions of the controller's own object and of its direct children.</summary>
    public IReadOnlyList<MotionObject> BaseObjectMotionList
    {
        get
        {
            if (m_baseObjectMotionList.Count == 0)
            {
                if (Get<MotionObject>() is { } own) m_baseObjectMotionList.Add(own);
                foreach (var child in Object.Children)
                    if (child.Get<MotionObject>() is { } motion) m_baseObjectMotionList.Add(motion);
            }
            return m_baseObjectMotionList;
        }
    }

    /// <summary>The music of the state; 0 means silence.</summary>
    public virtual int BgmId => 0;

    // The phases of a change of states, in order. Null means that there is nothing to wait for.
    public virtual void LoadingInitialize() { }
    public virtual Routine? LoadingResources() => null;
    public virtual Routine? LoadingStart() => null;

    /// <summary>Called at the end of a change, to update everything around the state: header and footer.</summary>
    public virtual void LoadingFinish(eHomeStateData state) { }
    public virtual Routine? LoadingEnd() => null;

    public virtual void ActUpdate() { }
    public virtual void ActFixedUpdate() { }
    public virtual void ActOnUp(string senderName) { }
    public virtual void ActOnDown(string senderName) { }
    public virtual bool ActOnClick(string senderName) => false;
    public virtual bool ActOnLongClick(string senderName) => false;

    /// <summary>Hides or shows the state's UI, as the scene wishes.</summary>
    public abstract void ActSetActiveUI(bool active);

    /// <summary>Called with the command that led here, even if the state was shown already.</summary>
    public virtual void ActSubFunction(WindowStateManager.SceneStateCmd command) { }
}
