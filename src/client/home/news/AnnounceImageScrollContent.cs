/*
 * Shows one announcement's sprite. Without a sprite the image is disabled, so a page still waiting
 * for its picture draws nothing.
 */
namespace kvo.client.home;

/// <summary>One page of the announcements.</summary>
public sealed class AnnounceImageScrollContent : Component
{
    [Template] ImageView m_image = null!;

    public Sprite? Sprite => m_image.Sprite;

    public void Setup() => SetSprite(null);

    public void SetSprite(Sprite? sprite)
    {
        m_image.Sprite = sprite;
        m_image.Enabled = sprite != null;
    }
}
