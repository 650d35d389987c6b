namespace kvo.client.player;

/// <summary>A short view of a unit, with the bonuses of its race and class.</summary>
public sealed class cUnitStatusDialog : Component
{
    [Template] cUnitStatusView m_unitStatusView = null!;
    [Template] string m_tribeTextPrefix = "";
    [Template] TextLabel? m_tribeAbilityName = null;
    [Template] TextLabel? m_tribeText = null;
    [Template] TextLabel? m_classText = null;

    /// <param name="unitIndex">The number of the player's unit; -1 hides the view.</param>
    public void Setup(int unitIndex) => Setup(this.TakeUnit(unitIndex));

    public void Setup(PlayerData? selectUnitData)
    {
        if (selectUnitData == null) return;

        m_unitStatusView.Setup(selectUnitData);
        m_tribeAbilityName?.Text = m_tribeTextPrefix + selectUnitData.TribeAbilityName;
        m_tribeText?.Text = selectUnitData.TribeAbilityDesc;
        m_classText?.Text = selectUnitData.JobText;
    }
}
