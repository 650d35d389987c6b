namespace kvo.client.ui;

/// <summary>A character's figure as large as the screen.</summary>
public sealed class StandingFullPicturePage : WindowCreatePage
{
    const int PictureOrder = CanvasOrder.TopPopup;

    [Template] StandingPicture? m_standingPicture = null;

    public void Setup(int resourceId) => m_standingPicture?.Show(resourceId, orderInLayer: PictureOrder);
}
