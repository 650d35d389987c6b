using System.Collections;

namespace kvo.client.units;

/// <summary>The moment in which somebody has grown: light around him, then the words. Nothing can be touched.</summary>
public static class GrowthMoment
{
    /// <param name="light">Plays from its beginning, if it is still there.</param>
    /// <param name="onWords">Comes with the words: the moment for new numbers.</param>
    public static IEnumerator Play(TimelinePlayer light, eToastType toastType, eMessage message, Action? onWords = null)
    {
        var covers = CanvasCoverManager.Instance;
        covers.SetActiveCover(CanvasCoverManager.Type.CanvasCover, true);
        try
        {
            if (Life.IsAlive(light))
            {
                light.Object.IsActive = true;
                light.Play();
                yield return null;
                while (Life.IsAlive(light) && light.IsPlaying) yield return null;
            }
            onWords?.Invoke();
            ToastObject? toast = null;
            yield return cToastTypeExpand.MakeToast(toastType, cMessageExpand.GetText(message), made => toast = made);
            while (Life.IsAlive(toast)) yield return null;
        }
        finally
        {
            covers.SetActiveCover(CanvasCoverManager.Type.CanvasCover, false);
        }
    }
}
