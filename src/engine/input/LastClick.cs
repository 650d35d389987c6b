namespace kvo.engine.input;

/// <summary>
/// The last click that has done something. Many players double-click everything, and some click three or four times,
/// although one click was meant. So for half a second after a click, and after something else has come to light, the
/// next one at the same place only reaches a control of the same name, and nothing on a page that has just opened.
/// Clicks elsewhere always count, because the player has moved the mouse there on purpose.
/// </summary>
public sealed class LastClick(PointerSystem pointers)
{
    /// <summary>The time that desktops allow for a double click.</summary>
    public const float DoubleClickSeconds = 0.5f;

    /// <summary>How far its halves may lie apart. On a large screen the mouse slips further.</summary>
    static float DoubleClickPixels => 8f * Math.Max(1f, Screen.Scale);

    /// <summary>How long a quick series of presses does nothing to what has come to light since it began.</summary>
    const float BlindSeconds = 1f;

    readonly PressSeries m_presses = new();
    float m_time = float.MinValue;

    /// <summary>The last click that wasn't the second half of another one.</summary>
    float m_firstHalf = float.MinValue;
    Vector2 m_place;

    /// <summary>The name of what was clicked. A page that opens clears it, because it holds nothing of that.</summary>
    string m_kind = "";
    bool m_isDouble;
    float m_viewSince = float.MinValue;

    /// <summary>Whether it is too soon for another click at the pointer's place, whatever lies there.</summary>
    public bool IsRepeated => IsTooSoonAt(pointers.Position);

    /// <summary>
    /// Whether the click that is being handled is the second half of one on the same thing. Switches don't get it, as
    /// nothing would have changed for a player who double-clicks. Somebody who goes on clicking wants to change them
    /// again, so the first click after the time of a double click counts.
    /// </summary>
    public bool IsDouble => m_isDouble && m_time == Clock.UnscaledNow;

    /// <summary>Whether the player can't have read yet what has come to light last. Enter does nothing there.</summary>
    public bool IsViewNew
    {
        get
        {
            float now = pointers.ClickTime;
            return now - m_viewSince < (m_presses.Lasts(m_viewSince, now) ? BlindSeconds : DoubleClickSeconds);
        }
    }

    /// <summary>A click that was remembered in this frame isn't its own second half.</summary>
    bool IsRecent => Clock.UnscaledNow > m_time && pointers.ClickTime - m_time < DoubleClickSeconds;

    /// <summary>Tells of a press, whether or not it does something.</summary>
    public void NoticePress() => m_presses.Add(pointers.ClickTime);

    /// <summary>Tells that something else has come to light, such as what a page has uncovered.</summary>
    public void NoticeView() => m_viewSince = Clock.UnscaledNow;

    /// <summary>Tells that a page has opened.</summary>
    public void NoticePage()
    {
        NoticeView();
        m_kind = "";
    }

    /// <summary>
    /// Whether a click at this place may act on the target. If so, it is remembered. Players may close several windows
    /// quickly, whose buttons have the same name, or choose the speed of a battle, whose buttons take turns at one
    /// place.
    /// </summary>
    public bool Accepts(SceneObject target, Vector2 place)
    {
        if (IsTooSoonAt(place) && KindOf(target) != m_kind) return false;

        Remember(target, place);
        return true;
    }

    /// <summary>Remembers that a click at the pointer's place has done something.</summary>
    public void Remember(SceneObject target) => Remember(target, pointers.Position);

    /// <summary>Whether nobody would click there yet, but look first at what has changed.</summary>
    internal bool IsTooSoonAt(Vector2 place) => IsNear(place) && (IsRecent || IsViewNew);

    void Remember(SceneObject target, Vector2 place)
    {
        m_isDouble = IsRecent && IsNear(place) && pointers.ClickTime - m_firstHalf < DoubleClickSeconds;
        if (!m_isDouble) m_firstHalf = Clock.UnscaledNow;
        // The object itself would keep its whole page.
        (m_time, m_place, m_kind) = (Clock.UnscaledNow, place, KindOf(target));
    }

    bool IsNear(Vector2 place) => Vector2.Distance(place, m_place) < DoubleClickPixels;

    /// <summary>Its name without a number, which buttons have that take turns at one place, such as Speed1.</summary>
    static string KindOf(SceneObject target) => target.Name.TrimEnd([.. "0123456789"]);
}
