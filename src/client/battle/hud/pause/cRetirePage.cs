namespace kvo.client.battle;

/// <summary>Asks whether the player really gives up: nothing of the battle is kept.</summary>
public sealed class cRetirePage : WindowCreatePage
{
    Action m_retire = null!;

    public void Setup(Action retire) => m_retire = retire;

    public void OnCancelButton() => Close();
    public void OnRetireButton() => m_retire();
}
