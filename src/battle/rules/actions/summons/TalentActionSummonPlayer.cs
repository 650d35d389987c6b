/*
 * Queues a scene in which a new unit is added to the player manager, walks its route one move per
 * step and is finally placed on its summon point. Missing data, or a point that refuses the
 * character, ends the scene early.
 */
namespace kvo.battle;

/// <summary>Lets a character walk along a road to a circle while the clock stands still.</summary>
[TalentKind(TalentDefine.Type.SummonPlayer)]
public sealed class TalentActionSummonPlayer : TalentAction
{
    protected internal override int ParamRequiredCount => 5;

    public override int ExtraPlayerIndex => GetParam(0);

    protected internal override void ActExecute(in TalentCall call) => AddMainPhaseFunction(call.Battle);

    protected override IEnumerable<IShown?> ExecuteFunction(MainPhaseFunctionData data)
    {
        var battle = data.Battle;
        if (battle.Setup.Tables.CreatePlayerData(GetParam(0)) is not { } record) yield break;
        // Checked before the unit is added, so that none is left on the field without a circle to
        // go to.
        if (battle.SummonPointManager.GetSummonPoint(GetParam(1)) is not { } point || !point.CanSummon(record))
            yield break;
        if (battle.PlayerManager.AddBattleObject(new(record, null)) is not { } unit) yield break;

        if (battle.MapManager.GetEnemyRoute(GetParam(2)) is { } route) unit.SetMoveRoute(route.Points, 0, 0, 0);

        var walk = CharacterState.GetData(CharacterState.Type.Move);
        unit.ChangeAnimation(walk.animName, walk.loopType);
        // Held only for the walk; it must be cleared again before the unit takes its place.
        unit.SetInvalidPauseAnimFlag(true);
        // A character that can't walk arrives at once, because the battle would wait forever otherwise.
        for (bool hasArrived = GetParam(3) <= 0 && unit.MoveSpeed <= 0; !hasArrived;)
        {
            hasArrived = unit.CallMove(GetParam(3));
            // A nonzero parameter 4 lets the stage's view follow the walker.
            if (GetParam(4) != 0) battle.Stage.LookAt(unit.GetPosition());
            yield return null;
        }
        unit.SetInvalidPauseAnimFlag(false);
        unit.RestartMotion();
        point.SummonPlayer(unit);
    }
}
