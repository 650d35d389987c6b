namespace kvo.client.ui;

/// <summary>Asks for one short line: the name of a deck or of the player, or a code.</summary>
public sealed class cPopupInputDeckName : cPopupInput
{
    bool m_checkNgWord;

    protected override bool RefusesNgWords => m_checkNgWord;

    public void SetDialogType(NativeInputField.EDialogType type) => m_input.m_DialogType = type;

    public void SetNgWord(bool isOn) => m_checkNgWord = isOn;

    /// <summary>Hides the letters of a password.</summary>
    public void HideLetters() => m_input.IsHidden = true;
}
