/*
 * Shows, once the result page has opened after the tutorial, what the draw brought besides its
 * prizes. ShowRewards runs the steps one after the other: the compensation on the icons of
 * duplicates, then a toast, then a popup with the bonus items; a step without items is left out.
 * The steps read m_data and the icon dictionary, which Setup must have filled before.
 */
using System.Collections;
using ServerData;

namespace kvo.client.gacha;

/// <summary>Shows what the player got in place of second copies, and what the units have brought along.</summary>
public sealed partial class cGachaResult
{
    const float BeforeSeconds = 0.5f, LookSeconds = 2f;

    IEnumerator ShowRewards()
    {
        var second = m_data.gachaDataArray.Where(static prize => prize.DupItems is { Count: > 0 }).ToList();
        if (second.Count > 0) yield return CanvasCoverManager.Instance.Cover(ShowSecondCopies(second));
        if (m_data.rndExtraDataArray.Count == 0) yield break;

        yield return CanvasCoverManager.Instance.Cover(SayBonus());
        yield return ShowBonus();
    }

    IEnumerator ShowSecondCopies(List<cGachaStateData.Data> prizes)
    {
        yield return Wait.RealSeconds(BeforeSeconds);
        foreach (var prize in prizes)
        {
            // The caller passes only prizes with at least one item, so index 0 exists; the icon
            // shows just that one. The routine is started on SceneChanger and can outlive the
            // page, so the page is checked before its icon is touched.
            var left = prize.DupItems![0];
            if (Life.IsAlive(this) && m_drawIconFunctionDataDictionary[prize].GetIcon() is UnitIcon icon
                && cWalletManager.Instance.CreateIconData(left) is { } thing)
                icon.SetTopItemNum(isShow: true, left.count, thing.IconPath ?? "", isAnimation: true);
        }
        yield return Wait.RealSeconds(LookSeconds);
    }

    static IEnumerator SayBonus()
    {
        ToastObject? toast = null;
        yield return cToastTypeExpand.MakeToast(eToastType.GetBonus,
            cMessageExpand.GetText(eMessage.GACHA_GET_BONUS), made => toast = made);
        while (Life.IsAlive(toast)) yield return null;
    }

    IEnumerator ShowBonus()
    {
        // One item with an inbox count above zero is enough for the present text, even if the
        // others have none.
        bool isInPresents = m_data.rndExtraDataArray.Exists(static item => item is ResultItemData { inbox: > 0 });
        bool isClosed = false;
        yield return WindowPageRewardItemViewBase.Open(
            m_data.rndExtraDataArray.Select(
                static item => (cWalletManager.Instance.CreateIconData(item), item.count)),
            cMessageExpand.GetMessage(
                isInPresents ? eMessage.GET_REWARD_PRESENT_ITEM_TEXT : eMessage.GET_REWARD_ITEM_TEXT),
            WindowPageController.ParentType.Main, CanvasOrder.AboveMain, popup =>
        {
            popup.ActiveBgParticle(true);
            popup.AddFinishCloseFunction(() => isClosed = true);
        });
        while (Life.IsAlive(this) && !isClosed) yield return null;
    }
}
