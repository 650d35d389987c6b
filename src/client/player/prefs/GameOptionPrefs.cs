namespace kvo.client.player;

/// <summary>Reserved: the options stay on the device.</summary>
public sealed class GameOptionPrefs : Prefs
{
    public override string Category => Category_GameOption;
}
