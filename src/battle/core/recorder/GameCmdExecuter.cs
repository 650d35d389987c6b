using System.Diagnostics.CodeAnalysis;
using System.Globalization;

namespace kvo.battle;

/// <summary>
/// The one door for the player's commands. Each is carried out and written down in the same call, and a recorded battle
/// calls the same door, so that live play and replay can't take different ways.
/// </summary>
public sealed class GameCmdExecuter(GameSystem battle)
{
    /// <summary>
    /// Sends a waiting unit to a point, or a token to a free place. Written down also when it is refused: it will be
    /// refused the same way again.
    /// </summary>
    public bool CallSummonAction(int standbyId, SummonPoint? summonPoint, Vector2 pos, bool isAddBattleMember)
    {
        if (battle.Loop.IsHeld) return false;

        // The log holds eight decimals: what is played now must be what will be read later.
        string x = Decimals(pos.X), y = Decimals(pos.Y);
        var place = new Vector2(
            float.Parse(x, CultureInfo.InvariantCulture), float.Parse(y, CultureInfo.InvariantCulture));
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

    /// <summary>Takes a unit off the field and gives back a part of its price.</summary>
    public bool ActEvacuate(Player? selectPlayer)
    {
        if (!CanObey(selectPlayer)) return false;

        battle.SortieCostManager.PlusPoint(selectPlayer.GetEvacuateCost());
        selectPlayer.Evacuate(isPseudo: false);
        battle.Recorder.Add(eUserRecordType.Evacuate, Number(selectPlayer.AppIndex), Label(selectPlayer));
        return true;
    }

    /// <summary>The special skill if it can be fired, else the skill. True also when neither could.</summary>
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

    /// <summary>Whoever fell or was called home in the last step still stands there, but not for long.</summary>
    bool CanObey([NotNullWhen(true)] Player? unit) =>
        !battle.Loop.IsHeld && unit is { IsDeleteStandby: false, IsLeaving: false };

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
    static string Number(int value) => value.ToString(CultureInfo.InvariantCulture);
    static string Decimals(float value) => value.ToString("F8", CultureInfo.InvariantCulture);
    static int StableHundredths(float value) => kvo.engine.numbers.StableMath.ToInt(value * 100);
}
