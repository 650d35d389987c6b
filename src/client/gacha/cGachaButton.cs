namespace kvo.client.gacha;

/// <summary>One way to draw, with the number of prizes and the present price.</summary>
public sealed class cGachaButton : Component
{
    [Template] Button m_button = null!;
    [Template] TextLabel[] m_drawNums = [];
    [Template] TextLabel? m_cost = null;
    [Template] ImageView? m_costIcon = null;

    /// <summary>Says that only paid stones can be used.</summary>
    [Template] SceneObject? m_textPaidRoot = null;
    Action<cGachaEnclosureData, long>? m_onDrawAction;
    cGachaEnclosureData m_buttonData = null!;
    long m_num;

    public Button Button => m_button;
    public string GachaID => m_buttonData.id;

    public void Setup(cGachaEnclosureData enclosure, Action<cGachaEnclosureData, long> onDrawAction)
    {
        (m_buttonData, m_onDrawAction, m_num) = (enclosure, onDrawAction, enclosure.CalcMaxDrawable());
        if (m_costIcon != null) cWalletManager.GetIcon(enclosure.CostType, enclosure.CostName, m_costIcon);
        foreach (var label in m_drawNums) cTextUtl.SetText(label, m_num);
        cTextUtl.SetText(m_cost, enclosure.CostNum);
        AllowDraws(m_button, enclosure.id);
        m_textPaidRoot?.IsActive = enclosure.CostName == cWalletManager.WalletName_StonePaid;
    }

    public void OnDrawButton() => m_onDrawAction?.Invoke(m_buttonData, m_num);

    /// <summary>
    /// Lets a button work whenever the draw can be made. Some can be made again when a new day begins on the page.
    /// </summary>
    public static void AllowDraws(Button button, string gachaId)
    {
        Update();
        Observable.Interval(TimeSpan.FromSeconds(1)).Subscribe(_ => Update()).AddTo(button);

        void Update() => button.AllowUnless(
            UserData.Instance.GachaState.CanDraw(gachaId) ? null : eMessage.GACHA_NO_DRAWS_LEFT);
    }
}
