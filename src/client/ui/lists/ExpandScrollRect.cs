using System.Collections;

namespace ExpandComponent;

/// <summary>
/// A scroll view that can lie inside another one. Drags in the other direction are passed on to the outer view. It
/// also remembers the scroll position of each tab.
/// </summary>
public sealed class ExpandScrollRect : ScrollView
{
    [Template] bool m_isChildScrollRect;

    /// <summary>The view that gets drags in the other direction. Without one, they go to any listener above.</summary>
    [Template] ScrollView? m_parentScrollRect = null;
    [Template] bool m_useWheelScroll = true;
    readonly Dictionary<string, IScrollContext> m_contextCache = [];
    bool m_isRoutingToParent;

    public IScrollContext? CurrentContext { get; set; }
    public string? CurrentContextID => CurrentContext?.Id;

    /// <summary>Forgets all tabs and begins with this one.</summary>
    public void Setup(string key) => Setup(new ScrollContext(key));

    public void Setup(IScrollContext context)
    {
        m_contextCache.Clear();
        CurrentContext = context;
        m_contextCache.Add(context.Id, context);
    }

    /// <summary>Changes to another tab and restores its scroll position. A new tab begins at the top.</summary>
    public void SwitchContext(string id)
    {
        if (!m_contextCache.TryGetValue(id, out var context)) m_contextCache[id] = context = new ScrollContext(id);
        SwitchContext(context, save: true, restore: true);
    }

    public void SwitchContext(IScrollContext? context, bool save, bool restore)
    {
        if (context == null) return;

        if (save) UpdateContext();
        CurrentContext = context;
        if (restore) Restore(context);
        m_contextCache[context.Id] = context;
    }

    public void Restore() => Restore(CurrentContext);

    public void Restore(IScrollContext? context)
    {
        if (context != null) StartRoutine(DoRestore(context));
    }

    public void UpdateContext() => CurrentContext?.Update(this);

    public override void OnPossibleDrag(PointerEvent pointer)
    {
        if (m_isChildScrollRect)
            Forward<IPossibleDrag>(pointer, static (handler, pointer) => handler.OnPossibleDrag(pointer));
        base.OnPossibleDrag(pointer);
    }

    public override void OnBeginDrag(PointerEvent pointer)
    {
        // The way is measured from the beginning of the press, because the last movement alone may be a single pixel.
        var way = Vector2.Abs(pointer.Position - pointer.PressPosition);
        m_isRoutingToParent = m_isChildScrollRect && (!Horizontal && way.X > way.Y || !Vertical && way.X < way.Y);
        if (m_isRoutingToParent)
            Forward<IDragBegin>(pointer, static (handler, pointer) => handler.OnBeginDrag(pointer));
        else base.OnBeginDrag(pointer);
    }

    public override void OnDrag(PointerEvent pointer)
    {
        if (m_isRoutingToParent) Forward<IDrag>(pointer, static (handler, pointer) => handler.OnDrag(pointer));
        else base.OnDrag(pointer);
    }

    public override void OnEndDrag(PointerEvent pointer)
    {
        if (m_isRoutingToParent) Forward<IDragEnd>(pointer, static (handler, pointer) => handler.OnEndDrag(pointer));
        else base.OnEndDrag(pointer);
        m_isRoutingToParent = false;
    }

    public override void OnWheel(PointerEvent pointer)
    {
        if (m_useWheelScroll) base.OnWheel(pointer);
        else if (m_isChildScrollRect) Forward<IWheel>(pointer, static (handler, pointer) => handler.OnWheel(pointer));
    }

    void Forward<T>(PointerEvent pointer, Action<T, PointerEvent> action) where T : class
    {
        if (m_parentScrollRect is T parent) action(parent, pointer);
        else cTransformUtl.DoParentEventSystemHandler(Object, pointer, action);
    }

    /// <summary>The content of the other tab has its size only after a frame.</summary>
    IEnumerator DoRestore(IScrollContext context)
    {
        yield return null;
        NormalizedPosition = context.ScrollPosition;
    }
}
