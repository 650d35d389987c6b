/*
 * Checks the text that an observer of the recorder gets for a command, by moving a unit between
 * two circles after three steps.
 */
namespace kvo.battle.tests.core;

public sealed class GameRecorderTests
{
    [Fact]
    public void The_players_commands_can_be_logged_as_readable_lines()
    {
        var field = new TestField();
        var goal = field.Point(2, 1, 0, edges: 1);
        var unit = field.Unit(field.Point(1, 0, 0, edges: 2));
        List<string> lines = [];
        field.Steps(3);
        // The time is 1 hour, 2 minutes, 3 seconds and 4 milliseconds; the line counts the hour as
        // minutes, hence 62m.
        field.Battle.Recorder.Observe(lines.Add, static () => new(0, 1, 2, 3, 4));
        Assert.True(field.Battle.Commands.ActMoveTargetPoint(unit, goal));
        // The evacuation still succeeds during the pause, but adds no second line.
        field.Battle.Recorder.Pause();
        Assert.True(field.Battle.Commands.ActEvacuate(unit));

        const string Who = "[ID:0]【】";
        Assert.Equal(
            $"""<frame num="3" v="1"><comment time="62m03s004">{Who} goes from circle 1 to 2</comment>"""
            + $"""<action type="MoveStart"><param>0</param><param>2</param><param>1</param><param>{Who}</param>"""
            + "</action></frame>",
            Assert.Single(lines));
    }
}
