using System.Collections;

namespace kvo.client.units;

/// <summary>
/// The effect when a unit has grown: a light around the figure, then a text. Meanwhile no button can be touched, but a
/// touch anywhere ends the wait, because players raise many units one after the other.
/// </summary>
public static class GrowthMoment
{
    /// <summary>How much faster the text disappears after a touch.</summary>
    const float Haste = 4f;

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
                while (Life.IsAlive(light) && light.IsPlaying)
                {
                    if (InputManager.IsTouchBegan) light.Finish();
                    yield return null;
                }
            }
            onWords?.Invoke();
            ToastObject? toast = null;
            yield return cToastTypeExpand.MakeToast(toastType, cMessageExpand.GetText(message), made => toast = made);
            while (Life.IsAlive(toast) && !InputManager.IsTouchBegan) yield return null;
            if (Life.IsAlive(toast)) toast.SetAnimationSpeed(Haste);
        }
        finally
        {
            covers.SetActiveCover(CanvasCoverManager.Type.CanvasCover, false);
        }
    }
}
