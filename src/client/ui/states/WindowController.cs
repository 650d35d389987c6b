namespace kvo.client.ui;

/// <summary>What the state manager calls on the controller of the current home state.</summary>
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

    // The phases of a change, in their order. Null: nothing to wait for.
    public virtual void LoadingInitialize() { }
    public virtual Routine? LoadingResources() => null;
    public virtual Routine? LoadingStart() => null;

    /// <summary>Lets everything around the state follow it: footer, header.</summary>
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

    /// <summary>Gets the command that led here, also when the state was current already.</summary>
    public virtual void ActSubFunction(WindowStateManager.SceneStateCmd command) { }
}
