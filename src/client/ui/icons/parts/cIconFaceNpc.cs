namespace kvo.client.ui;

public enum eNpcIconFaceType { None = 0, ThumbnailOnly = 1, Hide = 2, StoryRewardCounter = 3 }

/// <summary>The face of somebody who isn't the player's, with attribute and class where he has them.</summary>
public sealed class cIconFaceNpc : cIconPartsBase<eNpcIconFaceType>
{
    /// <summary>How a picture looked before it was hidden.</summary>
    sealed class IconStatus
    {
        public Color imageColor = Color.White;
        public bool visibleImage = true;
        public string nowSpritePath = "";
    }

    [Template] List<IconObject> m_footer = [];
    [Template] ImageView m_attrImage = null!;
    [Template] ImageView m_jobImage = null!;
    readonly IconStatus m_attrStatus = new();
    readonly IconStatus m_jobStatus = new();

    public void SetAttr(string path, bool isShow) => Show(m_attrImage, m_attrStatus, path, isShow);
    public void SetJob(string path, bool isShow) => Show(m_jobImage, m_jobStatus, path, isShow);

    protected override List<IconObject> GetObject() => [.. m_footer];

    static void Show(ImageView image, IconStatus status, string path, bool isShow)
    {
        if (!isShow || path.Length == 0)
        {
            if (!status.visibleImage) return;

            status.imageColor = image.Color;
            image.Color = Color.Clear;
            status.visibleImage = false;
            return;
        }
        if (!status.visibleImage) image.Color = status.imageColor;
        status.visibleImage = true;
        if (status.nowSpritePath == path) return;

        status.nowSpritePath = path;
        cImageUtl.LoadStockOfImageSprite(image, path);
    }
}
