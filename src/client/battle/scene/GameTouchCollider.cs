using kvo.engine.colliders;

namespace kvo.client.battle;

/// <summary>
/// Where the player can touch somebody or something on the field. Of several under one finger the nearest is touched.
/// </summary>
public sealed class GameTouchCollider : Component
{
    /// <summary>A second finger may touch as well: two of them zoom, and tap nothing.</summary>
    const int ReceptionPointerCount = 2;

    InputTrigger m_trigger = null!;

    /// <param name="name">Under which a touch is reported.</param>
    public static GameTouchCollider Create<T>(string name, SceneObject parent) where T : Collider
    {
        var area = new SceneObject(name, parent);
        area.Add<T>();
        return area.Add<GameTouchCollider>();
    }

    public void EnableLongClick() => m_trigger.EnableLongClick();

    protected override void OnCreate()
    {
        m_trigger = Object.Add<InputTrigger>();
        m_trigger.SetReceptionPointerCounter(ReceptionPointerCount);
    }
}
