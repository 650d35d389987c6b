namespace kvo.client.gacha;

/// <summary>Asks before anything is paid, and tells what will be left.</summary>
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

    /// <param name="batchNum">How many the button has promised.</param>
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
        // Two taps in one frame are one wish.
        var decide = m_onDecideAction;
        m_onDecideAction = null;
        decide?.Invoke();
        Close();
    }

    /// <summary>Shows each purse before and after. True when they hold enough together.</summary>
    bool ShowCosts()
    {
        long left = m_cost;
        foreach (string name in Wallets.GetOriginWalletName(m_enclosureData.CostName))
        {
            long held = Wallets.GetValue(m_enclosureData.CostType, name);
            long after = held - Math.Clamp(left, 0, held);
            left -= held - after;
            var row = AddRow(m_costViewOrigin, m_costContent, Wallets.GetWalletName(m_enclosureData.CostType, name));
            row.SetCost(held, after);
            // An empty purse that stays empty is nothing to be warned of.
            row.ChangeAfterTextColor(after < 1 && held > 0 ? m_lessColor : m_fillColor);
        }
        return left < 1;
    }

    void ShowButtons(bool canPay)
    {
        // Whoever lacks stones gives up; without a ticket there was nothing to give up.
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
