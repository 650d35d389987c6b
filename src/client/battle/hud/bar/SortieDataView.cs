namespace kvo.client.battle;

/// <summary>The points that the player can spend, and how many more units can be sent.</summary>
public sealed class SortieDataView : Component
{
    [Template] TextLabel m_SortieCostText = null!;
    [Template] TextLabel m_SortieRemainText = null!;
    [Template] TextLabel m_SortieMaxText = null!;

    /// <summary>How many units could be sent when the battle began.</summary>
    int? m_sortieMax;

    // Hot: every frame.
    public void ActUpdate(GameSystem battle)
    {
        m_SortieMaxText.Text = NumberTexts.Of(m_sortieMax ??= battle.SortieCount);
        m_SortieCostText.Text = NumberTexts.Of(battle.SortieCostManager.Point);
        m_SortieRemainText.Text = NumberTexts.Of(battle.SortieCount);
    }
}
