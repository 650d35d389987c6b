namespace kvo.client.gacha;

/// <summary>From a button over the question to the people who come.</summary>
public sealed partial class GachaStateController
{
    /// <summary>Whether a draw is sent or shown. Then the back button doesn't leave the page below it.</summary>
    bool m_isGachaOutsideRangeBackButton;

    /// <summary>Called by the result, which handles the back button itself.</summary>
    public void ClearOutsideRangeBackButton() => m_isGachaOutsideRangeBackButton = false;

    /// <param name="batchNum">How many the button has promised.</param>
    /// <param name="bgmId">The music to go on with afterwards.</param>
    void DrawGacha(cGachaEnclosureData gacha, long batchNum, int bgmId)
    {
        m_isGachaOutsideRangeBackButton = false;
        var draw = new GachaDraw(gacha);
        ShowGachaConfirm(gacha, batchNum, () =>
        {
            if (!ValidateTerm(gacha)) return;

            draw.Send(() => GachaAction(draw, bgmId));
        });
    }

    static void ShowGachaConfirm(cGachaEnclosureData gacha, long batchNum, Action onDecideAction) =>
        WindowPageManager.Instance.CreateWindowAsync<cGachaDrawConfirm>("UI/Gacha/Gacha_Confirm.prefab", page =>
        {
            page.Setup(gacha, batchNum, onDecideAction);
            page.OpenAsTopDialog();
        }, ignoreIfStateChanged: true, ignoreIfExists: true);

    /// <summary>Whether a banner is still open. If it isn't, the player is told and the banners come anew.</summary>
    bool ValidateTerm(cGachaEnclosureData gacha)
    {
        if (gacha.IsInTerm) return true;

        var message = cMessageExpand.GetMessage(eMessage.TERM_IS_ALREADY_END);
        WindowPopupPage.Open(message, WindowPopupPage.Layout.Ok, popup =>
        {
            popup.OnDecideAction = () => m_stateManager.ChangeState(new StateCmd(""));
            popup.OpenAsDialog();
        });
        return false;
    }

    void GachaAction(GachaDraw draw, int bgmId)
    {
        m_isGachaOutsideRangeBackButton = true;
        var gacha = draw.Gacha;
        cGachaStatePageAction.Open(Hierarchy, page =>
        {
            page.Setup(draw.State, bgmId, count => DrawGacha(gacha, count, bgmId), () =>
            {
                foreach (var motion in m_motionObjects) motion.PlayFadeIn(null);
                Footer?.PlayShowAnimation(true);
                ShowGachaEnclosure(gacha.enclosure_id);
            }, draw.IsPickup, isSimple: false);
            page.AddStartOpenFunction(() =>
            {
                foreach (var motion in m_motionObjects) motion.PlayFadeOut(null);
                Footer?.PlayShowAnimation(false);
            });
            CanvasCoverManager.Instance.SetInputCover(false);
        });
    }
}
