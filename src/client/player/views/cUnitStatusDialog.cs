namespace kvo.client.player;

/// <summary>Shows a unit in short, together with what its people and its class bring.</summary>
public sealed class cUnitStatusDialog : Component
{
    [Template] cUnitStatusView m_unitStatusView = null!;
    [Template] string m_tribeTextPrefix = "";
    [Template] TextLabel? m_tribeAbilityName = null;
    [Template] TextLabel? m_tribeText = null;
    [Template] TextLabel? m_classText = null;

    /// <param name="unitIndex">The instance id of one of the player's units; -1 hides the view.</param>
    public void Setup(int unitIndex) => Setup(this.TakeUnit(unitIndex));

    public void Setup(PlayerData? selectUnitData)
    {
        if (selectUnitData == null) return;

        m_unitStatusView.Setup(selectUnitData);
        m_tribeAbilityName.Write(m_tribeTextPrefix + selectUnitData.TribeAbilityName);
        m_tribeText.Write(selectUnitData.TribeAbilityDesc);
        m_classText.Write(selectUnitData.JobText);
    }
}
