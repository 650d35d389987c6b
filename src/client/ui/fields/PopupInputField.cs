namespace kvo.client.ui;

/// <summary>Shows a value; a tap opens a popup to change it.</summary>
public sealed class PopupInputField : Component
{
    /// <summary>The opacity of the hint that is shown in place of a missing value.</summary>
    const float HintAlpha = 0.45f;

    [Template] TextLabel text = null!;
    [Template] int characterLimit;
    [Template] BoundEvent<string> onValueChanged = new();

    /// <summary>Whether dots are shown instead of letters, here and in the popup.</summary>
    [Template] bool m_isPassword;
    string value = "";
    eMessage inputDialogMessage;
    eMessage noValueMessage;
    eMessage? inputDialogWarningMessage;

    public int CharacterLimit { get => characterLimit; set => characterLimit = value; }

    public string Value
    {
        get => value;
        set
        {
            if (this.value != value) SetValue(value);
        }
    }

    public void Setup(eMessage dialogMessage, eMessage emptyMessage, eMessage? warningMessage = null)
    {
        inputDialogMessage = dialogMessage;
        noValueMessage = emptyMessage;
        inputDialogWarningMessage = warningMessage;
        SetValue(value);
    }

    public void BeginInput() =>
        WindowPageManager.Instance.OpenDialog<cPopupInputDeckName>("UI/DeckView/DeckView_InputDeckName.prefab", popup =>
        {
            popup.Setup(inputDialogMessage, m_isPassword ? "" : value, SetValue, characterLimit,
                inputDialogWarningMessage);
            popup.SetDialogType(NativeInputField.EDialogType.OverlayHtml);
            if (m_isPassword) popup.HideLetters();
        });

    void SetValue(string changed)
    {
        value = changed;
        text.Color = text.Color.WithAlpha(changed.Length == 0 ? HintAlpha : 1f);
        text.Text = changed.Length == 0 ? cMessageExpand.GetText(noValueMessage)
            : m_isPassword ? new string('●', changed.Length) : changed;
        onValueChanged.Invoke(changed);
    }
}
