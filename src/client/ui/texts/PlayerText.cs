namespace kvo.client.ui;

/// <summary>What a player has written in the profile.</summary>
public sealed class PlayerText(string name, string bio)
{
    public string Name { get; set; } = name;
    public string Bio { get; set; } = bio;
}
