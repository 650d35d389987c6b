namespace kvo.client.units;

/// <summary>
/// The skill that a unit takes into battle. It is a button if the unit knows another one, and otherwise only a name.
/// </summary>
public sealed class ExSkillChangeButton : Component
{
    [Template] TextLabel skillNameText = null!;
    [Template] Button changeButton = null!;
    [Template] TextLabel changeButtonSkillNameText = null!;

    public Action? OnChange { get; set; }

    /// <param name="isSwitch">
    /// Whether the unit knows two skills only, so that a second click would undo the first. With more of them, players
    /// may go through them quickly.
    /// </param>
    public void Setup(string skillName, bool canChange, bool isSwitch = false)
    {
        changeButton.TakesDoubleAsOne = isSwitch;
        changeButton.Object.IsActive = canChange;
        skillNameText.Object.Parent!.IsActive = !canChange;
        skillNameText.Text = changeButtonSkillNameText.Text = skillName;
    }

    public void OnExSkillButton() => OnChange?.Invoke();
}
