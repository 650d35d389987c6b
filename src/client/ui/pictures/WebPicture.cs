using System.Collections;
using kvo.engine.web;

namespace kvo.client.ui;

/// <summary>
/// A picture from a web address. Its view takes touches, but shows nothing until the picture has loaded, or for good if
/// it can't be loaded.
/// </summary>
public static class WebPicture
{
    public static void Show(TextureView view, string address, Action<TextureView>? callback = null)
    {
        // The page may close before the picture has loaded, so the routine runs elsewhere.
        CanvasManager.Instance.StartRoutine(Load(view, address, callback));
    }

    static IEnumerator Load(TextureView view, string address, Action<TextureView>? callback)
    {
        var request = WebRequest.Get(address).Send(view.LifeToken);
        yield return Wait.Until(() => request.IsCompleted);
        if (!request.IsCompletedSuccessfully || !view.IsAlive) yield break;

        var reply = request.Result;
        if (!reply.IsSuccess)
        {
            Log.Error($"Faild to get news image from {address}. {reply.Error}");
            yield break;
        }
        try { view.Texture = PictureFile.Read(address, reply.Body); }
        catch (InvalidDataException error)
        {
            Log.Error($"Faild to get news image from {address}. {error.Message}");
            yield break;
        }
        view.Own(new Unloader(view.Texture));
        callback?.Invoke(view);
    }

    /// <summary>A downloaded picture has only one user, so it is released together with its view.</summary>
    sealed class Unloader(Texture texture) : IDisposable
    {
        public void Dispose() => texture.Unload();
    }
}
