/*
 * Stores marker placements under a character id and a marker type together, and turns them into
 * vectors. NaN in a setting marks a component as not set, and CreateSettingData decides this for
 * each axis on its own. GetOffsetPosition builds on both, with zero as the value to fall back on.
 */
namespace kvo.database;

public sealed class cCharacterUIOffsetDataTable : DataTable<cCharacterUIOffsetData>
{
    public enum Type
    {
        None = -1,
        OverheadDefault = 0,
        EffectDefault = 1,
        StunEffect = 2,
        BlowOffCenter = 3,
        TokenLeg = 4,
        TokenGround = 5,
        TokenFly = 6,
    }

    /// <summary>
    /// The key travels as a tuple argument, so the static lambda captures nothing and a lookup
    /// allocates no closure.
    /// </summary>
    public cCharacterUIOffsetData? GetData(int id, Type type) =>
        Find((id, type), static (row, key) => row.id == key.id && row.type == key.type);

    /// <summary>Combines the setting with the present value, which is kept where the setting has none.</summary>
    public static Vector3 CreateSettingData(Vector3 present, Vector3 setting) => new(
        float.IsNaN(setting.X) ? present.X : setting.X,
        float.IsNaN(setting.Y) ? present.Y : setting.Y,
        float.IsNaN(setting.Z) ? present.Z : setting.Z);

    /// <summary>
    /// A pos of (NaN, 2, 0) becomes (0, 2, 0); without a row the result is zero as well, never NaN
    /// from a missing setting.
    /// </summary>
    public Vector3 GetOffsetPosition(int id, Type type) =>
        GetData(id, type) is { } row ? CreateSettingData(Vector3.Zero, row.baseData.pos) : Vector3.Zero;
}
