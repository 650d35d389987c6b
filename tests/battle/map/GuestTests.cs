/*
 * Checks which costume a guest unit wears and to which side units look. The first test creates a
 * single guest from a setup with or without an owned costume. The second begins a battle for each
 * sample quest with a map and compares its guests, then one summoned unit, with the places of the
 * gates. Deviations are gathered in a list, so that one run names them all.
 */
namespace kvo.battle.tests;

public sealed class GuestTests
{
    /// <summary>
    /// A skinId of 0 leaves the choice to Costumes, which maps card ids to skin ids; with -1 an
    /// owned costume isn't used.
    /// </summary>
    [Theory]
    [InlineData(0, true, true)]
    [InlineData(0, false, false)]
    [InlineData(-1, true, false)]
    public void A_guest_unit_wears_the_costume_of_the_players_own_unit_unless_the_stage_names_one(
        int skin, bool isOwned, bool isDressed)
    {
        // The costume must differ from the unit's ordinary resource, or the final comparison
        // couldn't tell whether it is worn.
        var costume = SampleGame.Tables.UnitSkinTable.table.First(static row => !row.is_restricted
            && row.resource_id != SampleGame.Tables.GetUnitCard(row.unit_card_id, eBattleObjectType.Player)!.resource);
        var setup = new BattleSetup(SampleGame.Tables, new cQuestData(), null!, [], Seed: 1)
        {
            Costumes = isOwned
                ? new Dictionary<int, int> { [costume.unit_card_id] = costume.skin_id } : new Dictionary<int, int>(),
        };
        var guest = setup.CreateNPC(new cBattleNPCData
        {
            cardId = costume.unit_card_id, level = 1, exSkillLevel = 1,
            skinId = skin
        })!;
        Assert.Equal(isDressed, guest.ResourceId == costume.resource_id);
    }

    [Fact]
    public void Guests_and_units_look_towards_the_gate_from_which_enemies_come_to_them()
    {
        var faults = new List<string>();
        foreach (var quest in SampleGame.Quests.Where(static quest => quest.mapDataIndex > 0))
        {
            var battle = SamplePlayer.Begin(quest);
            var gates = battle.Setup.Stage.Routes.Routes
                .Select(route => battle.MapManager.GetEnemyRoute(route.RouteId)!.Points[0].Pos).ToList();
            foreach (var guest in battle.PlayerManager.GetBattleObjects())
            {
                var place = guest.GetPosition();
                // A guest is judged by the gate nearest to it, a summoned unit by the side of the
                // lamp on which the gates lie.
                Check(guest, gates.MinBy(gate => Vector2.Distance(gate, place)).X > place.X);
            }

            float lamp = battle.CoreManager.Cores[0].X;
            // With gates on both sides of the lamp there is no single right direction for a
            // summoned unit, so only the guests count there.
            if (gates.Exists(gate => gate.X < lamp != gates[0].X < lamp)) continue;

            battle.SortieCostManager.PlusPoint(100);
            var units = battle.PlayerManager.StandbyPlayerController.StandbyDataList;
            // A unit needs time to become ready; First throws if none is by then.
            for (int step = 0; step < 30; step++) battle.Loop.Step();
            var sent = units.First(static unit => unit.IsReady());
            var circle = battle.SummonPointManager.Points.First(point => point.CanSummon(sent.Data));
            battle.Commands.CallSummonAction(sent.Index, circle, default, isAddBattleMember: false);
            Check(circle.GetSummonCharacter()!, gates[0].X > lamp);

            void Check(BattleObject unit, bool looksRight)
            {
                if (unit.IsLookAtRight != looksRight) faults.Add($"{quest.id}: {unit.Data.Name}");
            }
        }
        Assert.Empty(faults);
    }
}
