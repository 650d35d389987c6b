namespace kvo.client.home;

/// <summary>Fills a carousel with banners, from the game's own pictures or from the web.</summary>
public static class BannerList
{
    /// <param name="source">The object of one banner, with the button that holds its picture.</param>
    /// <param name="isDoubled">Whether each banner is added twice, because an endless carousel needs more than
    /// two.</param>
    public static void Show(Carousel carousel, SceneObject source,
        IReadOnlyList<IBannerData> banners, bool isDoubled, Action<IBannerData> onClick)
    {
        source.IsActive = false;
        var shown = isDoubled ? banners.Concat(banners) : banners;
        carousel.Setup([.. shown.Select(banner => Make(source, banner, onClick))], useDummy: isDoubled);
    }

    static SceneObject Make(SceneObject source, IBannerData banner, Action<IBannerData> onClick)
    {
        var made = source.Copy(source.Parent);
        made.IsActive = true;
        var button = made.GetBelow<Button>()!;
        button.Click.Add(() => onClick(banner));
        if (banner.ImagePath.StartsWith("http", StringComparison.Ordinal))
        {
            button.Get<ImageView>()?.Destroy();
            WebPicture.Show(button.Object.GetOrAdd<TextureView>(), banner.ImagePath);
            return made;
        }
        cImageUtl.LoadStockOfImageSprite(button.Object.GetOrAdd<ImageView>(), banner.ImagePath);
        return made;
    }
}
