namespace kvo.client.battle;

/// <summary>A view of something that comes and goes, such as a missile.</summary>
interface IReusedView
{
    /// <summary>Shows the present state of the thing. False when nothing of it can be seen any more.</summary>
    bool Update();

    /// <summary>Hides the view until it is needed again.</summary>
    void End();
}

/// <summary>
/// Views of things that come and go all the time. When a thing has gone, its view shows the next one that looks the
/// same, because new copies of templates would cost time and memory.
/// </summary>
/// <typeparam name="TLook">Tells looks apart; mostly the path of a template.</typeparam>
abstract class ReusedViews<TLook, TView>
    where TLook : notnull
    where TView : class, IReusedView
{
    /// <summary>Where each of the shown views waits when its thing has gone, in the same order.</summary>
    readonly List<Stack<TView>> m_homes = [];
    readonly Dictionary<TLook, Stack<TView>> m_spare = [];

    /// <summary>The views of everything that can be seen, in the order in which it came.</summary>
    public List<TView> All { get; } = [];

    // Hot: everything that can be seen, every frame.
    public virtual void Update()
    {
        int kept = 0;
        for (int i = 0; i < All.Count; i++)
        {
            var (view, home) = (All[i], m_homes[i]);
            if (view.Update()) (All[kept], m_homes[kept++]) = (view, home);
            else
            {
                End(view);
                home.Push(view);
            }
        }
        All.RemoveRange(kept, All.Count - kept);
        m_homes.RemoveRange(kept, m_homes.Count - kept);
    }

    /// <summary>Finds or creates a view for something new. The caller lets it begin.</summary>
    protected TView? Add(TLook look)
    {
        if (!m_spare.TryGetValue(look, out var home)) m_spare[look] = home = [];
        if (!home.TryPop(out var view)) view = Create(look);
        if (view == null) return null;

        All.Add(view);
        m_homes.Add(home);
        return view;
    }

    /// <summary>Null for a look that can't be shown.</summary>
    protected abstract TView? Create(TLook look);

    protected virtual void End(TView view) => view.End();
}
