namespace kvo.client.player;

/// <summary>A support unit in a list, with its ability, so that the player can compare them.</summary>
public sealed class BomListIconBase : cIconBase
{
    [Template] TextLabel? m_bomNameText = null;
    [Template] TextLabel? m_abilityNameText = null;
    [Template] TextLabel? m_abilityText = null;
    [Template] TextLabel? m_abilityLevelText = null;

    /// <summary>The content of the entry, and another one for the entry that removes the present choice.</summary>
    [Template] SceneObject m_filled = null!;
    [Template] SceneObject m_remove = null!;

    protected override void DoSetup()
    {
        m_remove.IsActive = Data!.IconType == eIconType.Remove;
        m_filled.IsActive = !m_remove.IsActive;
        Show(m_bomNameText, Data.IconName);
        var bom = Data is cIconKeysDataUnit unit ? GameDataFactory.Instance.CreatePossBomFromInvId(unit.Id) : null;
        var ability = bom?.GetAbility();
        Show(m_abilityNameText, ability == null
            ? "" : cMessageExpand.GetText(eMessage.COMMON_BRACKETS, ability.GetName()));
        Show(m_abilityText, ability?.GetText(bom) ?? "");
        Show(m_abilityLevelText, ability == null ? "" : cMessageExpand.GetText(
            eMessage.COMMON_SLASH_NUMBER, bom!.AbilityLevel, bom.MaxAbilityLevel));
    }

    static void Show(TextLabel? label, string text)
    {
        label?.Text = text;
        cObjUtl.SetActiveExpand(label, text != "");
    }
}
