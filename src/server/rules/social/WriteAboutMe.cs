using kvo.api;

namespace kvo.server.rules.social;

/// <summary>Changes the player's name or text for others.</summary>
sealed class WriteAboutMe : Rule<KvoUpdateSocialUserTextRequest>
{
    protected override void Answer(KvoUpdateSocialUserTextRequest request, Call call)
    {
        string text = request.text ?? "";
        switch (request.KeyIs())
        {
            case UpdateSocialUserTextRequest.EnumKey.player_name:
                CheckName(text);
                call.Player.Text.Change().name = text;
                call.Player.Profile.Change().nickname = text;
                break;
            case UpdateSocialUserTextRequest.EnumKey.player_bio:
                Check(text, WireLimits.Introduction);
                call.Player.Text.Change().bio = text;
                break;
            default: throw Refusal.Invalid($"there is no text {request.key}");
        }
    }

    public static void CheckName(string name) => Check(name, WireLimits.PlayerName);

    /// <summary>
    /// Refuses texts that are too long. Characters are counted as in the client's input: an emoji counts as one,
    /// although it takes two places.
    /// </summary>
    static void Check(string text, int length)
    {
        if (string.IsNullOrWhiteSpace(text) || text.EnumerateRunes().Count() > length || text.Any(char.IsControl))
            throw Refusal.Invalid($"the text has to have 1 to {length} characters in one line");
    }
}
