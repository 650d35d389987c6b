namespace kvo.client.ui;

/// <summary>A short message that plays its animation once and disappears.</summary>
public class ToastObject : Component
{
    /// <summary>How far a message lies below the news of a battle.</summary>
    const float RowHeight = 56f;

    /// <summary>The areas of the news of a battle that are still visible.</summary>
    static readonly List<SceneObject> s_news = [];

    [Template] protected TextLabel? m_text = null;
    [Template] protected TimelinePlayer m_animation = null!;
    [Template] float m_animationSpeed = 1f;

    /// <summary>Holds the message, because the object itself is a canvas, which follows the camera.</summary>
    [Template] SceneObject? m_area = null;
    static ToastObject? s_last;

    /// <summary>Whether the toast is over, or hasn't begun.</summary>
    public bool IsStopped => !Life.IsAlive(m_animation) || !m_animation.IsPlaying;

    public void Setup(string text) => m_text?.Text = text;

    /// <summary>
    /// Moves it to the place where it hides neither what the front page shows nor the news of a battle.
    /// </summary>
    public void MakeWay()
    {
        var place = WindowPageManager.Instance.ToastShift;
        foreach (var news in s_news) place.Y = MathF.Min(place.Y, news.Place.AnchoredPosition.Y - RowHeight);
        m_area?.Place.AnchoredPosition = place;
    }

    /// <summary>Lets later messages appear below it, because nothing tells the player such news again.</summary>
    public void KeepPlace()
    {
        if (m_area != null) s_news.Add(m_area);
    }

    /// <summary>
    /// Moves it down with the lower edge of a screen that is higher than usual. Below other news it is there already.
    /// </summary>
    public void FollowBottom()
    {
        if (m_area != null && s_news.Count == 0) CanvasManager.AdjustBottomUi(m_area);
    }

    /// <summary>
    /// Removes the message before, whoever has shown it, because a shorter one would leave some of its letters visible.
    /// </summary>
    public void ReplaceLast()
    {
        if (s_last != this) CancelLast();
        s_last = this;
    }

    /// <summary>
    /// Removes the last short message when the player goes on, because it would seem to speak of the next page.
    /// </summary>
    public static void CancelLast()
    {
        if (Life.IsAlive(s_last)) s_last.Cancel();
    }

    public virtual void Cancel() => Object.Destroy();

    public void SetAnimationSpeed(float speed) => m_animation.Speed *= speed;

    public virtual void OnStop(TimelinePlayer player) => Object.Destroy();

    protected override void OnCreate() => SetAnimationSpeed(m_animationSpeed);

    protected override void OnFirstFrame()
    {
        m_animation.Stopped += OnStop;
        m_animation.Play();
    }

    protected override void OnDestroy()
    {
        if (s_last == this) s_last = null;
        if (m_area != null) s_news.Remove(m_area);
    }
}
