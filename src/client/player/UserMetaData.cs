namespace kvo.client.player;

/// <summary>The profile of this player or of another one.</summary>
public sealed class UserMetaData(string code)
{
    /// <summary>The number of the tutorial's last step.</summary>
    public const int TutorialFinished = 9999;

    public string Code => code;
    public string Nickname { get; set; } = "";
    public PlayerText PlayerText { get; set; } = new("", "");
    public int TutorialProgress { get; set; }
    public DateTime? LastLoginTime { get; set; }
    internal Action? NameChanged { get; init; }

    /// <summary>
    /// Applies a newer profile. Empty texts don't replace anything, and the tutorial's progress never goes back.
    /// </summary>
    public void Update(UserMetaData data)
    {
        if (!string.IsNullOrEmpty(data.Nickname) && data.Nickname != Nickname)
        {
            Nickname = data.Nickname;
            NameChanged?.Invoke();
        }
        if (!string.IsNullOrEmpty(data.PlayerText.Name)) PlayerText.Name = data.PlayerText.Name;
        if (!string.IsNullOrEmpty(data.PlayerText.Bio)) PlayerText.Bio = data.PlayerText.Bio;
        TutorialProgress = Math.Max(TutorialProgress, data.TutorialProgress);
    }
}
