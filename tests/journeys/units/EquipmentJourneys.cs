using kvo.battle;
using kvo.client;
using kvo.client.player;
using kvo.client.ui;
using kvo.client.units;

namespace kvo.journeys.units;

public sealed class EquipmentJourneys
{
    /// <summary>What a swordsman wears in his first class.</summary>
    static readonly int[] Pieces = [101, 103, 105, 106];

    [Fact]
    public void Who_wears_everything_at_the_highest_level_changes_the_class()
    {
        using var game = new PlayedGame();
        game.GoHome();
        int unit = FindSwordsman();
        foreach (int piece in Pieces[1..]) game.Give($"item.equip.{piece}");
        game.Give("wallet.point.gold", 100000);
        game.Arrange(call => call.Units.Train(call.Player.Units.Change(unit), 10_000_000));
        OpenEquipment(game, unit);
        game.Show("equipment");
        game.Driver.Tap("一括で装備");
        game.Driver.WaitFor<cPopupEquipDialogAll>();
        game.Show("equipment-all");
        game.Driver.Tap("装備する");
        game.Driver.WaitUntil(() => Worn(unit) == 3, "three pieces are worn");

        game.Give($"item.equip.{Pieces[0]}");
        game.Driver.Tap("Slots/A");
        game.Show("equipment-one");
        game.Driver.Tap("WindowBase/Bottom/Yes");
        game.Driver.WaitUntil(() => Worn(unit) == 4, "all are worn");
        game.Driver.Tap("クラスチェンジ");
        game.Show("class-change");
        int cap = View(unit).MaxLevel;
        game.Driver.Tap("WindowBase/ClassChange");
        game.Driver.WaitUntil(() => View(unit).Rank == 1, "the unit has risen");
        game.Driver.Wait(1.5f);
        game.Show("class-changing");
        game.Driver.WaitFor("Lv 50でクラスチェンジ");
        game.Driver.Wait(1f);
        game.Show("class-changed");
        Assert.True(View(unit).MaxLevel > cap);
        Assert.Equal(0, Worn(unit));
    }

    static int FindSwordsman() =>
        UserData.Instance.GetAllPossUnitData().First(static unit => View(unit.InvId).ClassId == 101).InvId;

    static void OpenEquipment(PlayedGame game, int unit)
    {
        SceneChanger.Instance.GetNowScene().ChangeState(new UnitStateController.StateCmd(
            UnitStateController.MainState.Equipment, View(unit), openDetail: true, equipSlotId: 0));
        game.Driver.WaitFor<EquipDialog>();
    }

    static int Worn(int unit) =>
        UserData.Instance.GetPossUnitFromInvId(unit)!.Equipments.Count(static piece => piece.IsEquipped);

    static PlayerData View(int unit) => GameDataFactory.Instance.CreatePossUnitFromInvId(unit)!;
}
