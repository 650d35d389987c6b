namespace kvo.client.units;

/// <summary>Asks which of its skills a unit takes into battle.</summary>
public sealed partial class ExSkillChangeDialog : WindowCreatePage
{
    [Template] ExSkillChangeView skillChangeView = null!;
    [Template] ToastFastObject fastToast = null!;

    /// <summary>Called with the index of the chosen skill.</summary>
    public Action<int>? OnChange { get; set; }

    public void Setup(int invId, PlayerData player)
    {
        fastToast.Init();
        skillChangeView.OnChange = OnChangeButton;
        skillChangeView.OnLock = fastToast.PlayToast;
        skillChangeView.Setup(invId, player, updateSkillIndex: true);
    }

    public void OnClose() => Close();

    void OnChangeButton(int skillIndex)
    {
        Close();
        OnChange?.Invoke(skillIndex);
    }
}
