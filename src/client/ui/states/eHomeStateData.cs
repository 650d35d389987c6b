namespace kvo.client.ui;

/// <summary>The tabs of the home scene.</summary>
public enum eHomeStateData
{
    None = 0,
    Home = 1,
    Unit = 2,
    Story = 3,
    Quest = 4,
    Gacha = 5,
    Shop = 6,
    Menu = 7,
    Mission = 11,
    Deck = 12,
}
