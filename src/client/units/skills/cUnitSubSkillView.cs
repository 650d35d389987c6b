namespace kvo.client.units;

/// <summary>A place for an ability: filled, empty, or still locked.</summary>
public sealed class cUnitSubSkillView : Component
{
    [Template] TextBox m_textBox = null!;

    /// <summary>Shown when there is an ability in the place.</summary>
    [Template] SceneObject m_skillDrawObjs = null!;

    /// <summary>Shown when the place is empty.</summary>
    [Template] SceneObject m_skillUnDrawObjs = null!;

    /// <summary>The plus in an empty place, which invites the player to fill it.</summary>
    [Template] SceneObject m_plus = null!;
    [Template] SceneObject m_lockImage = null!;
    [Template] ImageView m_backImage = null!;
    [Template] Button m_button = null!;
    [Template] TextLabel m_lockText = null!;

    /// <summary>The animation of an ability dropping into its place.</summary>
    [Template] TimelinePlayer m_drop = null!;

    Action m_onDecide = static () => { };
    cAttachAbilityData? m_ability;

    /// <param name="isSame">Whether the same unit was shown before, so that a new ability is animated.</param>
    public void Setup(int slot, bool isOpen, cAttachAbilityData? ability, bool isSame,
        Action<int, cAttachAbilityData?> onDecide)
    {
        if (isSame && ability != null && ability != m_ability) m_drop.Play();
        m_ability = ability;
        m_onDecide = () => onDecide(slot, ability);
        m_textBox.Setup(ability?.name ?? "", ability?.text ?? "");
        if (ability != null)
            cImageUtl.LoadStockOfImageSprite(
                m_backImage, GameDataFactory.Instance.GearRarityTable[ability.rarity].GetSubSkillBackPath());
        m_skillDrawObjs.IsActive = isOpen && ability != null;
        m_skillUnDrawObjs.IsActive = isOpen && ability == null;
        m_lockImage.IsActive = !isOpen;
        m_lockText.Text = cMessageExpand.GetText(eMessage.UNLOCK_CLASS_CHANGE_COUNT_TEXT, slot + 1);
        m_button.AllowUnless(isOpen ? null : m_lockText.Text);
    }

    public void ShowSign(bool isShown) => m_plus.IsActive = isShown;
    public void OnDecideButton() => m_onDecide();
}
