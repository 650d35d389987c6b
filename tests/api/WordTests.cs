/*
 * Checks how words on the wire become enum numbers, by building requests and responses around a
 * word and comparing what their lookup methods return. Words without an entry, and null, give 0,
 * and upper and lower case are told apart.
 */
namespace kvo.api.tests;

public class WordTests
{
    /// <summary>The same word has different numbers in the tables of different operations.</summary>
    [Theory]
    [InlineData("OUT_OF_SCHEDULE", 4, 2, 3, 1, 4, 0)]
    [InlineData("NOT_ENOUGH_COST", 7, 3, 0, 4, 7, 0)]
    [InlineData("NOT_ENOUGH_CURRENCY", 0, 0, 0, 0, 0, 1)]
    [InlineData("out_of_schedule", 0, 0, 0, 0, 0, 0)]
    [InlineData("unknown", 0, 0, 0, 0, 0, 0)]
    [InlineData(null, 0, 0, 0, 0, 0, 0)]
    public void The_word_of_a_refusal_gives_its_number(string? word, int quest, int lottery, int line, int draw,
        int box, int item) =>
        Assert.Equal([quest, lottery, line, draw, box, item],
        [
            (int)new StartQuestResponse422Data(word).RejectedReasonIs(),
            (int)new LotteryBingoResponse422Data(word).RejectedReasonIs(),
            (int)new ReceiveLineRewardResponse422Data(word).RejectedReasonIs(),
            (int)new DrawGachaResponse422Data(word).RejectedReasonIs(),
            (int)new OpenLootBoxResponse422Data(word).RejectedReasonIs(),
            (int)new ExchangeShopItemResponse422Data(word).RejectedReasonIs(),
        ]);

    [Fact]
    public void Other_words_of_requests_also_have_numbers()
    {
        // The number depends on the request: play_store is 2 here but 1 in the maintenance check,
        // where an unlisted word gives 0.
        Assert.Equal(2, (int)new KvoAppEndpointConfigRequest("play_store", "").ProviderIs());
        Assert.Equal(1, (int)new KvoCheckMaintenanceRequest("play_store", "", "").ProviderIs());
        Assert.Equal(0, (int)new KvoCheckMaintenanceRequest("vantor", "", "").ProviderIs());
        // A C# name can't contain a dot, so the word player.bio belongs to the member player_bio.
        Assert.Equal(UpdateSocialUserTextRequest.EnumKey.player_bio,
            new KvoUpdateSocialUserTextRequest("player.bio", "").KeyIs());
        Assert.Equal(GearSlot.EnumSlot.D, new GearSlot("D", 0).SlotIs());
        Assert.Equal(UseSerialCodeResponse200Data.EnumRejectedReason.LIMIT_OVER,
            new UseSerialCodeResponse200Data(null, "LIMIT_OVER").RejectedReasonIs());
        // This goes from number to word, so the order of the array matters.
        Assert.Equal("cl.app_store.app.n", LoginByClientCredentialRequest.EnumCvData[2]);
    }
}
