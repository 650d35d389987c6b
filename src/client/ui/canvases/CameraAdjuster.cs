namespace kvo.client.ui;

/// <summary>Lets a screen narrower than 16:9 see more height, so that the full width stays visible.</summary>
public sealed class CameraAdjuster : Component
{
    Camera m_camera = null!;
    float m_defaultOrthographicSize;

    public float GetDefaultOrthographicSize() => m_defaultOrthographicSize;

    /// <summary>
    /// How much larger the visible world is than at the usual size. Offsets from the edges of the screen are multiplied
    /// by this.
    /// </summary>
    public Vector3 GetOrthographicRateScale() => new(m_camera.Size / m_defaultOrthographicSize);

    protected override void OnCreate()
    {
        m_camera = Get<Camera>()!;
        var screen = Screen.Size;
        float fit = MathF.Min(1f, screen.X / screen.Y / (CanvasManager.CanvasSize.X / CanvasManager.CanvasSize.Y));
        Object.SetParent(new SceneObject("CameraContent"));
        m_defaultOrthographicSize = m_camera.Size;
        m_camera.Size = m_defaultOrthographicSize / fit;
    }
}
