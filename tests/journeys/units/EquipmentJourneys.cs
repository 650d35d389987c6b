/*
 * Takes a swordsman through equipment and class changes, and to a quest for a missing piece and
 * back. FindSwordsman picks the unit, OpenEquipment jumps to its page, and Worn and View read its
 * state anew, so they can be used inside waits. Levels, gear and gold are arranged on the server
 * first, because a class change depends on them. The quest test also checks that the remembered
 * way back to the unit is forgotten once it has been used or abandoned.
 */
using kvo.battle;
using kvo.client;
using kvo.client.battle;
using kvo.client.flow;
using kvo.client.player;
using kvo.client.quest;
using kvo.client.ui;
using kvo.client.units;
using kvo.engine.input;
using kvo.journeys.quest;

namespace kvo.journeys.units;

/// <summary>
/// The unit is passed around by its instance id and not as an object, so a change of rank or gear
/// can't leave the tests with an outdated copy.
/// </summary>
public sealed class EquipmentJourneys
{
    /// <summary>The equipment of a swordsman in the first class.</summary>
    static readonly int[] Pieces = [101, 103, 105, 106];

    [Fact]
    public void A_fully_equipped_unit_at_its_highest_level_can_change_its_class()
    {
        using var game = new PlayedGame();
        game.GoHome();
        int unit = FindSwordsman();
        // The piece for slot A is held back, so equipping in bulk can fill three of the four slots
        // and the last is left for the single dialog.
        foreach (int piece in Pieces[1..]) game.Give($"item.equip.{piece}");
        game.Give("wallet.point.gold", 100000);
        // Far more experience than the first class needs, so the unit stands at its highest level.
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
        // Read before the change, since the higher class has to raise this limit.
        int cap = View(unit).MaxLevel;
        game.Driver.Tap("WindowBase/ClassChange");
        game.Driver.WaitUntil(() => View(unit).Rank == 1, "the unit has risen");
        game.Driver.Wait(1.5f);
        game.Show("class-changing");
        game.Driver.WaitFor("Lv 50でクラスチェンジ");
        game.Driver.Wait(1f);
        game.Show("class-changed");
        Assert.True(View(unit).MaxLevel > cap);
        // The class change uses up the four pieces, so the new class starts with empty slots.
        Assert.Equal(0, Worn(unit));
    }

    [Fact]
    public void An_impossible_class_change_is_explained()
    {
        using var game = new PlayedGame();
        game.GoHome();
        int unit = FindSwordsman();
        game.Arrange(call =>
        {
            var ready = call.Player.Units.Change(unit);
            call.Units.Train(ready, 10_000_000);
            // The pieces go straight into the slots, in the order of Pieces. Gear and level are
            // thus complete, and gold is the one thing missing.
            ready.gear_set = new() { A = Pieces[0], B = Pieces[1], C = Pieces[2], D = Pieces[3] };
            // Takes exactly the gold that the client shows, which leaves nothing for the fee.
            call.Purse.TryTake("wallet.point.gold", (int)PlayerValues.Gold);
        });
        OpenEquipment(game, unit);
        game.Driver.Tap("クラスチェンジ");
        game.Driver.Tap("WindowBase/ClassChange");
        game.Driver.WaitFor("所持ゴールドが不足しています");
        game.Show("class-change-poor");
        Assert.Equal(0, View(unit).Rank);

        game.Driver.Tap("やめる");
        game.Driver.Tap("WindowBase/Close");
        // Rank 2 is the last class. The page is opened again below so that it is built from the
        // new rank.
        game.Arrange(call => call.Player.Units.Change(unit).rank = 2);
        OpenEquipment(game, unit);
        game.Driver.Tap("クラスチェンジ");
        game.Driver.WaitFor("これ以上クラスチェンジできません");
        game.Show("equipment-last-class");
    }

    [Fact]
    public void After_a_quest_for_equipment_the_player_returns_to_the_unit()
    {
        const int WithOre = 10102;
        using var game = new PlayedGame();
        game.GoHome();
        game.Win(10006, 10101);
        int unit = FindSwordsman();
        // The client's ids are collected before the server is asked to train them, so the whole
        // team is strong enough for the fight.
        int[] team = [.. UserData.Instance.GetAllUnitInvIds()];
        game.Arrange(call =>
        {
            foreach (int member in team) call.Units.Train(call.Player.Units.Change(member), 10_000_000);
        });
        OpenEquipment(game, unit);
        // No piece for slot D was given, so its dialog lists quests, and the test follows the one
        // named by WithOre.
        game.Driver.Tap("Slots/D");
        game.Show("equipment-missing");
        game.Driver.Tap(QuestDataBase.Instance.GetDataFromId(WithOre).Name);
        game.Driver.WaitFor<cQuestMapDetail>();
        game.Show("equipment-quest");

        game.Driver.Tap("Panel/Sortie");
        game.Driver.Tap("出撃する");
        game.WaitForFight().ChangeGameSpeed(GameScene.GameMaxSpeed);
        game.FightOn();
        game.WaitForResults();
        game.Driver.Tap("次へ");
        StoryJourneys.SkipStory(game, "main-1-2");
        // Results and story lead back to the quest first. The Escape after it must bring back the
        // equipment page and the same unit.
        Assert.Equal(WithOre, game.Driver.WaitFor<cQuestMapDetail>().QuestData.Id);
        game.Driver.Wait(1f);
        game.Driver.Press(Key.Escape);
        game.Driver.WaitFor<EquipDialog>();
        game.Show("equipment-back");
        Assert.Equal(unit, game.Driver.WaitFor<HomeWindowPageUnitDetailRework>().IconData.Id);
        // The return has been made, so the quest must no longer be marked as a detour from a unit.
        Assert.False(UserData.Instance.IsUnitEquipTransQuest(WithOre));

        // The way back to the unit also ends when the player leaves the quest for somewhere else.
        game.TapThrough(QuestDataBase.Instance.GetDataFromId(WithOre).Name, "Panel/Sortie", "閉じる");
        game.TapThrough("Stone/Plus", "クエスト");
        Assert.False(UserData.Instance.IsUnitEquipTransQuest(WithOre));
    }

    /// <summary>
    /// Class 101 is the swordsman's. First throws if the player has none, so a test stops here and
    /// not at a later page.
    /// </summary>
    static int FindSwordsman() =>
        UserData.Instance.GetAllPossUnitData().First(static unit => View(unit.InvId).ClassId == 101).InvId;

    /// <summary>
    /// Asks the current scene for the equipment state with the details open, which skips the taps
    /// through the unit list. Slot 0 is preselected.
    /// </summary>
    static void OpenEquipment(PlayedGame game, int unit)
    {
        SceneChanger.Instance.GetNowScene().ChangeState(new UnitStateController.StateCmd(
            UnitStateController.MainState.Equipment, View(unit), openDetail: true, equipSlotId: 0));
        game.Driver.WaitFor<EquipDialog>();
    }

    static int Worn(int unit) =>
        UserData.Instance.GetPossUnitFromInvId(unit)!.Equipments.Count(static piece => piece.IsEquipped);

    /// <summary>
    /// Looked up at each call. A view kept from before a change would still show the old rank and
    /// limit.
    /// </summary>
    static PlayerData View(int unit) => GameDataFactory.Instance.CreatePossUnitFromInvId(unit)!;
}
