using ServerData;

namespace kvo.client.quest;

/// <summary>All abilities that a dungeon can bring now, and how likely each is. The server knows.</summary>
public sealed class cQuestDetailSubSkillPrizeDialog : WindowCreatePage
{
    /// <summary>An ability, to copy from.</summary>
    [Template] AttachAbilityContent m_original = null!;
    [Template] SceneObject m_parent = null!;

    public static void Open(QuestData quest) => WindowPageManager.Instance.CreateWindowAsync<cQuestDetailSubSkillPrizeDialog>("UI/Quest/QuestDetail_SubSkillPrize.prefab", page =>
    {
        page.Setup(quest);
        page.SetCanvasOrder(CanvasOrder.UnitDetailTop);
        WindowPageManager.Instance.SetPageParent(WindowPageController.ParentType.UnitDetail, SceneChanger.Instance.GetNowScene().GetUICanvas(UICanvasType.TopUnitDetail));
        WindowPageManager.Instance.OpenPage(page, WindowPageManager.Adjunct.PanelBack, WindowPageController.ParentType.UnitDetail);
    }, ignoreIfStateChanged: true, ignoreIfExists: true);

    public void Setup(QuestData quest)
    {
        m_original.Object.IsActive = false;
        ServerAccessManager.Instance.GetSubSkillProbabilities((int)quest.Category, quest.Chapter, quest.Id, reply =>
        {
            if (IsAlive) Show(quest, reply);
        }, onError: null);
    }

    void Show(QuestData quest, GetSubSkillProbabilitiesResponseData reply)
    {
        var prizes = SubSkillPrizeTableDataBase.Instance.GetPrizeTable(reply.tableId ?? "")?.Prizes ?? [];
        foreach (var (id, probability) in reply.probabilities)
            if (prizes.FirstOrDefault(prize => prize.subSkillId == id) is { } prize && AbilityDataBase.Instance.GetAttachAbilityData(id) is { } ability)
                Add(quest, prize, ability, probability);
    }

    void Add(QuestData quest, cSubSkillPrizeData prize, cAbilityData ability, string? probability)
    {
        var row = m_original.Object.Copy(m_parent).Get<AttachAbilityContent>()!;
        row.Object.IsActive = true;
        var abilities = AbilityDataBase.Instance;
        string rarity = GameDataFactory.Instance.GearRarityTable[ability.rarity].idName;
        row.Setup(ability, abilities.GetPossessCount(ability.id), abilities.GetUseCount(ability.id), onDecideAction: null, $"ImgData/Rarity_Logo/Rarity_LogoSkill_{rarity}.png",
            prize.limitation < 1 ? -1 : prize.limitation - quest.GetAcquiredSubSkillCount(ability.id), probability);
    }
}
