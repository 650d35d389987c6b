namespace kvo.client.ui;

/// <summary>Shows one short message at a time. A new one replaces the last, however fast somebody taps.</summary>
public sealed class ToastSlot
{
    ToastObject? m_toast;

    public void Show(string text)
    {
        Clear();
        cToastTypeExpand.MakeToast(eToastType.Fast, text, toast =>
        {
            // Another message may have been shown while this one was loading.
            Clear();
            m_toast = toast;
        });
    }

    public void Clear()
    {
        if (Life.IsAlive(m_toast)) m_toast.Cancel();
        m_toast = null;
    }
}
