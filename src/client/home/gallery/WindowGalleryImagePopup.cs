/*
 * Shows one picture of a list at full size and lets the player step through the list in both
 * directions. Open stores the list and the index before the popup opens, and the start of the
 * opening runs Switch for the first picture. Later each arrow goes through Step, which moves the
 * index and runs Switch again.
 */
using System.Collections;

namespace kvo.client.home;

/// <summary>One picture of the album in the size of the screen. The first one follows the last.</summary>
public sealed class WindowGalleryImagePopup : WindowCreatePage
{
    [Template] ImageView m_image = null!;
    [Template] TextLabel m_titleText = null!;
    [Template] SceneObject m_leftButtonRoot = null!;
    [Template] SceneObject m_rightButtonRoot = null!;

    /// <summary>Moves the next picture over the present one.</summary>
    [Template] TimelinePlayer m_slide = null!;

    IReadOnlyList<cGalleryData> m_dataList = [];
    int m_dataIndex;
    bool m_isSwitching;

    public static void Open(IReadOnlyList<cGalleryData> dataList, int dataIndex) =>
        WindowPageManager.Instance.OpenDialog<WindowGalleryImagePopup>("UI/Menu/GalleryImagePopup.prefab", popup =>
        {
            (popup.m_dataList, popup.m_dataIndex) = (dataList, dataIndex);
            popup.m_leftButtonRoot.IsActive = popup.m_rightButtonRoot.IsActive = dataList.Count > 1;
            popup.AddStartOpenFunction(() => popup.StartRoutine(popup.Switch()));
        }, onlyOnce: true);

    public void OnLeftButton() => Step(-1);
    public void OnRightButton() => Step(1);

    void Step(int by)
    {
        // An arrow pressed while a picture still loads is dropped, so two Switch routines never
        // write to the same image and title.
        if (m_isSwitching || m_dataList.Count < 2) return;

        // Adding the count keeps the sum from going below zero: with 5 pictures, -1 from index 0
        // gives 4 % 5 = 4, and +1 from index 4 gives 10 % 5 = 0.
        m_dataIndex = (m_dataIndex + by + m_dataList.Count) % m_dataList.Count;
        StartRoutine(Switch());
    }

    IEnumerator Switch()
    {
        m_isSwitching = true;
        var data = m_dataList[m_dataIndex];
        m_titleText.Text = data.title;
        yield return cImageUtl.LoadStockOfImageSprite(m_image, $"Gallery/Main/gallery_{data.id:D5}.png");
        m_slide.Play();
        m_isSwitching = false;
    }
}
