using System.Collections;

namespace kvo.client.flow;

/// <summary>
/// The player's progress in the tutorial, and the explanations that follow later. The server counts the steps; the
/// next one is derived from them here.
/// <para><c>.Steps.cs</c> leads from scene to scene and points at buttons.</para>
/// </summary>
public sealed partial class TutorialManager : Singleton<TutorialManager>
{
    const string BossChallenge = "boss_challenge_unlock";

    /// <summary>For each step that the server counts as done, the one that follows.</summary>
    static readonly Dictionary<int, eTutorialStep> NextSteps = new()
    {
        [0] = eTutorialStep.Battle_Quest1,
        [100] = eTutorialStep.Battle_Quest2,
        [200] = eTutorialStep.Battle_Quest2_Deck,
        [250] = eTutorialStep.Battle_Quest3,
        [300] = eTutorialStep.Battle_Quest3_Deck,
        [350] = eTutorialStep.Trans_Quest4,
        [500] = eTutorialStep.Trans_Gacha,
        [600] = eTutorialStep.Trans_Deck,
        [700] = eTutorialStep.Trans_Quest5,
        [900] = eTutorialStep.Trans_Last_Home,
    };

    /// <summary>Explanations of features, in the order in which they are offered.</summary>
    static readonly (string Key, ExtraDefine.Int UnlockQuest, ExtraDefine.String HelpId)[] Guides =
    [
        ("class_change_unlock", ExtraDefine.Int.Game_AfterTutorial_ClassChange_UnlockQuest,
            ExtraDefine.String.Game_AfterTutorial_ClassChange_HelpId),
        (BossChallenge, ExtraDefine.Int.Game_AfterTutorial_BossChallenge_UnlockQuest,
            ExtraDefine.String.Game_AfterTutorial_BossChallenge_HelpId),
        ("sp_challenge_unlock", ExtraDefine.Int.Game_AfterTutorial_SpChallenge_UnlockQuest,
            ExtraDefine.String.Game_AfterTutorial_SpChallenge_HelpId),
        ("sub_story_unlock", ExtraDefine.Int.Game_AfterTutorial_SubStory_UnlockQuest,
            ExtraDefine.String.Game_AfterTutorial_SubStory_HelpId),
    ];

    public bool IsEndTutorial => Progress == (int)eTutorialStep.End;
    public eTutorialStep CurrentTutorialStep => Convert(Progress);
    public string TUTORIAL_LAST_HELP_ID => ExtraDefine.GetDefineData(ExtraDefine.String.Game_Tutorial_LastHelpId);

    static int Progress => UserData.Instance.MetaData?.TutorialProgress ?? (int)eTutorialStep.End;

    public eTutorialStep Convert(int progress) => NextSteps.GetValueOrDefault(progress, eTutorialStep.End);

    /// <summary>The banners that can be drawn from. During the tutorial that is only its own one.</summary>
    public IEnumerable<cGachaEnclosureDataGroup> FindTutorialGachaDataGroup(
        IEnumerable<cGachaEnclosureDataGroup> groups)
    {
        string first = ExtraDefine.GetDefineData(ExtraDefine.String.Game_Tutorial_GachaGroup);
        return IsEndTutorial ? groups : groups.Where(group => group.EnclosureId == first);
    }

    /// <summary>
    /// Points at a button on the way to one of the two quests that the player has to find without help.
    /// </summary>
    public void PointOnWayToQuest(Button? button, eMessage toQuest4, eMessage toQuest5)
    {
        if (CurrentTutorialStep == eTutorialStep.Trans_Quest4) SetupTutorial(button, toQuest4);
        if (CurrentTutorialStep == eTutorialStep.Trans_Quest5) SetupTutorial(button, toQuest5);
    }

    /// <summary>Whether a tab is disabled because the tutorial leads to another one.</summary>
    public bool TutorialFooterBlock(eHomeStateData key) => CurrentTutorialStep switch
    {
        <= eTutorialStep.Battle_Quest4 or eTutorialStep.Trans_Quest5 => key != eHomeStateData.Quest,
        eTutorialStep.Trans_Gacha => key != eHomeStateData.Gacha,
        eTutorialStep.Trans_Deck => key != eHomeStateData.Deck,
        eTutorialStep.Trans_Last_Home => key != eHomeStateData.Home,
        _ => false,
    };

    // Explanations are shown once each, when the quest has been won that opens their feature.

    public bool IsTutorialBrowsing(string key) => UserData.Instance.TutorialPrefs.IsBrowsing(key);

    public Routine? UpdateAfterTutorialBrowsing(string key, Action? complete)
    {
        var prefs = UserData.Instance.TutorialPrefs;
        prefs.UpdateBrowsing(key, true);
        return ServerAccessManager.Instance.UpdatePrefs(prefs, _ => complete?.Invoke(), null);
    }

    /// <summary>Whether an explanation is due: its quest has been won, and the player hasn't read it.</summary>
    public bool QuestUnlockBrowsingTutorial(string key, int questId) => !IsTutorialBrowsing(key) && IsClear(questId);

    /// <summary>Whether a feature is open: its quest has been won, and the explanation was read.</summary>
    public bool QuestUnlockTutorial(string key, int questId) => IsTutorialBrowsing(key) && IsClear(questId);

    /// <summary>Offers the explanation of borrowed units when it is due.</summary>
    public bool AfterTutorialUnlockRental(Action<string, string>? callback)
    {
        const string key = "rental_unlock";
        int unlockQuest = ExtraDefine.GetDefineData(ExtraDefine.Int.Game_AfterTutorial_Rental_UnlockQuest);
        if (!IsEndTutorial || !QuestUnlockBrowsingTutorial(key, unlockQuest)) return false;

        callback?.Invoke(key, ExtraDefine.GetDefineData(ExtraDefine.String.Game_AfterTutorial_Rental_HelpId));
        return true;
    }

    /// <summary>Offers the first explanation that is due, by its key and its help text. False when none is.</summary>
    public bool AfterTutorialUnlockQuest(Action<string, string>? callback)
    {
        if (!IsEndTutorial) return false;

        foreach (var (key, unlockQuest, helpId) in Guides)
        {
            if (!QuestUnlockBrowsingTutorial(key, ExtraDefine.GetDefineData(unlockQuest))) continue;

            callback?.Invoke(key, ExtraDefine.GetDefineData(helpId));
            if (key == BossChallenge) Global.IsItOpportunityToRequestReview();
            return true;
        }
        return false;
    }

    /// <summary>Shows all explanations that are due, one after the other.</summary>
    /// <param name="explained">Called after each of them.</param>
    public IEnumerator ExplainUnlockedQuests(Action? explained = null)
    {
        IEnumerator? explanation = null;
        while (AfterTutorialUnlockQuest((key, helpId) => explanation = Wait.ForEnd(
            end => UpdateAfterTutorialBrowsing(key, () => WindowPageHelp.OpenUnasked(helpId, end)))))
        {
            yield return explanation;
            explained?.Invoke();
        }
    }

    static bool IsClear(int questId) => QuestDataBase.Instance.GetRecord(questId) is { wins: > 0 };
}
