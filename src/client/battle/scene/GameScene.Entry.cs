using ServerData;

namespace kvo.client.battle;

/// <summary>The ways into a battle.</summary>
public sealed partial class GameScene
{
    /// <summary>What the scene needs to know when it begins.</summary>
    sealed class BootGameData
    {
        public int questId;
        public bool playScenario;
        public string txid = "";
        public List<int> prizeSubSkillIds = [];
        public bool isReplay;
        public bool useReplayUnit;

        /// <summary>How many bosses had to be beaten in the recorded battle; -1 for the quest's own number.</summary>
        public int replayDefeatMax = -1;
    }

    /// <summary>The last battle that was begun, so that it can be started again.</summary>
    public sealed class PlayBattleData
    {
        public int QuestId { get; internal set; }
        public bool PlayScenario { get; internal set; }
        public string Txid { get; internal set; } = "";
        public IReadOnlyList<PlayerSubSkill> SubSkillList { get; internal set; } = [];
        public bool IsReplay { get; internal set; }
        public bool UseReplayUnit { get; internal set; }

        /// <summary>
        /// The quest that this one has opened since the player was at home last; 0 for none. The way home leads there,
        /// also after further battles.
        /// </summary>
        public int OpenedQuest { get; internal set; }
    }

    /// <summary>The tutorial's last battle. It counts as part of the tutorial until the player has won it.</summary>
    const int LastTutorialQuest = 10005;

    BootGameData m_boot = new();

    /// <summary>
    /// Whether a rare ability can be won. A recorded battle doesn't name it, but every run of such a quest has one.
    /// </summary>
    internal bool HasPrize => IsReplay
        ? Quest.GetSubSkillPrizeTable(useNextTable: false) != null : m_boot.prizeSubSkillIds.Count > 0;

    bool IsTutorialBattle =>
        !TutorialManager.Instance.IsEndTutorial || Quest is { Id: LastTutorialQuest, IsClear: false };

    public static PlayBattleData GetPlayBattleData { get; } = new();

    /// <summary>
    /// Asks the server to start a quest, and begins its battle with the chosen deck, the borrowed unit and the chosen
    /// training menus.
    /// </summary>
    /// <param name="isAgain">Whether the player comes from another battle. The story before it is known then.</param>
    /// <param name="leave">Called just before the scene changes, with the action that begins the battle.</param>
    public static void StartQuest(int questId, bool playStory, bool isAgain = false, Action<Action>? leave = null) =>
        ServerAccessManager.Instance.StartQuest(
            questId, FormationData.ChosenNumber, UserData.Instance.FriendState.SelectedFriend?.UserCode, reply =>
            {
                if (leave == null) Begin();
                else leave(Begin);

                void Begin() => CallGameScene(questId, playStory, reply.txid, reply.sub_skill_list, isReplay: false,
                    useReplayUnit: false, playPreAdv: !isAgain, isAgain ? GetPlayBattleData.OpenedQuest : 0);
            }, onError: null, UserData.Instance.TrainingMenuRecord.Load(questId));

    /// <summary>Begins a battle that the server has opened. The story before it is told first.</summary>
    /// <param name="txid">The server's name for this run. Without it nothing is reported to the server.</param>
    /// <param name="playStory">Whether the quest tells its stories.</param>
    /// <param name="subSkills">Rare abilities that can be won.</param>
    /// <param name="playPreAdv">Whether the story before the battle is told too.</param>
    /// <param name="openedQuest">See <see cref="PlayBattleData.OpenedQuest"/>; 0 for players who come from
    /// home.</param>
    public static void CallGameScene(
        int questId, bool playStory, string txid, IEnumerable<PlayerSubSkill>? subSkills, bool isReplay,
            bool useReplayUnit, bool playPreAdv, int openedQuest = 0)
    {
        var last = GetPlayBattleData;
        (last.QuestId, last.PlayScenario, last.Txid) = (questId, playStory, txid);
        (last.SubSkillList, last.IsReplay, last.UseReplayUnit) = ([.. subSkills ?? []], isReplay, useReplayUnit);
        last.OpenedQuest = openedQuest;
        var quest = QuestDataBase.Instance.GetDataFromId(questId);
        TemporaryData.Instance.SetQuest(quest);
        if (!isReplay) SetOut();

        var boot = new BootGameData
        {
            questId = questId,
            playScenario = playStory,
            txid = txid,
            prizeSubSkillIds = [.. last.SubSkillList.Select(static prize => prize.subSkillId)],
            isReplay = isReplay,
            useReplayUnit = useReplayUnit,
        };
        if (playStory && playPreAdv
            && StoryDataBase.Instance.GetScenarios(quest.BtlBeforeStory) is { Count: > 0 } stories)
            StandAdvScene.CallGameAdv(stories, () => Enter(boot), isBgmRestart: false);
        else Enter(boot);
    }

    /// <summary>Begins the same battle again, with the run that the server knows already.</summary>
    public static void Retry()
    {
        var last = GetPlayBattleData;
        if (last.QuestId <= 0) return;

        CallGameScene(last.QuestId, last.PlayScenario, last.Txid, last.SubSkillList, last.IsReplay, last.UseReplayUnit,
            playPreAdv: false, last.OpenedQuest);
    }

    /// <summary>A unit of the team speaks before the battle appears.</summary>
    static void SetOut()
    {
        SoundManager.Instance.PlaySe((int)ExtraDefine.Se.SeSally);
        DeckDataUtil.PlayVoiceAtRandom(BattleTeam.SelectedDeck, eVoiceType.Sortie, null);
    }

    static void Enter(BootGameData boot)
    {
        cSaveUtl.Save(boot.questId, cSaveUtl.SaveKind.SelectQuest);
        SceneChanger.Instance.MoveScene(SceneType.Game, JsonMapper.Write(boot));
    }

    void Boot(BootGameData boot)
    {
        m_boot = boot;
        IsReplay = boot.isReplay;
        m_record = TakeRecord();
        Quest = QuestDataBase.Instance.GetBattleDataFromId(boot.questId, m_record.TrainingMenus);
        Tutorial = new GameTutorialManager(Quest, IsReplay, m_hud.CancelSelectPlayer);
        // The record names the units that fought, so units that the tutorial keeps out have to be left out there too.
        if (Tutorial.BringsSupportUnit) m_record = m_record with { Team = m_record.Team with { Bom = null } };
        if (!IsReplay) m_record = m_record with { IsTutorial = Tutorial.IsSetStep };
        if (boot.replayDefeatMax != -1) Quest.EndlessMaxKillCount = boot.replayDefeatMax;
    }
}
