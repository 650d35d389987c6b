namespace kvo.battle.tests;

public sealed class GuestTests
{
    [Theory]
    [InlineData(0, true, true)]
    [InlineData(0, false, false)]
    [InlineData(-1, true, false)]
    public void A_guest_wears_what_the_players_own_unit_of_his_card_wears_unless_he_brings_his_own(
        int skin, bool isOwned, bool isDressed)
    {
        var costume = SampleGame.Tables.UnitSkinTable.table.First(static row => !row.is_restricted
            && row.resource_id != SampleGame.Tables.GetUnitCard(row.unit_card_id, eBattleObjectType.Player)!.resource);
        var setup = new BattleSetup(SampleGame.Tables, new cQuestData(), null!, [], Seed: 1)
        {
            Costumes = isOwned
                ? new Dictionary<int, int> { [costume.unit_card_id] = costume.skin_id } : new Dictionary<int, int>(),
        };
        var guest = setup.CreateNPC(new cBattleNPCData { cardId = costume.unit_card_id, level = 1, exSkillLevel = 1,
            skinId = skin })!;
        Assert.Equal(isDressed, guest.ResourceId == costume.resource_id);
    }
}
