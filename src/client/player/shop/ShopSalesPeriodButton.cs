/*
 * Counts down the hours and minutes left of the offer that ends first. Setup draws once and
 * subscribes to sales updates; each update and each tick of a one-second timer then run
 * SetSalesPeriodButton, which reads the shop state afresh and starts or stops that timer.
 */
namespace kvo.client.player;

/// <summary>Shows the time until the end of the offer that ends first.</summary>
public sealed class ShopSalesPeriodButton : Component
{
    [Template] Button m_button = null!;

    /// <summary>Whether the button stays visible when no offer has an end.</summary>
    [Template] bool m_nullActive;
    [Template] TextLabel? m_hourText = null;
    [Template] TextLabel? m_minuteText = null;
    [Template] SceneObject? m_OnImage = null;
    [Template] SceneObject? m_OffImage = null;
    IDisposable? m_disposable;
    bool m_isFollowing;

    /// <summary>Starts the countdown. It can be called at each visit.</summary>
    public void Setup()
    {
        SetSalesPeriodButton();
        if (m_isFollowing) return;

        m_isFollowing = true;
        UserData.Instance.SubScribe(_ => SetSalesPeriodButton(), this, UserData.Param.SalesUpdate);
    }

    public void SetSalesPeriodButton()
    {
        var shop = UserData.Instance.ShopState;
        var item = shop.FindTimeLimitedItemOfClosestEnd();
        // Only a missing item ends the timer. If an item is found but no limited offer is open,
        // the timer stays as it is.
        if (item == null) StopCount();
        if (item == null || !shop.IsLimitedItemEnable)
        {
            Show(isCounting: false);
            return;
        }
        var left = ClientTime.CalcTimeSpanFromNow(item.EndAt);
        // TotalHours carries days into the hours: 2 days, 3 hours and 5 minutes show as 51 and 05.
        cTextUtl.SetText(m_hourText, (int)left.TotalHours);
        m_minuteText?.Text = left.Minutes.ToString("D2");
        Show(isCounting: true);
        StartCount();
    }

    protected override void OnDestroy() => StopCount();

    void Show(bool isCounting)
    {
        Object.IsActive = isCounting || m_nullActive;
        m_button.Interactable = isCounting;
        m_OnImage?.IsActive = isCounting;
        m_OffImage?.IsActive = !isCounting;
    }

    /// <summary>
    /// Each tick comes back here, so ??= keeps the running timer instead of adding a second one.
    /// </summary>
    void StartCount() =>
        m_disposable ??= Observable.Interval(TimeSpan.FromSeconds(1)).Subscribe(_ => SetSalesPeriodButton());

    void StopCount()
    {
        m_disposable?.Dispose();
        m_disposable = null;
    }
}
