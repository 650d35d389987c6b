namespace kvo.client.player;

/// <summary>Remembers which panels of missions were shown as complete.</summary>
public sealed class BeginnerPanelMissionPrefs : Prefs
{
    public override string Category => Category_BeginnerPanelMissionComplete;

    public bool IsDisplayed(string key) => GetAsBool(key, false);
    public Prefs UpdateDisplayed(string key, bool isDisplayed) => Update(key, isDisplayed);
}
