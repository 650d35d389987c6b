namespace kvo.client.player;

/// <summary>Keeps a place for the options, which stay on the device so far.</summary>
public sealed class GameOptionPrefs : Prefs
{
    public override string Category => Category_GameOption;
}
