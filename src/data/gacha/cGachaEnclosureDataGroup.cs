/*
 * Puts a banner's ways to draw behind read-only properties; the class itself never assigns the
 * private fields.
 */
namespace kvo.database;

/// <summary>A banner with its ways to draw.</summary>
public sealed class cGachaEnclosureDataGroup
{
    string id = "";
    string enclosure_id = "";
    int priority;
    cGachaEnclosureData[] enclosure = [];
    GACHA_TYPE gachaType;

    public string Id => id;
    public string EnclosureId => enclosure_id;
    public int Priority => priority;
    public cGachaEnclosureData[] Enclosure => enclosure;
    /// <summary>
    /// Reads the group's own gachaType, which is separate from the gacha_type string that each
    /// entry tests.
    /// </summary>
    public bool IsStepupGacha => gachaType == GACHA_TYPE.STEPUP;
}
