namespace kvo.engine.input;

/// <summary>
/// Something in the world that can be touched without being drawn, such as a collider. It counts as order 0 at its
/// depth; see <see cref="PointerSystem.AddArea"/>.
/// </summary>
public interface ITouchArea
{
    SceneObject Object { get; }
    float Depth { get; }
    bool Contains(Vector2 world);
}
