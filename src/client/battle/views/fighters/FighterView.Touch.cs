using kvo.engine.colliders;
using Marker = kvo.database.cCharacterUIOffsetDataTable.Type;

namespace kvo.client.battle;

/// <summary>The area in which the fighter can be touched. It stays where the rules see the fighter.</summary>
sealed partial class FighterView
{
    const float TouchRadius = 0.5f;

    /// <summary>How far enemies can be touched behind the units that block them, so that a tap hits the unit.</summary>
    const float EnemyTouchDepth = 10f;

    /// <summary>
    /// The sign above a unit whose skill is ready. It is no larger than its picture, as another unit may stand behind.
    /// </summary>
    const float SkillSignRadius = 0.16f;

    /// <summary>How high the sign for the skill hops above its marker, on average.</summary>
    const float SkillSignHeight = 0.24f;

    /// <summary>The middle of a unit's area, from its feet. Enemies have their own values.</summary>
    static readonly Vector2 MiddleOfUnit = new(0f, 0.4f);

    GameTouchCollider m_touch = null!;

    /// <summary>The sign belongs to the fighter's area, so a touch on it counts as one on the fighter.</summary>
    SceneObject m_signTouch = null!;

    /// <summary>The name with which touches are reported.</summary>
    public string TouchName => m_touch.Name;

    /// <summary>The middle of the sign that asks for the unit's skill, in field units; null for none.</summary>
    public Vector2? SkillSignPlace => ReadySkill != null
        ? Place + Floating + GetMarkerOffset(Marker.OverheadDefault) + new Vector2(0f, SkillSignHeight) : null;

    /// <summary>Those who are leaving can't be touched, and neither can things that cling to others.</summary>
    bool CanBeTouched => Fighter switch
    {
        Player unit => unit.Battle.PlayerManager.GetBattleObjects().Contains(unit),
        Enemy enemy => enemy.Battle.EnemyManager.GetBattleObjects().Contains(enemy),
        _ => false,
    };

    void CreateTouch()
    {
        m_touch = GameTouchCollider.Create<CircleCollider>("Touch", m_views.Field);
        m_touch.Object.IsActive = false;
        m_touch.Get<CircleCollider>()!.Radius = TouchRadius * m_views.Battle.SizeRate;
        if (!IsEnemy) m_touch.EnableLongClick();
        m_signTouch = new SceneObject("Sign", m_touch.Object);
        m_signTouch.Add<CircleCollider>().Radius = SkillSignRadius;
    }

    void UpdateTouch()
    {
        m_touch.Object.IsActive = CanBeTouched;
        if (!m_touch.Object.IsActive) return;

        var place = Fighter.GetPosition();
        var middle = (Fighter.Data is EnemyData enemy ? enemy.UiOffset : MiddleOfUnit) * m_views.Battle.SizeRate;
        m_touch.Place.LocalPosition = new Vector3(place + Floating + middle,
            SortLayer.GetDepth(SortLayer.Type.Character) + place.Y * Global.DepthY + (IsEnemy ? EnemyTouchDepth : 0f));
        // The sign lies in front of the unit's neighbours, but never hides a lit circle.
        m_signTouch.IsActive = SkillSignPlace != null;
        if (SkillSignPlace is { } sign)
            m_signTouch.Place.LocalPosition =
                new Vector3(sign, SortLayer.GetDepth(SortLayer.Type.FieldToken)) - m_touch.Place.LocalPosition;
    }
}
