using System.Collections;

namespace kvo.engine.scene;

/// <summary>
/// What makes a scene object do something. To write one: derive, mark what the template fills with
/// <see cref="TemplateAttribute"/>, and override the hooks you need.
/// <para>Hooks in order: <see cref="OnCreate"/> once, inside the call that adds or copies it, also when inactive;
/// <see cref="OnEnable"/> and <see cref="OnDisable"/> inside the call that makes it effective or ends that;
/// <see cref="OnFirstFrame"/> once before the first of <see cref="OnStep"/>, <see cref="OnFrame"/>, <see
/// cref="OnLateFrame"/>, and never inside a step;
/// <see cref="OnDestroy"/> at the end of the frame in which it was destroyed.</para>
/// </summary>
public abstract class Component : IMortal
{
    SceneObject? m_object;
    List<IDisposable>? m_owned;
    bool m_enabled = true;

    public SceneObject Object =>
        m_object ?? throw new InvalidOperationException($"{GetType().Name} isn't on an object yet.");
    public Placement Place => Object.Place;
    public string Name => Object.Name;

    public bool IsAlive => !IsDestroyed && m_object is { IsAlive: true };

    /// <summary>Enables or disables the component. It only works while its object is enabled too.</summary>
    public bool Enabled
    {
        get => m_enabled;
        set
        {
            if (m_enabled == value) return;

            m_enabled = value;
            m_object?.Refresh(this);
        }
    }

    public bool IsEffective { get; private set; }

    internal bool IsDestroyed { get; set; }
    internal bool IsCreated { get; set; }
    internal bool HadFirstFrame { get; set; }
    internal long ActiveSince { get; set; }
    internal HookTable Hooks => field ??= HookTable.Of(GetType());

    protected virtual void OnCreate() { }
    protected virtual void OnEnable() { }
    protected virtual void OnFirstFrame() { }
    protected virtual void OnStep() { }
    protected virtual void OnFrame() { }
    protected virtual void OnLateFrame() { }
    protected virtual void OnDisable() { }
    protected virtual void OnDestroy() { }

    /// <summary>
    /// Starts a routine. Its code runs within this call until it waits for the first time. While the object is switched
    /// off, no routine starts, and the log says so.
    /// </summary>
    public Routine? StartRoutine(IEnumerator code) => Object.StartRoutine(code);

    public T? Get<T>() where T : class => Object.Get<T>();

    public void Own(IDisposable subscription)
    {
        if (IsDestroyed) subscription.Dispose();
        else (m_owned ??= []).Add(subscription);
    }

    /// <summary>A token that is cancelled when the component goes.</summary>
    public CancellationToken LifeToken
    {
        get
        {
            if (m_life == null)
            {
                m_life = new CancellationTokenSource();
                if (IsDestroyed) m_life.Cancel();
            }
            return m_life.Token;
        }
    }

    CancellationTokenSource? m_life;

    /// <summary>Removes only this component. To remove its object, destroy the object.</summary>
    public void Destroy() => Object.Remove(this);

    internal void Attach(SceneObject to) => m_object = to;

    /// <summary>Makes the component effective or ends that, for the systems of the game and for its own hook.</summary>
    internal void Switch(bool isEffective)
    {
        if (IsEffective == isEffective) return;

        IsEffective = isEffective;
        GameHost.Current?.NoteSwitch(this);
        if (isEffective) CallEnable();
        else CallDisable();
    }

    internal void ReleaseOwned()
    {
        if (m_owned is { } owned)
        {
            m_owned = null;
            for (int i = owned.Count - 1; i >= 0; i--) owned[i].Dispose();
        }
        m_life?.Cancel();
    }

    internal void CallCreate()
    {
        IsCreated = true;
        Guard(OnCreate, "creation");
    }

    internal void CallDestroy()
    {
        // The creation hooks of templates never run, so their destroy hooks don't either.
        if (IsCreated) Guard(OnDestroy, "destroy");
    }

    // Hot: no delegate for hooks that can come in every frame.
    void CallEnable()
    {
        try { OnEnable(); }
        catch (Exception error) { Report(error, "enable"); }
    }

    void CallDisable()
    {
        try { OnDisable(); }
        catch (Exception error) { Report(error, "disable"); }
    }

    internal void CallFirstFrame()
    {
        HadFirstFrame = true;
        try { OnFirstFrame(); }
        catch (Exception error) { Report(error, "first frame"); }
    }

    internal void CallStep()
    {
        try { OnStep(); }
        catch (Exception error) { Report(error, "step"); }
    }

    internal void CallFrame()
    {
        try { OnFrame(); }
        catch (Exception error) { Report(error, "frame"); }
    }

    internal void CallLateFrame()
    {
        try { OnLateFrame(); }
        catch (Exception error) { Report(error, "late frame"); }
    }

    void Guard(Action hook, string name)
    {
        try { hook(); }
        catch (Exception error) { Report(error, name); }
    }

    void Report(Exception error, string hook) => Log.Error(error, $"{GetType().Name} on {m_object?.Path}, {hook} hook");
}
