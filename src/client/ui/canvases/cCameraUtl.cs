namespace kvo.client.ui;

/// <summary>What stands beside a camera.</summary>
public static class cCameraUtl
{
    /// <summary>Moves the view over a map. A camera gets one when somebody first asks for it.</summary>
    public static ScrollCamera GetMainScrollCamera(Camera camera) => camera.Object.GetOrAdd<ScrollCamera>();

    public static CameraAdjuster? GetCameraAdjuster(Camera camera) => camera.Get<CameraAdjuster>();
}
