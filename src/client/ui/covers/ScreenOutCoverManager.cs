using System.Collections;

namespace kvo.client.ui;

/// <summary>The topmost cover, which hides everything including dialogs.</summary>
public sealed class ScreenOutCoverManager : SceneSingleton<ScreenOutCoverManager>
{
    const int CoverOrder = CanvasOrder.WholeScreen;

    SceneObject? mScreenOutCoverObject;
    bool mEnable = true;

    public IEnumerator Setup()
    {
        SceneObject? template = null;
        yield return GeneralResourceLoader.Instance.LoadAssetAsync<SceneObject>(
            "UI/Common/Common_ScreenOutCover.prefab", loaded => template = loaded);
        if (template == null) yield break;

        mScreenOutCoverObject = template.Copy(Object);
        var canvas = mScreenOutCoverObject.GetOrAdd<Canvas>();
        canvas.HasOwnOrder = true;
        canvas.Order = CoverOrder;
        canvas.Layer = SortingLayer.ScreenCover;
        SetActive(mEnable, CoverOrder);
    }

    /// <summary>
    /// Shows or hides the cover. A call that comes before the cover has loaded takes effect afterwards.
    /// </summary>
    public void SetActive(bool set, int orderInLayer)
    {
        mEnable = set;
        if (mScreenOutCoverObject == null) return;

        CanvasManager.SetupCanvas(Object, orderInLayer);
        mScreenOutCoverObject.IsActive = set;
    }
}
