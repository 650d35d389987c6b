/*
 * Ties one count of the plain cover to an object's lifetime: the constructor raises it only if no
 * cover of any type is up, and Dispose lowers only what the constructor raised.
 */
namespace kvo.client.ui;

/// <summary>Blocks input until it is disposed of, unless input was blocked already.</summary>
public sealed class CanvasCoverWhileLoadingDialog : IDisposable
{
    bool m_isDisposed;

    public CanvasCoverWhileLoadingDialog()
    {
        IsCoveredAtBegin = CanvasCoverManager.Instance.IsAnyCoverCalled;
        if (IsCoveredAtBegin)
            Log.Error($"{nameof(CanvasCoverWhileLoadingDialog)}: "
                + $"{CanvasCoverManager.Type.CanvasCover} is active already, leave it active on {nameof(Dispose)}");
        else CanvasCoverManager.Instance.SetActiveCover(CanvasCoverManager.Type.CanvasCover, true);
    }

    public bool IsCoveredAtBegin { get; }

    public void Dispose()
    {
        // A second lowering could take away a count that another caller has raised since.
        if (m_isDisposed) return;

        m_isDisposed = true;
        if (!IsCoveredAtBegin && CanvasCoverManager.Exists)
            CanvasCoverManager.Instance.SetActiveCover(CanvasCoverManager.Type.CanvasCover, false);
    }
}
