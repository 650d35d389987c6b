using System.Collections;

namespace kvo.client.gacha;

/// <summary>Asks before a draw is paid for, and shows what will be left.</summary>
public sealed class cGachaDrawConfirm : WindowCreatePage
{
    [Template] CostViewDiv m_costViewOrigin = null!;
    [Template] CostViewDiv m_extraViewOrigin = null!;
    [Template] Color m_fillColor = Color.White;
    [Template] Color m_lessColor = new(1f, 0f, 0f, 1f);
    [Template] SceneObject m_costContent = null!;
    [Template] SceneObject m_extraContent = null!;
    [Template] TextLabel m_confirmText = null!;
    [Template] TextLabel m_alertText = null!;
    [Template] Button m_decideButton = null!;
    [Template] Button m_cancelButton = null!;
    [Template] Button m_closeButton = null!;
    cGachaEnclosureData m_enclosureData = null!;
    long m_cost;
    Action? m_onDecideAction;

    static cWalletManager Wallets => cWalletManager.Instance;

    /// <param name="batchNum">The number of prizes on the button.</param>
    public void Setup(cGachaEnclosureData gacha, long batchNum, Action onDecideAction)
    {
        (m_enclosureData, m_cost, m_onDecideAction) = (gacha, gacha.CostNum, onDecideAction);
        ShowButtons(canPay: ShowCosts());
        string currency = Wallets.GetWalletName(gacha.CostType, gacha.CostName) ?? "";
        m_confirmText.Text = (m_cost < 1
            ? cMessageExpand.GetMessage(eMessage.GACHA_CONFIRM_FREE, batchNum)
            : cMessageExpand.GetMessage(eMessage.GACHA_CONFIRM, currency, m_cost, batchNum)).message;
        m_alertText.Text = cMessageExpand.GetText(eMessage.GACHA_SHORTAGE, currency, m_cost);
        ShowExtras();
        AddFinishOpenFunction(() =>
        {
            if (TutorialManager.Instance.CurrentTutorialStep == eTutorialStep.Trans_Gacha)
                TutorialManager.Instance.SetupTutorial(m_decideButton, eMessage.TUTORIAL_GACHA_START);
        });
    }

    public void OnDecideButton()
    {
        // A second tap in the same frame must not start another draw.
        var decide = m_onDecideAction;
        m_onDecideAction = null;
        decide?.Invoke();
        StartRoutine(CloseWhenDrawn());
    }

    /// <summary>
    /// The animation of the draw is dark, too. If the question closed before that has been loaded, everything behind it
    /// would flash up between them.
    /// </summary>
    IEnumerator CloseWhenDrawn()
    {
        yield return Wait.Until(static () =>
            !ServerAccessManager.Instance.IsConnecting && !GeneralResourceLoader.Instance.IsLoading);
        Close();
    }

    /// <summary>Shows each currency before and after. False when the player doesn't have enough.</summary>
    bool ShowCosts()
    {
        var (type, currency) = (m_enclosureData.CostType, m_enclosureData.CostName);
        foreach (var (name, held, left) in Wallets.SplitPrice(type, currency, m_cost))
        {
            var row = AddRow(m_costViewOrigin, m_costContent, Wallets.GetOriginName(type, name));
            row.SetCost(held, left);
            // A currency of which the player has none anyway isn't marked red.
            row.ChangeAfterTextColor(left < 1 && held > 0 ? m_lessColor : m_fillColor);
        }
        return Wallets.GetValue(type, currency) >= m_cost;
    }

    void ShowButtons(bool canPay)
    {
        // Without enough stones the player cancels here. Without a ticket the window can only be closed.
        bool isStone = m_enclosureData.CostName is cWalletManager.WalletName_Stone
            or cWalletManager.WalletName_StonePaid;
        m_decideButton.Object.IsActive = canPay;
        m_cancelButton.Object.IsActive = canPay || isStone;
        m_closeButton.Object.IsActive = !canPay && !isStone;
        m_alertText.Object.IsActive = !canPay;
    }

    void ShowExtras()
    {
        var prizes = GachaDataBase.Instance.GetExtraPrizeData(m_enclosureData.ExPrizeGroupId)?.Prizes ?? [];
        m_extraContent.IsActive = prizes.Length > 0;
        foreach (var type in prizes.GroupBy(static prize => prize.prize_type))
            foreach (var thing in type.GroupBy(static prize => prize.prize_name))
            {
                if (Wallets.CreateIconData(type.Key, thing.Key) is not { } icon) continue;

                long held = icon.GetPossNum(), given = thing.Sum(static prize => prize.prize_num);
                AddRow(m_extraViewOrigin, m_extraContent, icon.GetIconName())
                    .SetCost(held, Math.Max(held, Math.Min(held + given, icon.GetMaxPossNum())));
            }
    }

    static CostViewDiv AddRow(CostViewDiv origin, SceneObject content, string? name)
    {
        var row = origin.Object.Copy(content).Get<CostViewDiv>()!;
        row.Object.IsActive = true;
        row.SetName(name ?? "");
        return row;
    }
}
