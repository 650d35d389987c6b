namespace kvo.client.quest;

/// <summary>A reward and how likely it is.</summary>
public sealed class QuestDropIcon : Component
{
    /// <summary>The window of the quest lies above the usual pages.</summary>
    const int AboveWindow = 20;

    [Template] cIconBase iconBase = null!;

    /// <summary>Says how likely the reward is. The picture in the template stands for the first victory.</summary>
    [Template] ImageView m_probabilityImage = null!;
    [Template] TextLabel m_firstText = null!;
    [Template] TextLabel m_probabilityText = null!;

    public void Setup(cIconKeysData icon, bool isForFirstWin)
    {
        iconBase.Setup(icon);
        iconBase.OnIconSelectAction = iconBase.OnIconLongSelectAction =
            static icon => icon.OpenSimpleDetailPage(AboveWindow);
        m_probabilityImage.Object.IsActive = m_firstText.Object.IsActive = isForFirstWin;
        m_probabilityText.Object.IsActive = false;
    }

    /// <param name="imagePath">Empty for a chance without a picture.</param>
    /// <param name="isFirst">Whether the reward comes only with the first victory.</param>
    public void SetupProbability(string imagePath, int probability, bool isFirst)
    {
        m_probabilityImage.Object.IsActive = imagePath != "";
        if (imagePath != "") cImageUtl.LoadStockOfImageSprite(m_probabilityImage, imagePath);
        bool isCertain = isFirst && probability > 99;
        m_firstText.Object.IsActive = isCertain;
        m_probabilityText.Object.IsActive = !isCertain;
        m_probabilityText.Text = $"{probability}%";
    }
}
