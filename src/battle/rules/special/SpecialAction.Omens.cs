namespace kvo.battle;

/// <summary>The warning that shows where a special action will hit.</summary>
public sealed partial class SpecialAction
{
    readonly List<RangeData> m_omenRanges = [];
    bool m_isTargetNoticed;

    /// <summary>The areas that will be hit, for views.</summary>
    public IReadOnlyList<RangeData> OmenRanges => m_omenRanges;

    /// <summary>The fighter who is marked as the target; null if there is no mark.</summary>
    public BattleObject? NoticedTarget => m_isTargetNoticed ? m_target : null;

    void CreateOmens(Character owner, cSpecialActionData row)
    {
        m_isTargetNoticed = true;
        if (!row.omenFlag || m_missile is not { blastShape: not eRangeShape.None }) return;

        if (row.type == (int)eSpecialActionType.AttackLaser)
        {
            foreach (var shotPos in GetShotPositions(owner, row)) AddOmen(owner.Battle, m_missile, shotPos, angle: 0);
            return;
        }
        int rotation = 0;
        if ((eSpecialActionType)row.type is eSpecialActionType.AttackAreaDirection or eSpecialActionType.AttackAreaPoint
            && row.rotation != 0)
        {
            // Only an announced blow is rotated.
            rotation = GetRotation(owner, row);
            m_targetPosition = Turn(m_targetPosition, owner, rotation);
        }
        AddOmen(owner.Battle, m_missile, m_targetPosition, rotation);
    }

    void AddOmen(GameSystem battle, cMissileData missile, Vector2 place, int angle)
    {
        var omen = RangeData.CreateShapeRange(
            battle, missile.blastShape, missile.blastRange, missile.blastBreadth, missile.blastRotate);
        if (angle != 0) omen.SetAngle(angle + missile.blastRotate);
        omen.SetCenterPosition(place);
        m_omenRanges.Add(omen);
    }

    void MoveOmens()
    {
        if (m_data is not { } data || !IsAimed(data)) return;

        foreach (var omen in m_omenRanges) omen.SetCenterPosition(m_targetPosition);
    }

    void DeleteOmen()
    {
        m_omenRanges.Clear();
        m_isTargetNoticed = false;
    }
}
