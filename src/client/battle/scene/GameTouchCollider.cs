using kvo.engine.colliders;

namespace kvo.client.battle;

/// <summary>
/// An area of the field that can be touched. Of several areas under one finger the nearest one counts.
/// </summary>
public sealed class GameTouchCollider : Component
{
    /// <summary>How many fingers are accepted. Two of them zoom the map.</summary>
    const int ReceptionPointerCount = 2;

    InputTrigger m_trigger = null!;

    /// <param name="name">The name with which touches are reported.</param>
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
