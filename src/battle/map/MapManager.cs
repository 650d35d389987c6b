namespace kvo.battle;

/// <summary>The stage: its ground, its roads, and the times at which everybody comes.</summary>
public sealed partial class MapManager(GameSystem battle)
{
    readonly GameSystem m_battle = battle;

    public MapLayoutController Layout => field ??= new(m_battle.Setup.Stage);
    public MapStageEntryController Entries { get; private set; } = null!;

    cQuestData Quest => m_battle.Setup.Quest;

    public int MaxCoreLife => Quest.coreLife;

    /// <summary>Creates the circles, the lamps, and everybody who is on the way when the battle begins.</summary>
    /// <exception cref="StageException">The stage calls somebody who doesn't exist.</exception>
    public void CreateObjectData()
    {
        m_battle.SortieCostManager.SetPoint(Quest.sortieCost);
        m_battle.SetSortieCount(Quest.sortieCount);
        CreateQuestEntries();
        CreateField();
        Entries = new(m_battle);
        Entries.OpenFirstGroups();
    }

    /// <summary>Creates the circles and the burning lamps: everything that can be seen before the battle.</summary>
    public void CreateField()
    {
        m_battle.SetCoreLife(Quest.coreLife);
        m_battle.SetSizeRate(MapCreateElement.GetBattleSizeRate(Layout.MapSizeType));
        CreatePoints();
        foreach (var core in m_battle.Setup.Stage.Locations.CorePos)
            m_battle.CoreManager.Add(Layout.ConvertOriginalPosToOperatePos(core));
    }

    /// <summary>Called before anybody acts.</summary>
    public void EarlyAction()
    {
        ActionStartEntryEvent();
        ActionEndEntryEvent();
    }

    /// <summary>
    /// Lets enemies enter. Talents call it again after they have opened an entry, so that nobody comes a step late.
    /// </summary>
    public void LateAction() => Entries.Action();

    /// <summary>Starts the clock of a quest that is lost when time is up.</summary>
    public void SetTimeLimit()
    {
        if (Quest.loseTimeLimitFrame < 1) return;

        Talent.Create(TalentDefine.Type.SetTimeLimitLose, Trigger.Passive, Quest.loseTimeLimitFrame)
            .RegistExeTalentData(new TalentExecutor(), Trigger.Passive, new(m_battle));
    }

    /// <summary>Tells a story of the stage when somebody comes or dies. Recorded battles leave it out.</summary>
    /// <param name="param">The moment, and the story.</param>
    public void ParamExec(CharacterType.ParamActionTiming timing, IReadOnlyList<int> param)
    {
        if (param is not [var when, var story, ..] || when != (int)timing || m_battle.Recorder.IsReplay) return;

        m_battle.Loop.AddMainPhaseEvent(
            new(eSimultaneousPattern.Single, _ => Held.Until(m_battle.Stage.Show(new TalkPresentation(story)))));
    }

    void CreatePoints()
    {
        var stage = m_battle.Setup.Stage;
        foreach (var point in stage.Locations.SummonPoints)
            m_battle.SummonPointManager.AddPoint(
                SummonPoint.Create(m_battle, point, Layout.Convert(point.Point), stage.PointAdds.Additions));
        foreach (var route in stage.Locations.PlayerRoutes)
            m_battle.SummonPointManager.AddPlayerRoute(
                route.RouteId, route.StartPointId, route.EndPointId,
                [.. route.Positions.Select(Layout.ConvertOriginalPosToOperatePos)]);
    }
}
