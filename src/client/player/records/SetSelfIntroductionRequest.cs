namespace ServerData;

/// <summary>
/// Changed what a player tells about himself, which <see cref="kvo.api.KvoUpdateSocialUserTextRequest"/> does today.
/// </summary>
public class SetSelfIntroductionRequest : RequestDataBase
{
    public string? selfIntroduction;
}
