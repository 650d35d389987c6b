using System.Collections;

namespace kvo.client.flow;

/// <summary>The order of scenes and pages in the tutorial.</summary>
public sealed partial class TutorialManager
{
    const int FirstQuest = 10000, SecondQuest = 10001, ThirdQuest = 10002;

    /// <summary>Loads, requests and pages that lead to the next place follow each other within fewer frames.</summary>
    const int CalmFrames = 10;

    /// <summary>The units that join after the second and the third battle, and their places in the deck.</summary>
    static readonly (int Card, int Slot) AfterSecond = (6, 2), AfterThird = (57, 3);

    TutorialAttractCover? m_currentTutorialButtonCover;

    public int TUTORIAL_DECK_TARGET_UNIT_ID => ExtraDefine.GetDefineData(ExtraDefine.Int.Game_Tutorial_DeckUnitCardId);
    public int TUTORIAL_DECK_SLOT => ExtraDefine.GetDefineData(ExtraDefine.Int.Game_Tutorial_DeckSlot);

    /// <summary>
    /// Changes to the next scene of the tutorial. False when there is none, so that the caller decides where to go.
    /// </summary>
    public bool MoveNextScene()
    {
        if (IsEndTutorial) return false;

        var step = CurrentTutorialStep;
        Log.Info($"TutorialStep:{step}");
        switch (step)
        {
            case eTutorialStep.Battle_Quest1: GameScene.StartQuest(FirstQuest, playStory: true); return true;
            case eTutorialStep.Battle_Quest2: GameScene.StartQuest(SecondQuest, playStory: true); return true;
            case eTutorialStep.Battle_Quest3: GameScene.StartQuest(ThirdQuest, playStory: true); return true;
            // The player left the game between the battle and the new unit.
            case eTutorialStep.Battle_Quest2_Deck: GoOnWith(AfterSecond); return true;
            case eTutorialStep.Battle_Quest3_Deck: GoOnWith(AfterThird); return true;
            default: return false;
        }
    }

    /// <summary>
    /// After some of the first battles a unit joins the player. The callback comes at once when none does.
    /// </summary>
    public void AddUnitAfterBattle(Action goOn)
    {
        if (CurrentTutorialStep == eTutorialStep.Battle_Quest2_Deck) SlotAdd(AfterSecond.Card, AfterSecond.Slot, goOn);
        else if (CurrentTutorialStep == eTutorialStep.Battle_Quest3_Deck)
            SlotAdd(AfterThird.Card, AfterThird.Slot, goOn);
        else goOn();
    }

    /// <summary>
    /// Darkens everything but a button, and lets Suzu explain it. A touch on the button ends that. From then on nothing
    /// can be pressed until the next place is covered.
    /// </summary>
    public void SetupTutorial(Button? button, eMessage message)
    {
        if (button == null) return;

        GeneralResourceLoader.Instance.LoadAssetAsync<SceneObject>(TutorialAttractCover.TemplatePath, template =>
        {
            if (template == null || !Life.IsAlive(button)) return;

            DeleteTutorialButtonCover();
            var cover = template.Copy(SceneChanger.Instance.GetNowScene().GetUICanvas(UICanvasType.TopPopup))
                .Get<TutorialAttractCover>()!;
            m_currentTutorialButtonCover = cover;
            cover.Setup(button.Object);
            cover.SetupCharacter(message);
            button.Click.Add(() =>
            {
                if (m_currentTutorialButtonCover != cover) return;

                DeleteTutorialButtonCover();
                CanvasManager.Instance.StartRoutine(CanvasCoverManager.Instance.Cover(AwaitNextPlace()));
            });
        });
    }

    /// <summary>Removes the cover. False when there was none.</summary>
    public bool DeleteTutorialButtonCover()
    {
        if (!Life.IsAlive(m_currentTutorialButtonCover)) return false;

        m_currentTutorialButtonCover!.Leave();
        m_currentTutorialButtonCover = null;
        return true;
    }

    /// <summary>Points at the tab that comes next in the tutorial.</summary>
    public void FooterAttractCover(eHomeStateData homeCategory, eMessage message)
    {
        if (SceneChanger.Instance.GetNowScene() is HomeScene home)
            SetupTutorial(home.Footer.FindCategoryButton(homeCategory), message);
    }

    /// <summary>
    /// Waits until the next place is covered. What the player opened before that would lie below its cover for good.
    /// Not every button leads to another place, and a page may fail to load, so the wait also ends with the scene, and
    /// as soon as nothing goes on any more.
    /// </summary>
    IEnumerator AwaitNextPlace()
    {
        var scene = SceneChanger.Instance.GetNowScene();
        for (int calm = 0; calm < CalmFrames; calm++)
        {
            yield return null;
            if (Life.IsAlive(m_currentTutorialButtonCover) || SceneChanger.Instance.IsChanging
                || SceneChanger.Instance.GetNowScene() != scene)
                yield break;

            if (scene.IsChangingState || WindowPageManager.Instance.IsPlayingPage()
                || GeneralResourceLoader.Instance.IsLoading || ServerAccessManager.Instance.IsConnecting)
                calm = 0;
        }
    }

    static void GoOnWith((int Card, int Slot) unit) => SlotAdd(unit.Card, unit.Slot, static () =>
    {
        // Nothing in the home leads to the third battle.
        if (Instance.CurrentTutorialStep == eTutorialStep.Battle_Quest3)
            GameScene.StartQuest(ThirdQuest, playStory: true);
        else SceneChanger.Instance.MoveScene(SceneType.Home);
    });

    static void SlotAdd(int cardId, int slot, Action goOn)
    {
        var deck = UserData.Instance.GetFormationData().Chosen.Clone();
        int[] units = deck.GetSlots();
        units[slot] = UserData.Instance.GetPossUnitFromCardId(cardId)?.InvId ?? 0;
        deck.SetSlots(units);
        ServerAccessManager.Instance.UpdateTeam(deck, _ => goOn(), onError: null);
    }
}
