using System.Collections;

namespace kvo.client.gacha;

/// <summary>
/// A draw outside of the tab, for example with a ticket from a present. There is no question before it, and the player
/// can't draw again.
/// </summary>
public sealed class SimpleGachaPlay
{
    const int Hierarchy = 100;

    SceneObject? m_Bg;
    bool m_isDrawn;

    /// <summary>Whether the player has left the result.</summary>
    public bool IsEnd { get; set; }

    /// <summary>Uses a ticket, and ends when the player has seen the result.</summary>
    public static IEnumerator PlayTicket(string ticketName)
    {
        var draws = GachaDataBase.Instance.GetEnclosures(isAll: true).SelectMany(static group => group.Enclosure)
            .Where(gacha => gacha.CostType == cWalletManager.Ticket && gacha.CostName == ticketName).ToList();
        foreach (var gacha in draws)
        {
            var play = new SimpleGachaPlay();
            yield return play.StartGacha(gacha);
            // After a failed draw there is no result, and the player is on the way to another scene.
            if (!play.m_isDrawn) yield break;

            while (!play.IsEnd) yield return null;
        }
    }

    /// <returns>The request. It ends before the player sees the result.</returns>
    public Routine? StartGacha(cGachaEnclosureData gacha)
    {
        IsEnd = m_isDrawn = false;
        var draw = new GachaDraw(gacha);
        return draw.Send(() =>
        {
            m_isDrawn = true;
            StartGachaAction(draw, SoundManager.Instance.GetCurrentBgm());
        });
    }

    void StartGachaAction(GachaDraw draw, int bgmId) => cGachaStatePageAction.Open(Hierarchy, page =>
    {
        page.Setup(draw.State, bgmId, _ => IsEnd = true, () => End(page), draw.IsPickup, isSimple: true);
        page.OnSimplePlayStart = ShowBackground;
    }, dropped: () => IsEnd = true);

    void ShowBackground() => GeneralResourceLoader.Instance.LoadAssetAsync<SceneObject>(
        "BackGround/MenuBack_Gacha/MenuBack_Gacha.prefab", template =>
            m_Bg = template?.Copy(
                WindowPageManager.Instance.GetWindowParent(WindowPageController.ParentType.TopPopup)));

    void End(cGachaStatePageAction page)
    {
        page.Close();
        // It would shine through the results while they fade.
        m_Bg?.Destroy();
        SceneObject.FindAnywhere<cGachaResult>()?.Close();
        IsEnd = true;
    }
}
