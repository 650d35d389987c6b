namespace kvo.client.quest;

/// <summary>
/// An ability that a dungeon brings: the one that can be won only once, or else the one that it advertises.
/// </summary>
public sealed class cQuestDetailDungeon : Component
{
    [Template] TextLabel m_uniqueSubSkillNameText = null!;
    [Template] TextLabel m_featuredSubSkillNameText = null!;

    [Template] ImageView? m_picture = null;

    /// <summary>Shown when the player has won the ability here.</summary>
    [Template] SceneObject m_subSkillGetIcon = null!;
    QuestData m_questData = null!;

    public void Setup(QuestData quest, bool isActive)
    {
        m_questData = quest;
        var table = isActive ? quest.GetSubSkillPrizeTable(useNextTable: true) : null;
        Object.IsActive = table != null;
        if (table == null) return;

        int? unique = table.FindUniqueSubSkillPrize()?.subSkillId;
        int? featured = unique == null ? table.FindFeaturedSubSkillPrize()?.subSkillId : null;
        Show(m_uniqueSubSkillNameText, unique);
        Show(m_featuredSubSkillNameText, featured);
        if (m_picture != null && (unique ?? featured) is { } shown)
            cImageUtl.LoadStockOfImageSprite(m_picture, $"ImgData/Ability/Ability_{shown}.png");
        m_subSkillGetIcon.IsActive = (unique ?? featured) is { } id && quest.GetAcquiredSubSkillCount(id) > 0;
    }

    public void OnDecideSubSkillDetailButton() => cQuestDetailSubSkillPrizeDialog.Open(m_questData);

    static void Show(TextLabel label, int? subSkillId)
    {
        label.Object.IsActive = subSkillId != null;
        label.Text = subSkillId is { } id ? AbilityDataBase.Instance.GetAttachAbilityData(id)?.name ?? "" : "";
    }
}
