using kvo.client;
using kvo.client.player;
using kvo.client.ui;
using kvo.client.units;
using kvo.engine.text;

namespace kvo.journeys.units;

public sealed class AwakeningJourneys
{
    [Fact]
    public void A_fruit_awakens_an_ability_and_gold_resets_it()
    {
        using var game = new PlayedGame();
        game.GoHome();
        foreach (string rarity in (string[])["ssr", "sr", "hr"]) game.Give($"item.spapp.{rarity}", 3);
        game.Driver.Tap("ユニット");
        game.Driver.Tap("くわしく見る");
        int unit = game.Driver.WaitFor<HomeWindowPageUnitDetailRework>().IconData.Id;
        game.Driver.Tap("覚醒");
        game.Driver.WaitFor<AwakeAbilityDialog>();
        game.Show("awakening-first");

        game.Driver.Tap("使う");
        game.Show("awakening-fruit");
        game.Driver.Tap("はい");
        game.Driver.WaitUntil(() => Points(unit) == (0, 1), "there is a point");
        string effect = game.Driver.WaitFor("Lantern1/Effect").Get<TextLabel>()!.Text;
        game.Driver.Tap("Lantern1");
        Assert.Contains(effect, game.Driver.WaitFor<WindowMessagePopup>().Object.GetAllBelow<TextLabel>()
            .Select(static label => label.Text).FirstOrDefault(text => text.Contains("覚醒しますか")));
        game.Show("awakening-question");
        game.Driver.Tap("はい");
        game.Driver.WaitUntil(() => Points(unit) == (1, 1), "the ability is awake");
        game.Show("awakening");

        game.Give("wallet.point.gold", 500);
        long gold = Gold;
        game.Driver.Tap("リセット");
        game.Driver.Tap("はい");
        game.Driver.WaitUntil(() => Points(unit) == (0, 1), "the point is free again");
        Assert.Equal(gold - 500, Gold);
        game.Show("awakening-reset");
    }

    static long Gold =>
        cWalletManager.Instance.GetValue(cWalletManager.WalletCategory_Point, cWalletManager.WalletName_Gold);

    static (int Used, int All) Points(int unit) =>
        UserData.Instance.GetPossUnitFromInvId(unit) is { } data ? (data.UseAwakingCost, data.MaxAwakingCost) : default;
}
