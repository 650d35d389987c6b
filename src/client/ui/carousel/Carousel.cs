namespace kvo.client.ui;

/// <summary>
/// Shows things one at a time, such as banners or help pages. The player moves on with buttons, dots or a finger, and
/// it can also move by itself. This class holds the state and the commands; <see cref="CarouselScrollRect"/> moves the
/// content, <see cref="CarouselIndicator"/> and <see cref="CarouselController"/> show the position.
/// </summary>
public sealed class Carousel : Component
{
    /// <summary>
    /// The position at which each carousel began last. It never begins at the same one twice in a row.
    /// </summary>
    static readonly Dictionary<string, int> m_startIndices = [];

    [Template] string m_id = "";
    [Template] CarouselScrollRect m_scrollRect = null!;
    [Template] CarouselIndicator m_indicator = null!;
    [Template] CarouselController m_controller = null!;
    [Template] bool m_useRandomStart;
    [Template] bool m_useLoop;

    // The times of the movement, in seconds. An interval of 0 means that it never moves by itself.
    [Template] float m_scrollSpeed = 0.2f;
    [Template] float m_autoScrollIntervalSec;
    [Template] float m_autoScrollRestoreSec;
    [Template] float m_autoScrollSpeed = 0.7f;
    readonly List<SceneObject> m_contents = [];
    int m_currentIndex;
    float m_autoScrollTimer;

    public IReadOnlyList<SceneObject> Contents => m_contents;
    public int ContentCount => m_contents.Count;

    /// <summary>Whether the first entry follows the last one.</summary>
    public bool UseLoop => m_useLoop;
    public float ScrollSpeed => m_scrollSpeed;
    public float AutoScrollSpeed => m_autoScrollSpeed;
    public bool UseAutoScroll => m_autoScrollIntervalSec > 0f;
    public Action? OnClose { get; set; }

    /// <summary>
    /// Whether the caller has added each entry twice, because an endless carousel needs more than two. Only half of
    /// the dots are shown then.
    /// </summary>
    public bool UseDummy { get; set; }

    /// <summary>Whether moves go on while the game stands still.</summary>
    public bool IsIgnoreTimeScale { get; set; }
    public bool IsFirst => m_currentIndex == 0;
    public bool IsLast => m_currentIndex + 1 == ContentCount;

    public int CurrentIndex
    {
        get => m_currentIndex;
        set
        {
            m_currentIndex = value;
            m_indicator.UpdateIndex();
            m_controller.UpdateIndex();
        }
    }

    public void Setup(IEnumerable<SceneObject> contents, Action? onClose = null, bool useDummy = false)
    {
        m_contents.Clear();
        m_contents.AddRange(contents);
        OnClose = onClose;
        UseDummy = useDummy;
        m_autoScrollTimer = m_autoScrollIntervalSec;
        m_scrollRect.Setup(this);
        if (UseAutoScroll) m_scrollRect.OnBeginDragAction = () => m_autoScrollTimer = m_autoScrollRestoreSec;
        m_indicator.Setup(this, SelectIndex);
        m_controller.Setup(this, OnPrevButton, OnNextButton, OnCloseButton);
        CurrentIndex = ChooseStart();
        m_scrollRect.ShowStart();
    }

    public void Clear()
    {
        foreach (var content in m_contents) content.Destroy();
        m_contents.Clear();
        m_scrollRect.Clear();
        m_indicator.Clear();
        m_controller.Clear();
    }

    public void OnNextButton() => Next(m_scrollSpeed);

    public void OnPrevButton() =>
        Move(IsFirst && !m_useLoop, m_scrollSpeed, IsFirst ? ContentCount - 1 : m_currentIndex - 1);

    public void OnCloseButton() => OnClose?.Invoke();

    public void SelectIndex(int index) =>
        Move(index < 0 || index == m_currentIndex || index >= ContentCount, m_scrollSpeed, index);

    protected override void OnFrame()
    {
        if (!UseAutoScroll) return;

        m_autoScrollTimer -= Clock.FrameTime;
        if (m_autoScrollTimer > 0f) return;

        Next(m_autoScrollSpeed);
        m_autoScrollTimer = m_autoScrollIntervalSec;
    }

    void Next(float speed) =>
        Move(IsLast && !m_useLoop, speed, ContentCount == 0 ? 0 : (m_currentIndex + 1) % ContentCount);

    void Move(bool isRefused, float speed, int target)
    {
        m_autoScrollTimer = m_autoScrollRestoreSec;
        if (isRefused || ContentCount == 0) return;

        CurrentIndex = target;
        m_scrollRect.MoveTo(target, speed, noSwap: false, IsIgnoreTimeScale);
    }

    int ChooseStart()
    {
        if (!m_useRandomStart) return 0;

        var candidates = Enumerable.Range(0, ContentCount);
        if (m_id.Length > 0 && m_startIndices.TryGetValue(m_id, out int last))
            candidates = candidates.Where(index => index != last);
        int start = cDataUtl.Random(candidates, 1).FirstOrDefault();
        if (m_id.Length > 0) m_startIndices[m_id] = start;
        return start;
    }
}
