/*
 * Stores the conditions of a character as bits of one number, so that several can be combined with
 * | and tested with &. IsValid and IsAilment work on such combinations. IsUseFlyText and ToName
 * compare the whole value instead, so they are meant for one condition at a time.
 */
namespace kvo.battle;

/// <summary>The conditions of a character. It can be in several at once.</summary>
public static class CharacterStatus
{
    /// <summary>
    /// Each condition needs a bit of its own, that is, a new power of two, or the tests below would
    /// mistake it for another one.
    /// </summary>
    [Flags]
    public enum Type
    {
        None = 0,
        Paralyze = 1,
        TimeStop = 2,
        Flight = 4,
        Covert = 8,
        Incite = 16,
        HitStop = 32,
        Bind = 64,
        Confuse = 128,
        Charm = 256,
        SkillSealed = 512,
        Down = 1024,
        Stun = 2048,
        Petrifaction = 4096,
        SpiderNet = 8192,
        Poison = 16384,
        BlowOff = 32768,
        KnockBack = 65536,
        Entanglement = 131072,
        HealBan = 262144,
        EnchantBan = 524288,
    }

    /// <summary>
    /// The mask for IsAilment: 2048 + 4096 + 16384 = 22528.
    /// </summary>
    const Type Ailments = Type.Stun | Type.Petrifaction | Type.Poison;

    /// <summary>
    /// HitStop and None have no entry, so ToName gives null for them too.
    /// </summary>
    static readonly Dictionary<Type, string> Names = new()
    {
        [Type.Paralyze] = "麻痺",
        [Type.TimeStop] = "停止",
        [Type.Flight] = "飛行",
        [Type.Covert] = "隠密",
        [Type.Incite] = "挑発",
        [Type.Bind] = "移動阻害",
        [Type.Confuse] = "混乱",
        [Type.Charm] = "誘惑",
        [Type.SkillSealed] = "スキル封印",
        [Type.Down] = "ダウン",
        [Type.Stun] = "スタン",
        [Type.Petrifaction] = "石化",
        [Type.SpiderNet] = "蜘蛛糸",
        [Type.Poison] = "毒",
        [Type.BlowOff] = "吹っ飛ばし",
        [Type.KnockBack] = "ノックバック",
        [Type.Entanglement] = "からみつき",
        [Type.HealBan] = "回復禁止",
        [Type.EnchantBan] = "トークン付与不可",
    };

    /// <summary>
    /// All bits of checkType must be set. With 18432 (Stun and Poison), a check for Stun gives true
    /// and one for Stun | Down false. A check for None is true for every value, as it asks for no
    /// bit.
    /// </summary>
    public static bool IsValid(Type type, Type checkType) => (type & checkType) == checkType;
    /// <summary>
    /// One match is enough; an empty list gives false.
    /// </summary>
    public static bool IsValid(Type type, IEnumerable<Type> checkTypes) =>
        checkTypes.Any(checkType => IsValid(type, checkType));
    /// <summary>
    /// One common bit is enough, unlike in IsValid, which asks for all.
    /// </summary>
    public static bool IsAilment(Type type) => (type & Ailments) != 0;

    /// <summary>
    /// Whether the condition is announced by a text. The others can be seen at the character itself.
    /// </summary>
    public static bool IsUseFlyText(Type type) => type is not
        (Type.None or Type.HitStop or Type.SpiderNet or Type.Poison or Type.BlowOff or Type.KnockBack
            or Type.Entanglement or Type.HealBan or Type.EnchantBan);

    /// <summary>The name of a single condition; null for a combination.</summary>
    public static string? ToName(Type type) => Names.GetValueOrDefault(type);
}
