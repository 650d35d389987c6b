/*
 * Shows the texts and picture handed to Open in a dialog, and runs the caller's action when the
 * player accepts.
 */
namespace kvo.client.quest;

/// <summary>Describes an old festival, and leads there.</summary>
public sealed class cPopupSubStoryOutline : WindowCreatePage
{
    [Template] TextLabel m_title = null!;
    [Template] ImageView bannerImage = null!;
    [Template] TextLabel outlineText = null!;
    Action onChallenge = null!;

    /// <param name="banner">Null while it is still loading.</param>
    public static void Open(string title, Sprite? banner, string outline, Action onChallenge) =>
        WindowPageManager.Instance.OpenDialog<cPopupSubStoryOutline>("UI/Quest/SubStoryOutlinePopup.prefab",
            page => page.Setup(title, banner, outline, onChallenge), onlyOnce: true);

    public void Setup(string title, Sprite? banner, string outline, Action onChallenge)
    {
        this.onChallenge = onChallenge;
        m_title.Text = title;
        // Takes the sprite as it is at opening; a picture that finishes loading later isn't put in
        // here.
        bannerImage.Sprite = banner;
        outlineText.Text = outline;
    }

    public void OnChallenge()
    {
        // Closing comes first, because the action may lead to another page.
        Close();
        onChallenge();
    }
}
