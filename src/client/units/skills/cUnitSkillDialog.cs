namespace kvo.client.units;

/// <summary>
/// The skill that a unit takes into battle, its own abilities, and those that the player has given it.
/// </summary>
public sealed class cUnitSkillDialog : Component
{
    [Template] cUnitSkillView m_exSkillTextBox = null!;

    /// <summary>The arrow beside the skill, which leads to the unit's other skills.</summary>
    [Template] SceneObject m_exSkillSign = null!;
    [Template] TextBox m_ownAbility = null!;

    /// <summary>For units with two abilities of their own, which stand closer together.</summary>
    [Template] TextLabel m_ownAbilities = null!;

    /// <summary>The format of an ability's name in that text.</summary>
    [Template] string m_ownAbilityTag = "{0}";
    [Template] SceneObject m_parent = null!;

    /// <summary>Copied for each place for an ability.</summary>
    [Template] cUnitSubSkillView m_subSkillView = null!;

    cUnitSubSkillView[] m_subSkillViews = [];
    Action<int, cAttachAbilityData?> m_onDecideAction = null!;
    Action m_onExSkill = null!;
    int m_unitId;

    /// <param name="onAbility">Called with the place that was touched, and the ability in it.</param>
    public void Setup(Action<int, cAttachAbilityData?> onAbility, Action onExSkill)
    {
        (m_onDecideAction, m_onExSkill) = (onAbility, onExSkill);
        int slots = ExtraDefine.GetDefineData(ExtraDefine.Int.Game_PlayerProp_AttachAbilitySlots);
        m_subSkillViews =
            [.. Enumerable.Range(0, slots).Select(_ => m_subSkillView.Object.Copy(m_parent).Get<cUnitSubSkillView>()!)];
        m_subSkillView.Object.IsActive = false;
    }

    public void SetupSkill(PlayerData playerData)
    {
        m_exSkillTextBox.Setup(playerData);
        ShowOwnAbilities(playerData);
        bool isSame = m_unitId == playerData.Id;
        m_unitId = playerData.Id;
        int usable = Math.Max(playerData.InitialSubSkillSlotCount, playerData.Rank);
        for (int i = 0; i < m_subSkillViews.Length; i++)
            m_subSkillViews[i].Setup(i, i < usable,
                AbilityDataBase.Instance.GetAttachAbilityData(playerData.SubSkillSlots.ElementAtOrDefault(i)),
                isSame, m_onDecideAction);
    }

    /// <summary>Shows or hides the signs that something can be changed here.</summary>
    public void ShowSigns(bool isShown)
    {
        m_exSkillSign.IsActive = isShown;
        foreach (var view in m_subSkillViews) view.ShowSign(isShown);
    }

    public void OnExSkillButton() => m_onExSkill();

    void ShowOwnAbilities(PlayerData unit)
    {
        Ability[] abilities = [.. unit.GetOwnAbilityList()];
        m_ownAbility.Object.IsActive = abilities.Length == 1;
        m_ownAbilities.Object.IsActive = abilities.Length != 1;
        if (abilities is [var only]) m_ownAbility.Setup(only.GetName(), only.GetText(unit));
        else
            m_ownAbilities.Text = string.Join('\n', abilities.Select(ability =>
                string.Format(m_ownAbilityTag, ability.GetName())
                + "\n" + ability.GetText(unit)));
    }
}
