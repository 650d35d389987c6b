/*
 * Joins three sources into one list: the server's reply gives ability ids and chances, the prize
 * table named in that reply gives the limits, and the ability data gives what a row shows. Open
 * hands the new dialog to Setup, which sends the request. Rows are made only once the reply
 * reaches Show.
 */
using ServerData;

namespace kvo.client.quest;

/// <summary>All abilities that a dungeon can bring now, each with its chance. The server is asked for them.</summary>
public sealed class cQuestDetailSubSkillPrizeDialog : WindowCreatePage
{
    const string TemplatePath = "UI/Quest/QuestDetail_SubSkillPrize.prefab";

    /// <summary>Copied for each ability.</summary>
    [Template] AttachAbilityContent m_original = null!;
    [Template] SceneObject m_parent = null!;

    public static void Open(QuestData quest) =>
        WindowPageManager.Instance.OpenDialog<cQuestDetailSubSkillPrizeDialog>(TemplatePath, page => page.Setup(quest),
            onlyOnce: true, WindowPageController.ParentType.UnitDetail, CanvasOrder.UnitDetailTop);

    public void Setup(QuestData quest)
    {
        // Hidden at once, so that no unfilled row shows while the reply is awaited; Add turns each
        // copy on.
        m_original.Object.IsActive = false;
        ServerAccessManager.Instance.GetSubSkillProbabilities((int)quest.Category, quest.Chapter, quest.Id, reply =>
        {
            // The reply comes later, and the dialog may be gone by then.
            if (IsAlive) Show(quest, reply);
        }, onError: null);
    }

    void Show(QuestData quest, GetSubSkillProbabilitiesResponseData reply)
    {
        var prizes = SubSkillPrizeTableDataBase.Instance.GetPrizeTable(reply.tableId ?? "")?.Prizes ?? [];
        foreach (var (id, probability) in reply.probabilities)
        {
            var prize = prizes.FirstOrDefault(prize => prize.subSkillId == id);
            var ability = AbilityDataBase.Instance.GetAttachAbilityData(id);
            // An id without a prize entry or without ability data gets no row. With a limit of 3
            // and 1 already won, the row gets 2; with a limit of 0 it gets -1.
            if (prize != null && ability != null) Add(ability, CountLeft(quest, prize), probability);
        }
    }

    void Add(cAbilityData ability, int left, string? probability)
    {
        var row = m_original.Object.Copy(m_parent).Get<AttachAbilityContent>()!;
        row.Object.IsActive = true;
        string rarity = GameDataFactory.Instance.GearRarityTable[ability.rarity].idName;
        row.Setup(ability, AbilityDataBase.Instance.GetPossessCount(ability.id),
            AbilityDataBase.Instance.GetUseCount(ability.id), onDecideAction: null,
            $"ImgData/Rarity_Logo/Rarity_LogoSkill_{rarity}.png", left, probability);
    }

    /// <summary>How many times an ability can still be won; negative for no limit.</summary>
    static int CountLeft(QuestData quest, cSubSkillPrizeData prize) =>
        prize.limitation < 1 ? -1 : prize.limitation - quest.GetAcquiredSubSkillCount(prize.subSkillId);
}
