/*
 * Checks how the progress of a mission is worked out from its condition. The constructor extends
 * the tables of SmallWorld by seven missions and gives the player a won quest, experience, a
 * support unit and two guards. Each test makes a MissionItemState for one mission and reads its
 * progress, which comes from that player data or from a counter sent by the server.
 */
using kvo.client.tests.player;
using ServerData;
using static kvo.client.tests.player.SmallWorld;

namespace kvo.client.tests.events;

public sealed class MissionTests : PlayerTest
{
    public MissionTests() : base(
    [
        .. Tables, Unit(Card(1)), Bom(Card(8)),
        Ranks(0, 100),
        Table(MasterDataTables.FILE_NAME_MISSION, new cMissionDataTable
        {
            table =
            [
                new() { id = 1, condition = 2, target = "7" }, new() { id = 2, condition = 14 },
                new() { id = 3, condition = 34, target = "8" },
                new() { id = 4, condition = 35, target = $"{Guard}" },
                new() { id = 5, condition = 50 }, new() { id = 6, category = 6, counterName = "login" },
                new() { id = 7, condition = 2, target = "nowhere" },
            ],
        }),
    ])
    {
        // The quest is won twice, but its mission expects a progress of 1, so wins are not counted
        // up.
        QuestDataBase.Instance.Update([new PlayerQuest { questId = 7, wins = 2 }]);
        Player.SetExpData(new ExpModule { exp = 100 });
        Player.SetBomData([new PlayerUnit { invId = 3, cardId = 8, skillLevels = [4] }]);
        // Both units are of card 1. The one with 1900 experience is at level 20 and must be chosen
        // over the one with none.
        Player.SetUnitData(
            [new PlayerUnit { invId = 4, cardId = 1, totalExp = 1900 }, new PlayerUnit { invId = 5, cardId = 1 }]);
    }

    [Theory]
    [InlineData(1, 1)]      // the quest is won
    [InlineData(2, 2)]      // the player's rank
    [InlineData(3, 4)]      // a support unit's skill
    [InlineData(4, 20)]     // the best guard
    [InlineData(5, 0)]
    [InlineData(6, 12)]     // the server counts
    [InlineData(7, 0)]
    public void The_progress_of_a_mission_is_read_from_its_condition(int mission, int progress)
    {
        Player.UpdateMissionState(new MissionState([State(mission)], []));
        // This update carries no missions, only a counter. The mission from the first update has
        // to remain, and mission 6 finds its counter under its category and counterName, joined as
        // "6.login".
        Player.UpdateMissionState(new MissionState([], [new MissionProgressCounter("6.login", 12, null)]));
        Assert.Equal(progress, Player.MissionState.GetMissionState(mission)!.Progress);
    }

    [Fact]
    public void A_mission_for_an_endless_record_is_reached_or_not_without_steps_between()
    {
        // Mission 5 has no progress that can be read, as the 0 in the test above shows. Once its
        // status is Achieved it must count as 1 of 1, so that it looks finished.
        var state = State(5);
        state.Status = (int)MissionStatus.Achieved;
        Assert.Equal((1, 1), (state.Progress, state.MissionData!.Count));
    }

    static MissionItemState State(int mission) => new(MissionDataBase.Instance.GetData(mission));
}
