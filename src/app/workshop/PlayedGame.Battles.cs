using kvo.battle;
using kvo.client;
using kvo.client.battle;
using kvo.client.net;
using kvo.client.player;
using kvo.database;
using kvo.engine.loop;
using kvo.engine.scene;
using kvo.engine.ui;

namespace kvo.app.workshop;

/// <summary>Begins a battle without the pages that lead to it, and plays it to its end.</summary>
sealed partial class PlayedGame
{
    /// <summary>
    /// Starts a quest with the player's selected deck, and returns when the fight begins. The player has to be at
    /// home.
    /// </summary>
    public GameScene Fight(int quest, bool tellsStory = false)
    {
        ServerAccessManager.Instance.StartQuest(
            quest, FormationData.ChosenNumber, rentalOwner: null,
            reply => GameScene.CallGameScene(quest, tellsStory, reply.txid, reply.sub_skill_list,
                isReplay: false, useReplayUnit: false, playPreAdv: false), null);
        return WaitForFight();
    }

    /// <summary>
    /// Waits until a fight begins, whichever way led to it. A battle that has been won or lost isn't meant.
    /// </summary>
    public GameScene WaitForFight()
    {
        GameScene? scene = null;
        Driver.WaitUntil(
            () => (scene = SceneObject.FindAnywhere<GameScene>()) is { Battle.Loop.Phase: eGamePhase.Main },
            "the fight begins");
        return scene!;
    }

    /// <summary>
    /// Puts the player's strongest units into the deck: half of them block enemies, the others shoot and heal.
    /// </summary>
    public static void TakeTheStrongest()
    {
        var factory = GameDataFactory.Instance;
        var units = UserData.Instance.GetAllPossUnitData()
            .Select(unit => (unit.InvId, View: factory.CreatePlayerData(unit, isRental: false)!))
            .OrderByDescending(static unit => unit.View.Level).ToList();
        var blockers = units.Where(static unit => unit.View.SummonType == eSummonPointType.Near);
        var others = units.Where(static unit => unit.View.SummonType != eSummonPointType.Near);
        const int Half = 5;
        BattleTeam.SelectedDeck.SetSlots(
            [.. blockers.Take(Half).Concat(others.Take(Half)).Select(static unit => unit.InvId)]);
    }

    /// <summary>
    /// Plays the battle to its end, or until the condition is true. Units are sent whenever the player can pay for
    /// them, to a chest first, and skills are fired automatically.
    /// </summary>
    /// <param name="isEnough">Asked once a frame.</param>
    public void FightOn(Func<bool>? isEnough = null)
    {
        const int ThinkFrames = 20;
        var battle = Driver.WaitFor<GameScene>().Battle!;
        var hud = Driver.WaitFor<BattleHud>();
        battle.Loop.IsAutoSkill = true;
        for (int frame = 0; battle.Loop.Phase == eGamePhase.Main && isEnough?.Invoke() != true; frame++)
        {
            if (frame % ThinkFrames == 0) SendUnit(battle, hud);
            Driver.Frames(1);
        }
    }

    public void FightOn(float seconds)
    {
        float end = Clock.UnscaledNow + seconds;
        FightOn(() => Clock.UnscaledNow >= end);
    }

    /// <summary>Wins all waves, whoever is on the field.</summary>
    public void WinFight()
    {
        var loop = Driver.WaitFor<GameScene>().Battle!.Loop;
        Driver.WaitUntil(() =>
        {
            if (loop is { Phase: eGamePhase.Main, IsHeld: false })
                loop.AddMainPhaseEvent(new(eSimultaneousPattern.Single, static data =>
                {
                    data.SuddenlyWinFlag = true;
                    return [];
                }));
            return loop.Phase == eGamePhase.Victory;
        }, "the fight is won");
    }

    /// <summary>Waits until the results of a battle lead on. Before that, they may tell of a new rank.</summary>
    public void WaitForResults() => Driver.WaitUntil(() =>
    {
        if (Driver.CanTouch("OK")) Driver.Tap("OK");
        return SceneObject.FindAnywhere<WindowPageResultSummary>()?.Object.Find<Button>("Next")
            is { Interactable: true };
    }, "the results lead on");

    static void SendUnit(GameSystem battle, BattleHud hud)
    {
        foreach (var unit in hud.Object.GetAllBelow<PlayerIcon>().Select(static icon => icon.StandbyData))
        {
            if (!unit.IsReady()) continue;
            if (battle.SummonPointManager.Points.Where(point => point.CanSummon(unit.Data))
                .MinBy(HasNoChest) is not { } point)
                continue;

            battle.Commands.CallSummonAction(unit.Index, point, default, unit.Data.IsAddBattleMember);
            return;
        }

        static bool HasNoChest(SummonPoint point) =>
            point.IsAcquired || point.TreasureRarity == eTreasureBoxRarity.None;
    }
}
