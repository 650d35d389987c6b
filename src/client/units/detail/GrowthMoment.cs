using System.Collections;

namespace kvo.client.units;

/// <summary>The effect when a unit has grown: a light around the figure, then a text. Nothing can be touched
/// meanwhile.</summary>
public static class GrowthMoment
{
    /// <param name="light">Played from its beginning, unless it is gone.</param>
    /// <param name="onWords">Called when the text appears, so that new values can be shown.</param>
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
