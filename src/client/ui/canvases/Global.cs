using System.Collections;
using System.Runtime.InteropServices;
using kvo.engine.system;

namespace kvo.client.ui;

/// <summary>Small helpers that battles and screens share.</summary>
public static class Global
{
    public const string JsonBasePath = "Json/Data/";
    public const string TalkEventDataPath = "TalkEvent/Data";
    public const int FrameRate = 30;

    /// <summary>The unit of time in battles: one fixed step.</summary>
    public const float DeltaTime = 1f;

    /// <summary>
    /// How much deeper things on the field are drawn for each unit of length that they stand higher.
    /// </summary>
    public const float DepthY = 3f;

    public static readonly Color MenuWhite = Color.Parse("#FBFBFB");
    public static readonly Color MenuGray = Color.Parse("#3E3E3E");
    public static readonly Color MenuRed = Color.Parse("#FF4343");
    public static readonly Color MenuBlack = Color.Parse("#1C0F04");
    public static readonly Color MenuYellow = Color.Parse("#F0D25B");

    public static float GetTimeScale() => Clock.Scale;
    public static void SetTimeScale(float scale) => Clock.Scale = scale;
    public static void ResetTimeScale() => Clock.Scale = 1f;

    public static string ConvertSecondTime(int frame, bool isEnglish) =>
        cMessageExpand.GetText(isEnglish ? eMessage.COMMON_SECOND_E : eMessage.COMMON_SECOND_J,
            frame / FrameRate);

    /// <summary>The squared distance between two places, without their depth.</summary>
    public static float GetTwoPointDistance(Vector3 center, Vector3 target)
    {
        float x = center.X - target.X;
        float y = center.Y - target.Y;
        return x * x + y * y;
    }

    public static bool CheckInRangeProcessedRangeSquaring(Vector3 center, Vector3 target, float range) =>
        GetTwoPointDistance(center, target) <= range;

    public static bool CheckInRange(Vector3 center, Vector3 target, float range) =>
        CheckInRangeProcessedRangeSquaring(center, target, range * range);

    /// <summary>Makes an empty object below the current scene: battle managers draw on such ones.</summary>
    public static SceneObject CreateLocalCanvas(string name, SortLayer.Type sortLayer)
    {
        var canvas = new SceneObject(name, SceneChanger.Instance.GetNowScene().Object);
        SortLayer.SetDepth(canvas, sortLayer);
        return canvas;
    }

    public static void AdjustSortingOrderTargetAndAllChildren(SceneObject? target, int orderInLayer) =>
        AdjustSortingOrderTargetAndAllChildren(target, orderInLayer, orderInLayer);

    /// <summary>
    /// Spreads the orders of all drawings below an object: the front-most get the highest, all others the lowest. A
    /// single value shifts them all.
    /// </summary>
    public static void AdjustSortingOrderTargetAndAllChildren(SceneObject? target, int minOrderInLayer,
        int maxOrderInLayer)
    {
        var renderers = target?.GetAllBelow<DrawComponent>() ?? [];
        if (renderers.Count == 0) return;

        int low = renderers.Min(static renderer => renderer.Order);
        int high = renderers.Max(static renderer => renderer.Order);
        foreach (var renderer in renderers)
            renderer.Order = minOrderInLayer == maxOrderInLayer ? renderer.Order + minOrderInLayer
                : high == low ? minOrderInLayer
                : minOrderInLayer + (renderer.Order - low) / (high - low) * (maxOrderInLayer - minOrderInLayer);
    }

    public static void ApplicationQuit() => Application.Quit();

    public static string GetGameVersion() => Application.Version;

    /// <summary>Whether the game has an address for the players' mails.</summary>
    public static bool HasMailAddress => cMessageExpand.GetText(eMessage.URL_MAIL) != "";

    public static void OpenMailer(string title, string message, string UserCode)
    {
        var user = string.IsNullOrEmpty(UserCode) ? cSaveUtl.Load(cSaveUtl.SaveKind.UserId, "")! : UserCode;
        var subject = cMessageExpand.GetText(eMessage.MAIL_TITLE,
            cMessageExpand.GetText(eMessage.GAME_TITLE), "Android", title, user);
        var body = MessageData.Format(message, $"{Application.DeviceName} {RuntimeInformation.OSDescription}",
            GetGameVersion());
        var address = cMessageExpand.GetText(eMessage.URL_MAIL);
        NativeApi.OpenUrl(
            $"mailto:{address}?subject={Uri.EscapeDataString(subject)}&body={Uri.EscapeDataString(body)}");
    }

    /// <summary>Asks for a review of the game, at most once a month.</summary>
    public static void IsItOpportunityToRequestReview()
    {
        var last = cSaveUtl.Load(cSaveUtl.SaveKind.ReviewRecommendTime, "")!;
        if (last.Length > 0 && DateTime.Parse(last).AddMonths(1) > ClientTime.Now)
            return;

        CanvasManager.Instance.StartRoutine(RequestStoreReview());
    }

    public static IEnumerator WaitForAction(float seconds, Action? action)
    {
        yield return Wait.Seconds(seconds);
        action?.Invoke();
    }

    public static IEnumerator WaitForFixedUpdateAction(int frame, Action? action)
    {
        for (int i = 0; i < frame; i++) yield return Wait.Step;
        action?.Invoke();
    }

    /// <summary>
    /// Waits for a number of seconds, counted in steps. The number of steps is rounded down, so half a second is 14
    /// steps.
    /// </summary>
    public static IEnumerator WaitForFixedUpdateAction(float seconds, Action? action) =>
        WaitForFixedUpdateAction((int)(seconds / Clock.StepLength), action);

    static IEnumerator RequestStoreReview()
    {
        var review = StoreReview.Request();
        if (review.Error is { } error)
        {
            Log.Error($"Could not launch operation.  error: {error}");
            yield break;
        }
        cSaveUtl.Save(ClientTime.Now.ToString("O"), cSaveUtl.SaveKind.ReviewRecommendTime);
        yield return null;
    }
}
