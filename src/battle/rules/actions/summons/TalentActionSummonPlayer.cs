namespace kvo.battle;

/// <summary>Somebody walks in along a road and takes his place on a circle, while everybody watches.</summary>
public sealed class TalentActionSummonPlayer : TalentAction
{
    protected internal override int ParamRequiredCount => 5;

    public override int ExtraPlayerIndex => GetParam(0);

    protected internal override void ActExecute(in TalentCall call) => AddMainPhaseFunction(call.Battle);

    protected override IEnumerable<IShown?> ExecuteFunction(MainPhaseFunctionData data)
    {
        var battle = data.Battle;
        if (battle.Setup.Tables.CreatePlayerData(GetParam(0)) is not { } record) yield break;
        if (battle.SummonPointManager.GetSummonPoint(GetParam(1)) is not { } point || !point.CanSummon(record))
            yield break;
        if (battle.PlayerManager.AddBattleObject(new(record, null)) is not { } unit) yield break;

        if (battle.MapManager.GetEnemyRoute(GetParam(2)) is { } route) unit.SetMoveRoute(route.Points, 0, 0, 0);

        var walk = CharacterState.GetData(CharacterState.Type.Move);
        unit.ChangeAnimation(walk.animName, walk.loopType);
        unit.SetInvalidPauseAnimFlag(true, influenceAnim: false);
        // Whoever can't walk is there at once, or everybody would wait for ever.
        for (bool hasArrived = GetParam(3) <= 0 && unit.MoveSpeed <= 0; !hasArrived;)
        {
            hasArrived = unit.CallMove(GetParam(3));
            if (GetParam(4) != 0) battle.Stage.LookAt(unit.GetPosition());
            yield return null;
        }
        unit.SetInvalidPauseAnimFlag(false, influenceAnim: false);
        unit.RestartMotion();
        point.SummonPlayer(unit);
    }
}
