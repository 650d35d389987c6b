namespace kvo.engine.input;

/// <summary>
/// The last click that has done something. Many players double-click everything, and some click three or four times,
/// but one click does one thing. So for half a second, another one at the same place only reaches a control of the same
/// name. What has opened since can't be clicked there before it was visible for half a second, or for a whole one if
/// the player has gone on clicking.
/// </summary>
public sealed class LastClick(PointerSystem pointers)
{
    /// <summary>The time that desktops allow for a double click.</summary>
    public const float DoubleClickSeconds = 0.5f;

    /// <summary>How far its halves may lie apart. On a large screen the mouse slips further.</summary>
    static float DoubleClickPixels => 8f * Math.Max(1f, Screen.Scale);

    /// <summary>How long a page ignores a quick series of presses that began before it opened.</summary>
    const float BlindSeconds = 1f;

    readonly PressSeries m_presses = new();
    float m_time = float.MinValue;

    /// <summary>The last click that wasn't the second half of another one.</summary>
    float m_firstHalf = float.MinValue;
    Vector2 m_place;
    string m_kind = "";
    bool m_isDouble;

    /// <summary>
    /// Whether a click at the pointer's place is the second half of a double click, whatever the first one has hit.
    /// </summary>
    public bool IsRepeated => IsRepeatedAt(pointers.Position);

    /// <summary>
    /// Whether the click that is being handled is the second half of one on the same thing. Whatever a click switches
    /// on or off ignores it, as nothing would have changed for a player who double-clicks. Somebody who goes on
    /// clicking wants to change it again, so the first click after the time of a double click counts.
    /// </summary>
    public bool IsDouble => m_isDouble && m_time == Clock.UnscaledNow;

    /// <summary>A click that was remembered in this frame isn't its own second half.</summary>
    bool IsRecent => Clock.UnscaledNow > m_time && pointers.ClickTime - m_time < DoubleClickSeconds;

    /// <summary>Tells of a press, whether or not it does something.</summary>
    public void NoticePress() => m_presses.Add(pointers.ClickTime);

    /// <summary>Remembers that a click has done something.</summary>
    /// <param name="place">Null for that of the pointer.</param>
    public void Remember(SceneObject target, Vector2? place = null)
    {
        var at = place ?? pointers.Position;
        m_isDouble = IsRepeatedAt(at) && pointers.ClickTime - m_firstHalf < DoubleClickSeconds;
        if (!m_isDouble) m_firstHalf = Clock.UnscaledNow;
        // The object itself would keep its whole page.
        (m_time, m_place, m_kind) = (Clock.UnscaledNow, at, KindOf(target));
    }

    /// <summary>
    /// Whether a click at the pointer's place may act on this control. If so, it is remembered. Players may close
    /// several windows quickly, whose buttons have the same name, or choose the speed of a battle, whose buttons take
    /// turns at one place.
    /// </summary>
    internal bool Accepts(SceneObject control)
    {
        if (HasOpened(control, pointers.Position) || IsRepeated && KindOf(control) != m_kind) return false;

        Remember(control);
        return true;
    }

    /// <summary>Whether nobody would click there yet, but look first at what has changed.</summary>
    internal bool IsTooSoonAt(Vector2 place) =>
        IsRepeatedAt(place) || pointers.HitAt(place) is { } target && HasOpened(target, place);

    /// <summary>
    /// Whether the page of this object has opened since the last click, which was at this place, and nobody has read it
    /// yet. On a slow machine a page may take longer to come than a double click, and players click again.
    /// </summary>
    public bool HasOpened(SceneObject target, Vector2 place) =>
        IsNear(place) && target.GetAbove<IOpened>()?.OpenedAt is { } opened && opened >= m_time && IsUnread(opened);

    /// <summary>Whether nobody has read yet what has opened at this time.</summary>
    public bool IsUnread(float opened)
    {
        float now = pointers.ClickTime;
        return now - opened < (m_presses.Lasts(opened, now) ? BlindSeconds : DoubleClickSeconds);
    }

    bool IsRepeatedAt(Vector2 place) => IsRecent && IsNear(place);

    bool IsNear(Vector2 place) => Vector2.Distance(place, m_place) < DoubleClickPixels;

    /// <summary>Its name without a number, which buttons have that take turns at one place, such as Speed1.</summary>
    static string KindOf(SceneObject target) => target.Name.TrimEnd([.. "0123456789"]);
}
