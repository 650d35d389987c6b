namespace kvo.client.battle;

/// <summary>
/// Where the icons stood before the bar last changed. Between looking at an icon and pressing it, a player needs a
/// moment. So for that long a press means the icon that stood there, and not the one that has just moved there.
/// </summary>
sealed class SeenIcons(Placement bar)
{
    const float SecondsToPress = 0.3f;

    readonly List<(Rect Place, CharacterStandbyData Entry)> m_places = [];
    float m_end;

    bool IsRecent => Clock.UnscaledNow < m_end;

    /// <summary>
    /// Call it before icons are added, removed or sorted. The first of several quick changes counts, because the player
    /// hasn't seen the others yet.
    /// </summary>
    public void Remember(IReadOnlyList<PlayerIcon> icons)
    {
        if (IsRecent || !bar.Object.IsEffective) return;

        m_places.Clear();
        foreach (var icon in icons)
            if (icon.Object.IsEffective) m_places.Add((PlaceOf(icon), icon.StandbyData));
        m_end = Clock.UnscaledNow + SecondsToPress;
    }

    /// <summary>The unit that the player means.</summary>
    /// <param name="touched">The one whose icon is under the finger now; null beside the icons.</param>
    /// <param name="finger">The place of the press on the screen.</param>
    public CharacterStandbyData? FindMeant(CharacterStandbyData? touched, Vector2 finger)
    {
        if (!IsRecent) return touched;

        var place = bar.ToLocal(Camera.Main!.ToWorld(finger));
        // Where icons overlap, the last one lies on top.
        for (int i = m_places.Count - 1; i >= 0; i--)
            if (m_places[i].Place.Contains(place)) return m_places[i].Entry;
        return touched;
    }

    Rect PlaceOf(PlayerIcon icon)
    {
        var (place, rect) = (icon.Place, icon.Place.Rect);
        return Rect.FromCorners(bar.ToLocal(place.ToWorld(rect.Min)), bar.ToLocal(place.ToWorld(rect.Max)));
    }
}
