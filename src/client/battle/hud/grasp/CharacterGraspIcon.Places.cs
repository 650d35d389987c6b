using kvo.engine.colliders;

namespace kvo.client.battle;

/// <summary>
/// Finds the circle or place where a dragged unit can be released, and the targets that it would reach from there. It
/// only asks the battle and changes nothing.
/// </summary>
public sealed partial class CharacterGraspIcon
{
    /// <summary>Within this distance of a circle the dragged figure jumps onto it, in field units.</summary>
    const float SummonPointRange = 0.5f;

    // The area around the button that calls a token back to the bar.
    const float CancelRange = 0.71f;
    const float CancelOffset = 0.05f;

    readonly BuffParamData m_buffs = new();
    readonly RangeData m_range;
    SummonPoint? m_point;

    /// <summary>Whether the dragged unit can be placed where it is now.</summary>
    bool m_isPlace;

    /// <param name="isOverField">False over the bar or a button: a unit that is released there isn't sent.</param>
    /// <returns>Where the figure stands: it jumps onto a circle, and onto the button that calls it back.</returns>
    Vector2 FindPlace(Vector2 place, Vector2 finger, bool isOverField)
    {
        m_point = LightPoints(place);
        m_isPlace = false;
        var stand = m_point?.GetPosition() ?? place;
        UpdateReach(stand);
        m_views.PointAt(null);
        if (FindCancel(finger) is { } button) return button;
        if (!isOverField) return stand;

        var token = m_entry?.Data as TokenData;
        if (token is { TokenType: eTokenCategory.Field }) m_isPlace = PointAtTargets(token) || token.Time != 0;
        else if (m_point != null)
        {
            m_isPlace = true;
            if (token is { TokenType: eTokenCategory.Enchant })
                m_views.PointAtWhere(fighter => fighter == m_point.GetSummonCharacter());
            else m_views.PointAt(m_range, m_mover);
        }
        return stand;
    }

    static bool IsOverField(Vector2 finger) => PointerSystem.Current.HitAt(finger)?.Get<Collider>() != null;

    /// <summary>
    /// Highlights the circles that the unit can use, and returns the one under the figure. If several are near, it is
    /// the nearest.
    /// </summary>
    SummonPoint? LightPoints(Vector2 place)
    {
        SummonPoint? nearest = null;
        float least = SummonPointRange;
        foreach (var view in m_views.Points)
        {
            if (m_mover == null) view.PickUp(Takes(view.Point));
            float distance = Vector2.Distance(view.Point.GetPosition(), place);
            if (view.IsPickUp && distance <= least) (nearest, least) = (view.Point, distance);
        }
        return nearest;
    }

    bool Takes(SummonPoint point) => (m_entry!.Data as TokenData)?.TokenType switch
    {
        eTokenCategory.Field => false,
        eTokenCategory.Enchant => point.CanEnchant(m_entry.Data),
        _ => point.CanSummon(m_entry.Data),
    };

    /// <summary>
    /// Shows the reach that the unit would have at this place, with the field's influence on it, such as that of the
    /// weather. For a unit that only blocks enemies it is the distance at which it blocks. The values of the preview
    /// change in the same way.
    /// </summary>
    void UpdateReach(Vector2 place)
    {
        var buffs = Preview?.BuffParamData ?? m_buffs;
        m_battle.BuffManager.UpdateBuffStatus(Data, buffs, place);
        Preview?.UpdateParamBuff();
        int shape = buffs.CalcParamNum((int)eRangeShape.Circle, BuffParamData.BuffTarget.RangeShape);
        int range = buffs.CalcParamNum(Data.AttackRange, BuffParamData.BuffTarget.AttackRange);
        m_range.SetShape((eRangeShape)shape);
        m_range.SetRange(Data.AttackRange < 0 ? Data.BlockRange : range);
        m_range.SetCenterPosition(place);
    }

    /// <summary>The place of the button that calls a token back; null when the finger isn't over it.</summary>
    Vector2? FindCancel(Vector2 finger)
    {
        if (!m_cancelButton.IsActive) return null;

        var button = m_cancelButton.Place.Position;
        var away = finger - new Vector2(button.X, button.Y + CancelOffset);
        bool isOver = MathF.Abs(away.X) <= CancelRange && MathF.Abs(away.Y) <= CancelRange;
        m_cancelButton.Find("CancelSelect")?.IsActive = isOver;
        return isOver ? new Vector2(button.X, button.Y) : null;
    }

    /// <summary>Marks the fighters that a token would affect. False if there are none.</summary>
    bool PointAtTargets(TokenData token)
    {
        bool hasTargets = false;
        m_views.PointAtWhere(fighter =>
        {
            bool isInside = fighter is Character && m_range.InRange(fighter.GetPosition(), fighter.ReceiveRange);
            bool isTarget = isInside && Affects(token, fighter);
            hasTargets |= isTarget;
            return isTarget;
        });
        return hasTargets;
    }

    bool Affects(TokenData token, BattleObject fighter)
    {
        if (token.IsAttack || token.IsBom)
            return token.ObjectType.IsFriend(fighter.ObjectType) == token.HitType.IsHealing();

        var call = new TalentCall(m_battle, Guest: fighter);
        foreach (var ability in token.GetAbilityList())
            if (ability.TestActivateCondition(call)) return true;
        return false;
    }
}
