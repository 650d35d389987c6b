/*
 * Fills one reused range from the unit and draws it, then asks the unit for its reach after the
 * skill and draws that one depth higher if it differs. The targets are marked by the skill's reach
 * whenever there is one. A null unit clears both views and the marks, once.
 */
namespace kvo.client.battle;

/// <summary>
/// Shows how far a chosen unit reaches, and how far its skill reaches while a finger rests on the skill's button.
/// </summary>
public sealed class PlayerRangeView
{
    readonly BattleViews m_views;
    readonly RangeView m_normal;
    readonly RangeView m_skill;
    readonly RangeData m_range;
    bool m_isShown;

    public PlayerRangeView(BattleViews views)
    {
        m_views = views;
        int depth = SortLayer.GetDepth(SortLayer.Type.RangeCircle);
        m_normal = new RangeView(views, depth);
        m_skill = new RangeView(views, depth + 1);
        m_range = RangeData.Create(views.Battle, eRangeShape.Circle);
    }

    /// <param name="player">The chosen unit; null hides its reach.</param>
    public void Show(Player? player, bool withSkill)
    {
        if (player == null)
        {
            Hide();
            return;
        }
        m_isShown = true;
        m_range.SetShape(player.RangeShape);
        m_range.SetRange(player.DrawRange);
        m_range.SetCenterPosition(player.GetPosition());
        m_normal.Show(m_range, eRangeStyle.Normal);

        var after = withSkill ? player.GetAfterActivationStandbySkillRange() : null;
        // With a negative attack range the block range counts instead: a skill range of 0 becomes
        // BlockRange, while 1 stays.
        if (after is { Range: < 1 } && player.Data.AttackRange < 0) after.SetRange(player.BlockRange);
        bool isOther = after != null && (after.Range != m_range.Range || after.Shape != m_range.Shape);
        var style = player.NextSkill is SpecialSkill ? eRangeStyle.SpecialRange : eRangeStyle.SkillRange;
        if (isOther) m_skill.Show(after!, style);
        else m_skill.Hide();
        m_views.PointAt(after ?? m_range, player);
    }

    void Hide()
    {
        // Repeated calls with null end here; otherwise PointAt(null) could keep clearing marks set
        // elsewhere, as by CharacterGraspIcon.
        if (!m_isShown) return;

        m_isShown = false;
        m_normal.Hide();
        m_skill.Hide();
        m_views.PointAt(null);
    }
}
