namespace kvo.battle;

/// <summary>Applies all buffs of the battle once in each step.</summary>
public sealed class BuffManager(GameSystem battle)
{
    readonly List<BuffArea> m_areaBuffList = [];

    public void AddAreaBuff(BuffArea area) => m_areaBuffList.Add(area);
    public void RemoveAreaBuff(BuffArea area) => m_areaBuffList.Remove(area);

    public void Action()
    {
        UpdateAreas();
        UpdateObjects(battle.PlayerManager.GetBattleObjects());
        UpdateObjects(battle.EnemyManager.GetBattleObjects());
        UpdateObjects(battle.TokenManager.GetBattleObjects());
    }

    /// <summary>Calculates a fighter's values at once, without waiting for the step.</summary>
    public void UpdateBuffStatus(BattleObject target)
    {
        target.ClearParamBuff();
        foreach (var buff in target.BuffList) buff.Action(target, target.BuffParamData);
        foreach (var area in m_areaBuffList)
            if (area.CheckTarget(target)) area.Buff.Action(target, target.BuffParamData);
        target.UpdateParamBuff();
    }

    /// <summary>
    /// Calculates how areas would change a unit at a place. Only <paramref name="param"/> is changed.
    /// </summary>
    public void UpdateBuffStatus(CharacterDataBase characterData, BuffParamData param, Vector2 place)
    {
        param.Clear();
        foreach (var area in m_areaBuffList)
            if (area.CheckTarget(characterData, place)) area.Buff.Action(null, param);
    }

    void UpdateAreas()
    {
        m_areaBuffList.RemoveAll(static area => area.IsArrivalTerminal);
        foreach (var area in m_areaBuffList)
        {
            area.Buff.UpdateTime();
            if (!area.IsNeedCenterObjectUpdate) continue;

            FindCenter(area, battle.PlayerManager.GetBattleObjects());
            FindCenter(area, battle.EnemyManager.GetBattleObjects());
        }
    }

    static void FindCenter<T>(BuffArea area, List<T> objects) where T : BattleObject
    {
        foreach (var fighter in objects) area.UpdateCenterObject(fighter);
    }

    void UpdateObjects<T>(List<T> objects) where T : BattleObject
    {
        for (int i = 0; i < objects.Count; i++)
        {
            UpdateTime(objects[i].BuffList);
            UpdateBuffStatus(objects[i]);
        }
    }

    /// <summary>
    /// Counts the duration of buffs. Each works for as many steps as it lasts and is removed in the next one.
    /// </summary>
    static void UpdateTime(List<BuffBase> buffs)
    {
        for (int i = 0; i < buffs.Count;)
        {
            if (buffs[i].IsArrivalTerminal) buffs.RemoveAt(i);
            else buffs[i++].UpdateTime();
        }
    }
}
