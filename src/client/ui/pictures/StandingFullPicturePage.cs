namespace kvo.client.ui;

/// <summary>A character's figure as large as the screen.</summary>
public sealed class StandingFullPicturePage : WindowCreatePage
{
    const int PictureOrder = CanvasOrder.TopPopup;

    [Template] StandingPicture? m_standingPicture = null;

    public void Setup(int resourceId)
    {
        if (m_standingPicture == null) return;

        m_standingPicture.Setup(resourceId, CharacterType.DrawIllust.Normal, PictureOrder);
        m_standingPicture.DestroyObject(() =>
        {
            if (!IsStartClosing) m_standingPicture.CreateCharacter();
        });
    }
}
