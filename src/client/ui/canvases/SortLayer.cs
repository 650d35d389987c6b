/*
 * Turns named layers into depths and writes them to an object's Z. The enum values are the depths
 * themselves, so changing one moves everything drawn on that layer.
 */
namespace kvo.client.ui;

/// <summary>
/// The depths of things in the world; smaller is nearer. The UI lies at <see cref="Type.CanvasUI"/>.
/// </summary>
public static class SortLayer
{
    public enum Type
    {
        None = 0,
        Frontmost = 100,
        CanvasUITop = 150,
        CanvasUI = 200,
        RangeCircle = 250,
        TargetPointer = 300,
        SkillNotice = 390,
        LifeBar = 400,
        Omen = 425,
        FlyText = 450,
        Weather = 475,
        Missile = 500,
        Treasure = 550,
        Effect = 600,
        FieldToken = 650,
        Character = 700,
        SpecialActionOmen = 750,
        SummonPoint = 800,
        BackGround = 900,
        Max = 901,
    }

    /// <summary>
    /// Both ends are excluded: None, Max and numbers outside them give 0, while BackGround gives
    /// 900.
    /// </summary>
    public static int GetDepth(Type type) => type is > Type.None and < Type.Max ? (int)type : 0;

    public static void SetDepth(SceneObject target, Type type) => SetDepth(target, GetDepth(type));

    /// <summary>
    /// Replaces only the local Z, so the depth counts from the parent.
    /// </summary>
    public static void SetDepth(SceneObject target, int depth) =>
        target.Place.LocalPosition = target.Place.LocalPosition with { Z = depth };
}
