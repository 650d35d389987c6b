/*
 * Fetches a text with a GET request under the connecting cover and reports to one of two
 * callbacks. A failure also opens the error dialog, whose retry starts a new download with the
 * same arguments.
 */
using System.Collections;
using kvo.engine.web;

namespace kvo.client.net;

/// <summary>
/// Downloads texts from web addresses. That happens outside of the queue, and without any data of the player's
/// session.
/// </summary>
public sealed partial class ServerAccessManager
{
    static readonly TimeSpan SilenceLimit = TimeSpan.FromSeconds(DefaultTimeout);

    public Routine? GetBattleLogData(string address, Action<string>? onSuccess, Action<Exception>? onError) =>
        StartRoutine(GetRequest(address, onSuccess, onError));

    IEnumerator GetRequest(string address, Action<string>? onSuccess, Action<Exception>? onError)
    {
        using var end = new CancellationTokenSource();
        Task<WebReply> reply;
        CanvasCoverManager.Instance.SetActiveCover(CanvasCoverManager.Type.Connecting, true);
        try
        {
            reply = new WebRequest("GET", address) { SilenceLimit = SilenceLimit }.Send(end.Token);
            yield return reply;
        }
        finally
        {
            // Stands in the finally block so that the cover also goes away if sending throws.
            end.Cancel();
            CanvasCoverManager.Instance.SetActiveCover(CanvasCoverManager.Type.Connecting, false);
        }

        if (reply.Result.IsSuccess) onSuccess?.Invoke(reply.Result.Text);
        else
        {
            // Runs before the dialog opens and again after each failed retry, so the caller may
            // hear of several failures before a success.
            onError?.Invoke(new ServerCallException(reply.Result.Error));
            var message = TroubleOf(reply.Result.Status) ?? eMessage.NETWORK_ERROR_UNKNOWN;
            OpenErrorDialog(cMessageExpand.GetMessage(message), () => GetBattleLogData(address, onSuccess, onError));
        }
    }
}
