namespace ServerData;

/// <summary>
/// An old request that changed the player's self-introduction. <see cref="kvo.api.KvoUpdateSocialUserTextRequest"/>
/// does that now.
/// </summary>
public class SetSelfIntroductionRequest : RequestDataBase
{
    public string? selfIntroduction;
}
