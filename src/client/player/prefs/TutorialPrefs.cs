namespace kvo.client.player;

/// <summary>Remembers which explanations the player has read.</summary>
public sealed class TutorialPrefs : Prefs
{
    public override string Category => Category_Tutorial;

    public bool IsBrowsing(string key) => GetAsBool(key, false);
    public Prefs UpdateBrowsing(string key, bool isBrowsing) => Update(key, isBrowsing);
}
