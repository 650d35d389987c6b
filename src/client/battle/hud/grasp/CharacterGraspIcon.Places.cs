namespace kvo.client.battle;

/// <summary>Where he can be let go, and whom he would reach from there. It only asks the battle.</summary>
public sealed partial class CharacterGraspIcon
{
    /// <summary>So near to a circle the figure jumps onto it, in field units.</summary>
    const float SummonPointRange = 0.5f;

    // The area around the button that calls a pulled token back.
    const float CancelRange = 0.71f;
    const float CancelOffset = 0.05f;

    readonly BuffParamData m_buffs = new();
    readonly RangeData m_range;
    SummonPoint? m_point;

    /// <summary>Let go here, he comes.</summary>
    bool m_isPlace;

    /// <param name="isOverField">Not over the bar or a button: whoever is let go there stays at home.</param>
    void FindPlace(Vector2 place, Vector2 finger, bool isOverField)
    {
        m_point = LightPoints(place);
        m_isPlace = false;
        UpdateReach(m_point?.GetPosition() ?? place);
        m_views.PointAt(null);
        if (IsOverCancel(finger) || !isOverField) return;

        var token = m_entry?.Data as TokenData;
        if (token is { TokenType: eTokenCategory.Field }) m_isPlace = PointAtTargets(token) || token.Time != 0;
        else if (m_point != null)
        {
            m_isPlace = true;
            if (token is { TokenType: eTokenCategory.Enchant })
                m_views.PointAtWhere(one => one == m_point.GetSummonCharacter());
            else m_views.PointAt(m_range, m_mover);
        }
    }

    static bool IsOverField(Vector2 finger) =>
        PointerSystem.Current.HitAt(finger)?.Get<GameTouchCollider>() != null;

    /// <summary>Of several that are near, the last one of the map.</summary>
    SummonPoint? LightPoints(Vector2 place)
    {
        SummonPoint? nearby = null;
        foreach (var view in m_views.Points)
        {
            if (m_mover == null) view.PickUp(Takes(view.Point));
            bool isNear = Vector2.Distance(view.Point.GetPosition(), place) <= SummonPointRange;
            if (view.IsPickUp && isNear) nearby = view.Point;
        }
        return nearby;
    }

    bool Takes(SummonPoint point) => (m_entry!.Data as TokenData)?.TokenType switch
    {
        eTokenCategory.Field => false,
        eTokenCategory.Enchant => point.CanEnchant(m_entry.Data),
        _ => point.CanSummon(m_entry.Data),
    };

    /// <summary>With what the field would make of him there. Who only blocks reaches as far as he blocks.</summary>
    void UpdateReach(Vector2 place)
    {
        m_battle.BuffManager.UpdateBuffStatus(Data, m_buffs, place);
        int shape = m_buffs.CalcParamNum((int)eRangeShape.Circle, BuffParamData.BuffTarget.RangeShape);
        int range = m_buffs.CalcParamNum(Data.AttackRange, BuffParamData.BuffTarget.AttackRange);
        m_range.SetShape((eRangeShape)shape);
        m_range.SetRange(Data.AttackRange < 0 ? Data.BlockRange : range);
        m_range.SetCenterPosition(place);
    }

    bool IsOverCancel(Vector2 finger)
    {
        if (!m_cancelButton.IsActive) return false;

        var button = m_cancelButton.Place.Position;
        var away = finger - new Vector2(button.X, button.Y + CancelOffset);
        bool isOver = MathF.Abs(away.X) <= CancelRange && MathF.Abs(away.Y) <= CancelRange;
        m_cancelButton.Find("CancelSelect")?.IsActive = isOver;
        return isOver;
    }

    /// <summary>False when it would do nothing to anybody there.</summary>
    bool PointAtTargets(TokenData token)
    {
        bool isAnybody = false;
        m_views.PointAtWhere(one =>
        {
            bool isInside = one is Character && m_range.InRange(one.GetPosition(), one.ReceiveRange);
            bool isMeant = isInside && Means(token, one);
            isAnybody |= isMeant;
            return isMeant;
        });
        return isAnybody;
    }

    bool Means(TokenData token, BattleObject one)
    {
        if (token.IsAttack || token.IsBom)
            return token.ObjectType.IsFriend(one.ObjectType) == token.HitType.IsHealing();

        var call = new TalentCall(m_battle, null, one, null);
        foreach (var ability in token.GetAbilityList())
            if (ability.TestActivateCondition(call)) return true;
        return false;
    }
}
