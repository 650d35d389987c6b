/*
 * Fills the page with hidden reward icons, which the timeline methods reveal later. Setup takes
 * one of two ways: ability prizes if the reply has any, otherwise items with their marks. Both add
 * through AddIcon, so the order in m_icons is the order in which the icons play.
 */
using ServerData;

namespace kvo.client.battle;

/// <summary>Shows what the run has brought: abilities that units can carry, or everything else.</summary>
public sealed partial class WindowPageResultSummary
{
    /// <summary>A reward with at least this chance is shown as certain.</summary>
    const int PromisedPercent = 99;

    [Template] SceneObject m_rewardRoot = null!;
    [Template] SceneObject m_skillRewardRoot = null!;
    [Template] SceneObject m_rewardContent = null!;
    [Template] SceneObject m_skillRewardContent = null!;
    [Template] ResultIcon m_resultItemIcon = null!;
    [Template] ResultIcon m_resultSkillIcon = null!;
    readonly List<ResultIcon> m_icons = [];

    bool HasSkillRewards => m_data.Res.sub_skill_rewards is { Count: > 0 };

    void SetupRewards()
    {
        var quest = QuestDataBase.Instance.GetDataFromId(m_data.Res.quest_id);
        cProbabilityReward[] promised = [.. quest.GetClearRewardArrays()];
        // A clear reward is marked only while the quest's clear count is exactly 1 and IsPromised
        // agrees; drops stay unmarked.
        foreach (var (type, item) in m_data.GetRewardsWithType()) AddItemIcon(item, type switch
        {
            eRewardType.QuestFirstClear => eItemIconFaceType.FirstClear,
            eRewardType.QuestFirstComplete => eItemIconFaceType.Complete,
            eRewardType.QuestClear when quest.ClearCount == 1 && IsPromised(promised, item) =>
                eItemIconFaceType.FirstPromised,
            _ => null,
        });
        foreach (var item in m_data.GetDelegateRewards()) AddItemIcon(item, eItemIconFaceType.Skip);
    }

    void AddItemIcon(ItemData item, eItemIconFaceType? mark)
    {
        // An item without icon data is left out, so m_icons can be shorter than the list of
        // rewards, or empty.
        if (cWalletManager.Instance.CreateIconData(item) is not { } record) return;

        var icon = AddIcon(m_resultItemIcon, m_rewardContent);
        icon.SetupIcon(record);
        icon.SetupIconSelectAction(OnIconSelect);
        // Has to follow SetupIcon, because the text depends on the kind of icon set there.
        icon.SetupItemCount(item.count);
        if (mark is { } face) icon.SetupItemMark(face);
    }

    /// <summary>
    /// Call it only when HasSkillRewards is true, because the list may be null otherwise.
    /// </summary>
    void SetupSkillReward()
    {
        foreach (var prize in m_data.Res.sub_skill_rewards!)
            if (AbilityDataBase.Instance.GetAttachAbilityData(prize.subSkillId) is { } ability)
                AddIcon(m_resultSkillIcon, m_skillRewardContent).SetupAbilityContent(ability);
    }

    /// <summary>The icon stays hidden until it is revealed.</summary>
    ResultIcon AddIcon(ResultIcon origin, SceneObject content)
    {
        var icon = origin.Object.Copy(content).Get<ResultIcon>()!;
        icon.Object.IsActive = false;
        m_icons.Add(icon);
        return icon;
    }

    /// <summary>
    /// The first entry for the same item decides: a chance of 100 passes, exactly 99 doesn't, and
    /// no entry means false.
    /// </summary>
    static bool IsPromised(cProbabilityReward[] rewards, ItemData item) =>
        Array.Find(rewards, reward => reward.IsSame(item)) is { FirstProbability: > PromisedPercent };

    static void OnIconSelect(cIconKeysData icon) => icon.OpenSimpleDetailPage();
}
