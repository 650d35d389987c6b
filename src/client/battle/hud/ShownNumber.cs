namespace kvo.client.battle;

/// <summary>
/// For a label that is given a number in every frame: it only makes a new text when the number has changed.
/// </summary>
sealed class ShownNumber(string before)
{
    int? m_shown;

    public void Show(TextLabel label, int number)
    {
        if (m_shown == number) return;

        m_shown = number;
        label.Text = $"{before}{number}";
    }
}
