namespace kvo.client.player;

/// <summary>Who the player is, and what the server keeps of his choices.</summary>
public sealed partial class UserData
{
    /// <summary>None until the first reply that tells it: before that nobody is logged in.</summary>
    public UserMetaData? MetaData { get; private set; }

    public HomePrefs HomePrefs { get; } = new();
    public GameOptionPrefs GameOptionPrefs { get; } = new();
    public TutorialPrefs TutorialPrefs { get; } = new();
    public BeginnerPanelMissionPrefs BeginnerPanelMissionPrefs { get; } = new();

    public void SetMetaData(UserMetaData data)
    {
        MetaData ??= new UserMetaData(data.Code) { NameChanged = () => Notify(Param.PlayerName) };
        MetaData.Update(data);
    }

    public void UpdatePrefs(IEnumerable<Prefs> list)
    {
        foreach (var received in list)
        {
            Prefs? held = received.Category switch
            {
                Prefs.Category_HomeFavorite => HomePrefs,
                Prefs.Category_GameOption => GameOptionPrefs,
                Prefs.Category_Tutorial => TutorialPrefs,
                Prefs.Category_BeginnerPanelMissionComplete => BeginnerPanelMissionPrefs,
                _ => null,
            };
            held?.Update(received).Commit();
        }
    }
}
