/*
 * One cell of the film list. Setup has to run before OnPlayButton, which hands the stored film to
 * the stored callback.
 */
namespace kvo.client.home;

/// <summary>A film in the list. A swinging lantern is shown until its picture has loaded.</summary>
public sealed class MovieLinkScrollContent : ScrollContentBase<IRecycleScrollNode>
{
    [Template] TextLabel m_titleText = null!;
    [Template] ImageView m_thumbnailImage = null!;
    [Template] SceneObject m_loadingMaskImage = null!;
    cMovieLinkData m_data = null!;
    Action<cMovieLinkData> m_onPlayAction = null!;

    public void Setup(cMovieLinkData data, Action<cMovieLinkData> onPlay)
    {
        (m_data, m_onPlayAction) = (data, onPlay);
        m_titleText.Text = data.title;
        m_loadingMaskImage.IsActive = true;
        // Film 42 loads movielink_00042.png. Afterwards the mask goes only if the image's alpha
        // isn't 0, so an invisible picture keeps its lantern.
        cImageUtl.LoadStockOfImageSprite(m_thumbnailImage, $"MovieLink/Thumbnail/movielink_{data.id:D5}.png",
            _ => m_loadingMaskImage.IsActive = m_thumbnailImage.Color.A == 0f);
    }

    public void OnPlayButton() => m_onPlayAction(m_data);
}
