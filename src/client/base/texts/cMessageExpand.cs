/*
 * Turns message ids and buff types into texts that are ready to show. GetMessage does the look-up:
 * it picks a table, takes the entry of the id from it and joins that with the arguments. GetText
 * keeps only the message of the result, and GetBuffMessage first translates the buff type into an
 * id. Where no table or no id is found, the result is built from an empty entry, so callers get a
 * MessageData object and not null.
 */
namespace kvo.client;

/// <summary>The texts that the program itself needs, by their ids.</summary>
public static class cMessageExpand
{
    /// <summary>
    /// GetBuffMessage treats a type that is missing here as a buff without a text, so a new buff
    /// type stays silent until it gets an entry. For example, LifeRatePlus leads to
    /// FLY_TEXT_BUFF_HP_RATE, which GetMessage then looks up. A type listed twice would raise no
    /// error: the later entry would replace the earlier one.
    /// </summary>
    static readonly Dictionary<eBuffType, eMessage> BuffMessages = new()
    {
        [eBuffType.LifeRatePlus] = eMessage.FLY_TEXT_BUFF_HP_RATE,
        [eBuffType.LifeActualPlus] = eMessage.FLY_TEXT_BUFF_HP_ACTUAL,
        [eBuffType.PowerRatePlus] = eMessage.FLY_TEXT_BUFF_ATK_RATE,
        [eBuffType.PowerActualPlus] = eMessage.FLY_TEXT_BUFF_ATK_ACTUAL,
        [eBuffType.DefenseRatePlus] = eMessage.FLY_TEXT_BUFF_DEF_RATE,
        [eBuffType.DefenseActualPlus] = eMessage.FLY_TEXT_BUFF_DEF_ACTUAL,
        [eBuffType.MagicResistRatePlus] = eMessage.FLY_TEXT_BUFF_MAGDEF_RATE,
        [eBuffType.MagicResistActualPlus] = eMessage.FLY_TEXT_BUFF_MAGDEF_ACTUAL,
        [eBuffType.MoveSpeedRatePlus] = eMessage.FLY_TEXT_BUFF_MOVSPD_RATE,
        [eBuffType.MoveSpeedActualPlus] = eMessage.FLY_TEXT_BUFF_MOVSPD_ACTUAL,
        [eBuffType.AttackSpeedRatePlus] = eMessage.FLY_TEXT_BUFF_ATKSPD_RATE,
        [eBuffType.AttackSpeedActualPlus] = eMessage.FLY_TEXT_BUFF_ATKSPD_ACTUAL,
        [eBuffType.AttackIntervalRateMinus] = eMessage.FLY_TEXT_BUFF_ATKINT_RATE,
        [eBuffType.AttackIntervalActualMinus] = eMessage.FLY_TEXT_BUFF_ATKINT_ACTUAL,
        [eBuffType.AttackRangeRatePlus] = eMessage.FLY_TEXT_BUFF_ATKRNG_RATE,
        [eBuffType.AttackRangeActualPlus] = eMessage.FLY_TEXT_BUFF_ATKRNG_ACTUAL,
        [eBuffType.AttackCountActualPlus] = eMessage.FLY_TEXT_BUFF_ATKCNT_ACTUAL,
        [eBuffType.TargetCountActualPlus] = eMessage.FLY_TEXT_BUFF_TARGET,
        [eBuffType.StunResistanceActualPlus] = eMessage.FLY_TEXT_BUFF_RES_STUN,
        [eBuffType.PetrifactionResistanceActualPlus] = eMessage.FLY_TEXT_BUFF_RES_PETRI,
        [eBuffType.PoisonResistanceActualPlus] = eMessage.FLY_TEXT_BUFF_RES_POISON,
        [eBuffType.BlowOffResistanceActualPlus] = eMessage.FLY_TEXT_BUFF_RES_BLOWOFF,
        [eBuffType.KnockBackResistanceActualPlus] = eMessage.FLY_TEXT_BUFF_RES_KNOCKBACK,
        [eBuffType.StunTerminalResistanceActualPlus] = eMessage.FLY_TEXT_BUFF_RES_STUN_TIME,
        [eBuffType.PetrifactionTerminalResistanceActualPlus] = eMessage.FLY_TEXT_BUFF_RES_PETRI_TIME,
        [eBuffType.PoisonDamageResistanceActualPlus] = eMessage.FLY_TEXT_BUFF_RES_POISON_DMG,
        [eBuffType.BaseStatusResistanceActualPlus] = eMessage.FLY_TEXT_BUFF_RES_BASE_PARAM,
        [eBuffType.MoveSpeedResistanceActualPlus] = eMessage.FLY_TEXT_BUFF_RES_MOVSPD,
        [eBuffType.AttackSpeedResistanceActualPlus] = eMessage.FLY_TEXT_BUFF_RES_ATKSPD,
        [eBuffType.AttackIntervalResistanceActualPlus] = eMessage.FLY_TEXT_BUFF_RES_ATKINT,
        [eBuffType.StunInvalid] = eMessage.FLY_TEXT_BUFF_INVALID_STUN,
        [eBuffType.PetrifactionInvalid] = eMessage.FLY_TEXT_BUFF_INVALID_PETRI,
        [eBuffType.SpiderNetInvalid] = eMessage.FLY_TEXT_BUFF_INVALID_SPIDER,
        [eBuffType.PoisonInvalid] = eMessage.FLY_TEXT_BUFF_INVALID_POISON,
        [eBuffType.BlowOffInvalid] = eMessage.FLY_TEXT_BUFF_INVALID_BLOWOFF,
        [eBuffType.KnockBackInvalid] = eMessage.FLY_TEXT_BUFF_INVALID_KNOCKBACK,
        [eBuffType.EntanglementInvalid] = eMessage.FLY_TEXT_BUFF_INVALID_ENTANGLEMENT,
    };

    /// <summary>
    /// The text for an id, with its title. Before the messages have loaded, it comes from a copy in the program.
    /// </summary>
    public static MessageData GetMessage(eMessage common, params object[] args)
    {
        // The table is chosen anew in each call, so texts come from the loaded messages as soon as
        // the cache has them. The parentheses matter: ?? binds more tightly than ?:, so without
        // them a manager that exists but has no cached table would yield null instead of falling
        // back to the built-in copy. Without a current host the result is null as well.
        var table = (DataBaseManager.Exists
            ? DataBaseManager.Instance.LoadFromCache<cMessageDataTable>("message_data.asset") : null)
            ?? GameHost.Current?.Assets.LoadBuiltIn<cMessageDataTable>("OnMemoryData/message_data");
        // With no table at all, an empty entry takes its place, and the arguments are passed on in
        // either case.
        return new MessageData(table == null ? new cMessageData() : table.GetData(common), args);
    }

    /// <summary>The text for an id without its title.</summary>
    public static string GetText(eMessage common, params object[] args) => GetMessage(common, args).message;

    /// <summary>
    /// The text that appears over a fighter when a buff takes effect. Many kinds of buffs have none.
    /// </summary>
    public static MessageData GetBuffMessage(eBuffType type, params object[] args) =>
        BuffMessages.TryGetValue(type, out var message)
            ? GetMessage(message, args) : new MessageData(new cMessageData(), args);
}
