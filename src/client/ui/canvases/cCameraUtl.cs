namespace kvo.client.ui;

/// <summary>Finds the helper components of a camera.</summary>
public static class cCameraUtl
{
    /// <summary>Returns the component that moves the camera over a map, and adds it if there is none.</summary>
    public static ScrollCamera GetMainScrollCamera(Camera camera) => camera.Object.GetOrAdd<ScrollCamera>();

    public static CameraAdjuster? GetCameraAdjuster(Camera camera) => camera.Get<CameraAdjuster>();
}
