namespace kvo.client.gacha;

/// <summary>From the button of a draw to its result.</summary>
public sealed partial class GachaStateController
{
    /// <param name="batchNum">The number of prizes on the button.</param>
    /// <param name="bgmId">The music that is played afterwards.</param>
    void DrawGacha(cGachaEnclosureData gacha, long batchNum, int bgmId)
    {
        var draw = new GachaDraw(gacha);
        ShowGachaConfirm(gacha, batchNum, () =>
        {
            if (!ValidateTerm(gacha)) return;

            draw.Send(() => GachaAction(draw, bgmId));
        });
    }

    static void ShowGachaConfirm(cGachaEnclosureData gacha, long batchNum, Action onDecideAction) =>
        WindowPageManager.Instance.OpenDialog<cGachaDrawConfirm>("UI/Gacha/Gacha_Confirm.prefab",
            page => page.Setup(gacha, batchNum, onDecideAction), onlyOnce: true,
            WindowPageController.ParentType.TopPopup);

    /// <summary>
    /// Whether a banner is still open. If not, the player is told, and the banners are loaded again.
    /// </summary>
    bool ValidateTerm(cGachaEnclosureData gacha)
    {
        if (gacha.IsInTerm) return true;

        WindowPopupPage.Tell(eMessage.TERM_IS_ALREADY_END, () =>
        {
            // Leaving the result of the last draw also brings back the footer, the banners and the music.
            if (SceneObject.FindAnywhere<cGachaResult>() is { } result) result.OnCancelButton();
            else m_stateManager.ChangeState(new StateCmd(""));
        });
        return false;
    }

    void GachaAction(GachaDraw draw, int bgmId)
    {
        var gacha = draw.Gacha;
        cGachaStatePageAction.Open(Hierarchy, page =>
        {
            page.Setup(draw.State, bgmId, count => DrawGacha(gacha, count, bgmId), () =>
            {
                foreach (var motion in m_motionObjects) motion.PlayFadeIn(null);
                Footer?.PlayShowAnimation(true);
                if (gacha.IsInTerm) ShowGachaEnclosure(gacha.enclosure_id);
                else m_stateManager.ChangeState(new StateCmd(""));
            }, draw.IsPickup, isSimple: false);
            // The question before has dimmed the screen, and the animation is dark, too. Nothing may flash up between
            // them: the scenery of the draw's page, or of the last result if the player draws again, stays dim, and
            // banners and footer leave together with it.
            SceneObject.FindAnywhere<PageScenery>()?.StaysDim = true;
            foreach (var motion in m_motionObjects) motion.PlayFadeOut(null);
            Footer?.PlayShowAnimation(false);
        });
    }
}
