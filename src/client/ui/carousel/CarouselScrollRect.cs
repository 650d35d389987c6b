using kvo.engine.tweens;

namespace kvo.client.ui;

/// <summary>
/// The moving part of a carousel. In an endless one, its children change places after each move, so that the present
/// one has neighbours on both sides.
/// </summary>
public sealed class CarouselScrollRect : ScrollView
{
    const float FlickSeconds = 0.2f;

    /// <summary>How many pixels the finger has to move in one event to turn the page.</summary>
    [Template] float m_flickThreshold = 80f;

    /// <summary>
    /// How much nearer to the middle than the present child a neighbour has to be to take its place.
    /// </summary>
    [Template] float m_dragThreshold = 0.3f;
    Carousel? m_carousel;

    /// <summary>For each entry, the index of the child that shows it now.</summary>
    int[] m_internalIndexTable = [];
    bool m_isDragging;
    Tween? m_move;

    /// <summary>
    /// Frames until the present child moves to its place once more. All sizes are only known after the first one.
    /// </summary>
    int m_framesToStart;

    public Action? OnBeginDragAction { get; set; }

    bool IsMoving => m_move is { IsRunning: true };

    public void Setup(Carousel carousel)
    {
        m_carousel = carousel;
        HasInertia = false;
        foreach (var content in carousel.Contents) content.SetParent(Content.Object);
        m_internalIndexTable = [.. Enumerable.Range(0, carousel.ContentCount)];
    }

    /// <summary>Shows the present child without a movement.</summary>
    public void ShowStart()
    {
        m_framesToStart = 2;
        if (!Object.IsEffective) return;

        // Contents that come late are seen at once. The window around them may fit its height to them.
        if (Object.GetAbove<FitScroll>() is { } window) GameHost.Running.Layout.RunBelow(window.Object);
        MoveTo(m_carousel!.CurrentIndex, 0f);
    }

    public void Clear()
    {
        m_isDragging = false;
        m_move?.Stop();
    }

    /// <param name="speed">The duration of the movement in seconds; 0 jumps at once.</param>
    /// <param name="noSwap">Whether the children keep their places.</param>
    public void MoveTo(int index, float speed, bool noSwap = false, bool ignoreTimeScale = false)
    {
        if (index < 0 || index >= m_internalIndexTable.Length) return;

        // A dot may be touched while the carousel is moving by itself.
        m_move?.Stop();
        GameHost.Running.Layout.RunBelow(Object);
        var start = Content.AnchoredPosition;
        // The pivot of the child moves to the pivot of the view.
        var target = start - Place.ToLocal(Flat(Content.Object.Children[m_internalIndexTable[index]].Place));
        if (speed <= 0f)
        {
            Content.AnchoredPosition = target;
            if (!noSwap) Swap();
            return;
        }
        m_move = Tween.Start(
            this, 0f, 1f, speed, rate => Content.AnchoredPosition = Vector2.Lerp(start, target, rate), Swap,
            clock: ignoreTimeScale ? AnimationClock.Unscaled : AnimationClock.Frame);
    }

    public override void OnBeginDrag(PointerEvent pointer)
    {
        if (m_isDragging || IsMoving) return;

        base.OnBeginDrag(pointer);
        m_isDragging = true;
        OnBeginDragAction?.Invoke();
    }

    public override void OnDrag(PointerEvent pointer)
    {
        if (IsMoving || !m_isDragging || m_carousel is not { ContentCount: > 0 }) return;

        int current = m_internalIndexTable[m_carousel.CurrentIndex];
        int next = Math.Min(current + 1, m_carousel.ContentCount - 1);
        int previous = Math.Max(0, current - 1);
        if (next != current && TryTurn(pointer, current, next)
            || previous != current && TryTurn(pointer, current, previous))
            return;

        base.OnDrag(pointer);
    }

    public override void OnEndDrag(PointerEvent pointer)
    {
        base.OnEndDrag(pointer);
        if (m_isDragging && !IsMoving && m_carousel != null)
            MoveTo(m_carousel.CurrentIndex, m_carousel.ScrollSpeed, ignoreTimeScale: m_carousel.IsIgnoreTimeScale);
        m_isDragging = false;
    }

    /// <summary>Does nothing, because the wheel would leave the view between two children.</summary>
    public override void OnWheel(PointerEvent pointer) { }

    /// <summary>Many windows fill their carousel before they open.</summary>
    protected override void OnEnable()
    {
        base.OnEnable();
        if (m_framesToStart > 0) ShowStart();
    }

    protected override void OnFrame()
    {
        if (m_framesToStart > 0 && --m_framesToStart == 0) MoveTo(m_carousel!.CurrentIndex, 0f);
    }

    bool TryTurn(PointerEvent pointer, int current, int target)
    {
        bool isRight = target > current;
        bool isFlick = pointer.HeldSeconds < FlickSeconds
            && (isRight ? pointer.Delta.X < -m_flickThreshold : pointer.Delta.X > m_flickThreshold);
        if (!isFlick && DistanceOf(current) <= DistanceOf(target) * (1f - m_dragThreshold)) return false;

        m_carousel!.CurrentIndex = Array.IndexOf(m_internalIndexTable, target);
        MoveTo(m_carousel.CurrentIndex, m_carousel.ScrollSpeed, ignoreTimeScale: m_carousel.IsIgnoreTimeScale);
        m_isDragging = false;
        return true;
    }

    /// <summary>The distance from a child's middle to the view.</summary>
    float DistanceOf(int place)
    {
        var child = Content.Object.Children[place].Place;
        return Vector2.Distance(child.ToWorld(child.Rect.Center), Flat(Viewport));
    }

    static Vector2 Flat(Placement place) => new(place.Position.X, place.Position.Y);

    /// <summary>
    /// Moves one child from the longer side to the shorter one, while the present child keeps its place on the screen.
    /// </summary>
    void Swap()
    {
        int count = m_internalIndexTable.Length;
        if (m_carousel is not { UseLoop: true } || count < 2) return;

        int current = m_internalIndexTable[m_carousel.CurrentIndex];
        int after = count - 1 - current;
        if (current == after) return;

        var children = Content.Object.Children;
        bool isLastFirst = current < after;
        if (isLastFirst) children[count - 1].SiblingIndex = 0;
        else children[0].SiblingIndex = count - 1;
        for (int i = 0; i < count; i++)
            m_internalIndexTable[i] = (m_internalIndexTable[i] + (isLastFirst ? 1 : count - 1)) % count;
        MoveTo(m_carousel.CurrentIndex, 0f, noSwap: true);
    }
}
