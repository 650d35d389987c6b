namespace kvo.client.player;

/// <summary>
/// Reserved for options that shall follow the player. At present all options are kept on this machine.
/// </summary>
public sealed class GameOptionPrefs : Prefs
{
    public override string Category => Category_GameOption;
}
