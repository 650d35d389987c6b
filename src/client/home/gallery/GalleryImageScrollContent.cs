/*
 * Fills one picture cell in a day's row with its title and thumbnail, and on a tap hands that
 * picture to the callback from Setup.
 */
namespace kvo.client.home;

/// <summary>A small picture in the album.</summary>
public sealed class GalleryImageScrollContent : Component
{
    [Template] TextLabel m_titleText = null!;
    [Template] ImageView m_image = null!;
    cGalleryData m_data = null!;
    Action<cGalleryData> m_onImageClick = null!;

    public void Setup(cGalleryData data, Action<cGalleryData> onImageClick)
    {
        (m_data, m_onImageClick) = (data, onImageClick);
        m_titleText.Text = data.title;
        // D5 pads with zeros, so id 42 loads gallery_00042.png.
        cImageUtl.LoadStockOfImageSprite(m_image, $"Gallery/Thumbnail/gallery_{data.id:D5}.png");
    }

    public void OnImageClick() => m_onImageClick(m_data);
}
