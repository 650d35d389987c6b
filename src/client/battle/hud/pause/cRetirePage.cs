namespace kvo.client.battle;

/// <summary>Asks whether the player really wants to give up, because nothing of the battle is kept then.</summary>
public sealed class cRetirePage : WindowCreatePage
{
    Action m_retire = null!;

    public void Setup(Action retire) => m_retire = retire;

    public void OnCancelButton() => Close();
    public void OnRetireButton() => m_retire();
}
