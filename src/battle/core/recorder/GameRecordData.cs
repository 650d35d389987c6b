/*
 * Turns recorded commands back into calls on the battle, with one class per command that a replay
 * executes. GameRecorder.Play takes the entries that are due and calls ActAction, which parses the
 * text parameters and passes them to battle.Commands, the entry that live commands use too.
 * Parameters are known only by position, so their order has to match what GameCmdExecuter passes
 * to GameRecorder.Add. A refused command is noted through Report and the replay goes on.
 */
namespace kvo.battle;

/// <summary>One line of a recorded battle: which command was given at which step.</summary>
public abstract class GameRecordData(int frameTime, string[] param)
{
    /// <summary>
    /// GameRecorder.Play looks only at the head of its queue and runs it once this is at or below
    /// GameTime, so an entry with a later step holds back those behind it.
    /// </summary>
    public int FrameTime => frameTime;

    /// <summary>All parameters. A recording contains only the first ones, which a replay needs.</summary>
    public IReadOnlyList<string> Param => param;

    public abstract eUserRecordType Type { get; }

    /// <summary>How many parameters a recording contains.</summary>
    public abstract int UseActionParamCount { get; }

    /// <summary>Whether the command influenced the battle, and not only what was seen of it.</summary>
    public virtual bool NeedsVerify => true;

    /// <summary>A line about the command for developers. It needs all parameters.</summary>
    public abstract string Comment { get; }

    /// <summary>Executes the command again. True when it ends the battle's step.</summary>
    public abstract bool ActAction(GameSystem battle);

    /// <summary>
    /// Throws on empty text, so a parameter that may be empty has to be compared with "" first.
    /// </summary>
    protected int Int(int index) => int.Parse(param[index]);

    /// <summary>
    /// Not for summons, whose first parameter is a standby id and not an AppIndex. A null result is
    /// refused by the command itself.
    /// </summary>
    protected Player? Unit(GameSystem battle) => battle.PlayerManager.GetBattleObjectByIndex(Int(0));

    /// <summary>
    /// The result is false even after a failure, so that Play goes on with the next command due in
    /// the same step.
    /// </summary>
    protected static bool Report(GameSystem battle, bool isDone, string what)
    {
        if (!isDone) battle.Recorder.ReportFailure(what);
        return false;
    }
}

public sealed class UserActionRecordSummonData(int frameTime, string[] param) : GameRecordData(frameTime, param)
{
    public override eUserRecordType Type => eUserRecordType.Summon;
    public override int UseActionParamCount => 5;
    public override string Comment =>
        $"unit {Param[0]} comes to {(Param[1] == "" ? $"({Param[2]}, {Param[3]})" : $"circle {Param[1]}")}";

    public override bool ActAction(GameSystem battle)
    {
        // The entry is looked up before the command runs, so that its name and IsBom don't depend
        // on what sending does to the waiting list.
        bool isAddBattleMember = Param[4] == "1";
        var unit = battle.PlayerManager.GetStanbyData(Int(0), isAddBattleMember)?.Data;
        var point = Param[1] == "" ? null : battle.SummonPointManager.GetSummonPoint(Int(1));
        // Only a sent unit with IsBom ends the step; other commands that are due then stay queued
        // until the next Play.
        if (battle.Commands.CallSummonAction(Int(0), point, Place(), isAddBattleMember)) return unit is { IsBom: true };

        string place = point is null ? "" : $"summonPoint {point.Id}";
        return Report(
            battle, isDone: false, $"{unit?.Name ?? "standbyData Empty"} to {place} action failed {GetType().Name}");
    }

    Vector2 Place() => Param[2] == "" ? default : new(Float(Param[2]), Float(Param[3]));

    /// <summary>
    /// The live command parses the same eight-decimal text, so both battles compute with the same
    /// number.
    /// </summary>
    static float Float(string text) => float.Parse(text);
}

public sealed class UserActionRecordMoveStartData(int frameTime, string[] param) : GameRecordData(frameTime, param)
{
    public override eUserRecordType Type => eUserRecordType.MoveStart;
    /// <summary>
    /// The unit and its destination. The circle it left and its label serve only Comment.
    /// </summary>
    public override int UseActionParamCount => 2;
    public override string Comment => $"{Param[3]} goes from circle {Param[2]} to {Param[1]}";

    public override bool ActAction(GameSystem battle) => Report(
        battle,
        battle.Commands.ActMoveTargetPoint(Unit(battle), battle.SummonPointManager.GetSummonPoint(Int(1))),
        $"player {Param[0]} to summonPoint {Param[1]} action failed {GetType().Name}");
}

public sealed class UserActionRecordEvacuateData(int frameTime, string[] param) : GameRecordData(frameTime, param)
{
    public override eUserRecordType Type => eUserRecordType.Evacuate;
    public override int UseActionParamCount => 1;
    public override string Comment => $"{Param[1]} is called home";

    public override bool ActAction(GameSystem battle) =>
        Report(battle, battle.Commands.ActEvacuate(Unit(battle)), $"player {Param[0]} action failed {GetType().Name}");
}

public sealed class UserActionRecordSkillStart(int frameTime, string[] param) : GameRecordData(frameTime, param)
{
    public override eUserRecordType Type => eUserRecordType.SkillStart;
    public override int UseActionParamCount => 1;
    public override string Comment => $"{Param[1]} fires {Param[3]} at {Param[2]}";

    /// <summary>
    /// The command also returns true when no skill was ready, so a failure means that the unit
    /// couldn't obey or had IsSkillBan set.
    /// </summary>
    public override bool ActAction(GameSystem battle) => Report(
        battle,
        battle.Commands.ActExecutePlayerSkill(Unit(battle), isCheckAutoSkill: false),
        $"player {Param[0]} action failed {GetType().Name}");
}

public sealed class UserActionRecordSpecialSkillStart(int frameTime, string[] param) : GameRecordData(frameTime, param)
{
    public override eUserRecordType Type => eUserRecordType.SpecialSkillStart;
    public override int UseActionParamCount => 1;
    public override string Comment => $"{Param[1]} fires {Param[3]} at {Param[2]}";

    /// <summary>
    /// Unlike the usual skill command, this one has no fallback and reports a failure when the
    /// special skill doesn't fire.
    /// </summary>
    public override bool ActAction(GameSystem battle) => Report(
        battle,
        battle.Commands.ActExecutePlayerSpecialSkillOnly(Unit(battle)),
        $"player {Param[0]} action failed {GetType().Name}");
}

/// <summary>
/// Entries that the game itself wrote into older recordings. They only describe what happened, so a replay ignores
/// them.
/// </summary>
public sealed class GameRecordDataSystem(eUserRecordType type, int frameTime, string[] param)
    : GameRecordData(frameTime, param)
{
    public override eUserRecordType Type => type;
    public override int UseActionParamCount => 0;
    /// <summary>
    /// Screen input gives false, so the observer writes v="0" for ClickScreen but v="1" for Appear.
    /// </summary>
    public override bool NeedsVerify =>
        type is not (eUserRecordType.ClickScreen or eUserRecordType.DragScreen or eUserRecordType.PinchScreen);
    public override string Comment => $"{type}: {string.Join(", ", Param)}";
    public override bool ActAction(GameSystem battle) => false;
}
