namespace kvo.client.player;

/// <summary>The player's profile, and preferences that the server keeps.</summary>
public sealed partial class UserData
{
    /// <summary>The player's profile; null until a reply has brought it after the login.</summary>
    public UserMetaData? MetaData { get; private set; }

    public HomePrefs HomePrefs { get; } = new();
    public GameOptionPrefs GameOptionPrefs { get; } = new();
    public TutorialPrefs TutorialPrefs { get; } = new();
    public BeginnerPanelMissionPrefs BeginnerPanelMissionPrefs { get; } = new();
    public IReadOnlyList<Prefs> AllPrefs =>
        field ??= [HomePrefs, GameOptionPrefs, TutorialPrefs, BeginnerPanelMissionPrefs];

    public void SetMetaData(UserMetaData data)
    {
        MetaData ??= new UserMetaData(data.Code) { NameChanged = () => Notify(Param.PlayerName) };
        MetaData.Update(data);
    }

    public void UpdatePrefs(IEnumerable<Prefs> list)
    {
        foreach (var received in list)
            AllPrefs.FirstOrDefault(held => held.Category == received.Category)?.Update(received).Commit();
    }
}
