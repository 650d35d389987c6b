namespace kvo.client.units;

/// <summary>The skill that a unit takes along: a button where it knows another one, else only its name.</summary>
public sealed class ExSkillChangeButton : Component
{
    [Template] TextLabel skillNameText = null!;
    [Template] Button changeButton = null!;
    [Template] TextLabel changeButtonSkillNameText = null!;

    public Action? OnChange { get; set; }

    public void Setup(string skillName, bool canChange)
    {
        changeButton.Object.IsActive = canChange;
        skillNameText.Object.Parent!.IsActive = !canChange;
        skillNameText.Text = changeButtonSkillNameText.Text = skillName;
    }

    public void OnExSkillButton() => OnChange?.Invoke();
}
