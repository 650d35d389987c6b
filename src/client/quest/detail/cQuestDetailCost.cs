/*
 * Shows one of two cost blocks, depending on whether the quest has a consumption item.
 */
namespace kvo.client.quest;

/// <summary>What a quest costs: stamina, or some of an item.</summary>
public sealed class cQuestDetailCost : Component
{
    [Template] SceneObject m_staminaRoot = null!;
    [Template] TextLabel m_staminaCostText = null!;
    [Template] SceneObject m_consumptionItemRoot = null!;
    [Template] ImageView m_consumptionItemImage = null!;
    [Template] TextLabel m_consumptionItemCostText = null!;
    [Template] TextLabel m_consumptionItemPossText = null!;

    public void Setup(QuestData quest)
    {
        var item = quest.ConsumptionItem;
        // Both roots are set each time, so a reused view doesn't keep the block of an earlier
        // quest.
        m_staminaRoot.IsActive = item == null;
        m_consumptionItemRoot.IsActive = item != null;
        // The amount is quest.mana either way: stamina without an item, otherwise pieces of that
        // item.
        if (item == null) cTextUtl.SetText(m_staminaCostText, quest.mana);
        else
        {
            cImageUtl.LoadStockOfImageSprite(m_consumptionItemImage, item.IconPath);
            cTextUtl.SetText(m_consumptionItemCostText, quest.mana);
            cTextUtl.SetText(m_consumptionItemPossText, item.GetPossNum());
        }
    }
}
