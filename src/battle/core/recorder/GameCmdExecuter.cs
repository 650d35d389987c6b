using System.Diagnostics.CodeAnalysis;

namespace kvo.battle;

/// <summary>
/// The only entry for the player's commands. Each is executed and recorded in the same call, and recorded battles use
/// the same entry, so that both always do the same.
/// </summary>
public sealed class GameCmdExecuter(GameSystem battle)
{
    /// <summary>
    /// Sends a waiting unit to a circle, or a token to a free place. The command is recorded even if it is refused,
    /// because a replay refuses it as well.
    /// </summary>
    public bool CallSummonAction(int standbyId, SummonPoint? summonPoint, Vector2 pos, bool isAddBattleMember)
    {
        if (battle.Loop.IsHeld) return false;

        // The recording has eight decimals. The live battle has to use the same number that a replay will read.
        string x = Decimals(pos.X), y = Decimals(pos.Y);
        var place = new Vector2(float.Parse(x), float.Parse(y));
        bool isDone = battle.PlayerManager.Summon(standbyId, summonPoint, place, isAddBattleMember);
        battle.Recorder.Add(
            eUserRecordType.Summon,
            Number(standbyId),
            summonPoint is null ? "" : Number(summonPoint.Id),
            summonPoint is null ? x : "",
            summonPoint is null ? y : "",
            isAddBattleMember ? "1" : "0");
        return isDone;
    }

    public bool ActMoveTargetPoint(Player? selectPlayer, SummonPoint? targetPoint)
    {
        if (!CanObey(selectPlayer) || targetPoint is null) return false;

        var from = selectPlayer.SummonPoint;
        if (!battle.SummonPointManager.Movement.Move(selectPlayer, targetPoint, selectPlayer.IsMoveFly)) return false;

        battle.Recorder.Add(
            eUserRecordType.MoveStart,
            Number(selectPlayer.AppIndex),
            Number(targetPoint.Id),
            from is null ? "" : Number(from.Id),
            Label(selectPlayer));
        return true;
    }

    /// <summary>Takes a unit off the field and gives a part of its price back.</summary>
    public bool ActEvacuate(Player? selectPlayer)
    {
        if (!CanObey(selectPlayer)) return false;

        battle.SortieCostManager.PlusPoint(selectPlayer.GetEvacuateCost());
        selectPlayer.Evacuate(isPseudo: false);
        battle.Recorder.Add(eUserRecordType.Evacuate, Number(selectPlayer.AppIndex), Label(selectPlayer));
        return true;
    }

    /// <summary>
    /// Fires the special skill if it is ready, or else the usual one. True also when neither was ready.
    /// </summary>
    public bool ActExecutePlayerSkill(Player? selectPlayer, bool isCheckAutoSkill)
    {
        if (!CanObey(selectPlayer) || selectPlayer.IsSkillBan) return false;

        if (selectPlayer.ExecuteSpecialSkill(isCheckAutoSkill))
            RecordSkill(eUserRecordType.SpecialSkillStart, selectPlayer, selectPlayer.SpecialSkill);
        else if (selectPlayer.ExecuteSkill(isCheckAutoSkill))
            RecordSkill(eUserRecordType.SkillStart, selectPlayer, selectPlayer.Skill);
        return true;
    }

    public bool ActExecutePlayerSpecialSkillOnly(Player? selectPlayer)
    {
        if (!CanObey(selectPlayer) || selectPlayer.IsSkillBan) return false;
        if (!selectPlayer.ExecuteSpecialSkill(isCheckAutoSkill: false)) return false;

        RecordSkill(eUserRecordType.SpecialSkillStart, selectPlayer, selectPlayer.SpecialSkill);
        return true;
    }

    /// <summary>
    /// Whether the unit can follow commands. One that fell or was called back in the last step still stands there for a
    /// moment, but can't.
    /// </summary>
    bool CanObey([NotNullWhen(true)] Player? unit) => !battle.Loop.IsHeld && unit is { IsDeleteStandby: false };

    void RecordSkill(eUserRecordType type, Player player, Skill? skill)
    {
        if (!battle.Recorder.IsRecording) return;

        var place = player.GetPosition();
        battle.Recorder.Add(
            type,
            Number(player.AppIndex),
            Label(player),
            $"({StableHundredths(place.X)}, {StableHundredths(place.Y)})",
            skill?.GetName() ?? "");
    }

    static string Label(Player player) => $"[ID:{player.AppIndex}]{player.Name}";
    static string Number(int value) => value.ToString();
    static string Decimals(float value) => value.ToString("F8");
    static int StableHundredths(float value) => kvo.engine.numbers.StableMath.ToInt(value * 100);
}
