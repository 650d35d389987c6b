/*
 * Gives icons, screens and the battle one set of properties to read, whatever kind of character
 * stands behind them. Subclasses supply the values from their own rows, while this class adds
 * defaults for the attack speed and the original pictures. The kind tests derive from the flags in
 * ObjectType, so a subclass sets them by overriding that one property.
 */
namespace kvo.client.player;

/// <summary>
/// One character as icons, screens and the battle see it. Units, support units, tokens and enemies each answer from their own
/// rows; a record is made for one use and dropped with it.
/// </summary>
public abstract class CharacterDataBase
{
    /// <summary>
    /// The starting value of attack speed, to which PlayerData adds the amounts of class and
    /// equipment.
    /// </summary>
    protected const int GenericAttackSpeed = 100;

    /// <summary>
    /// Kept after the first read of RarityData. Rarity as a type is the table row; the property of
    /// that name is the row's number.
    /// </summary>
    Rarity? m_rarity;

    public abstract eBattleObjectType ObjectType { get; }
    public abstract int Id { get; }

    /// <summary>Names the pictures, those of a costume included.</summary>
    public abstract int ResourceId { get; }
    /// <summary>
    /// PlayerData overrides this, so that the card's own number stays readable while a costume
    /// changes ResourceId.
    /// </summary>
    public virtual int OriginResourceId => ResourceId;
    public abstract int PictureTextId { get; }
    public abstract int ClassId { get; }
    public abstract string Nickname { get; }
    public abstract string FullName { get; }
    public abstract string Name { get; }
    public abstract string Kana { get; }
    public abstract AttributeData? Attribute { get; }
    public abstract CharacterType.Gender Gender { get; }
    public abstract int MainTribe { get; }
    public abstract int SubTribe { get; }
    public abstract int DrawSize { get; }
    public abstract bool LookReversed { get; }
    public abstract Color ColorSetting { get; }
    public abstract int Life { get; }
    public abstract int Power { get; }
    public abstract int Defense { get; }
    public abstract int MagicDefense { get; }
    public abstract int Rarity { get; }
    public abstract eDamageCalcType HitType { get; }
    public abstract int AttackRange { get; }
    public virtual int AttackSpeed => GenericAttackSpeed;
    public abstract int AttackInterval { get; }
    public abstract int AttackCount { get; }
    public abstract int TargetNum { get; }
    public abstract eEngageType TargetType { get; }
    public abstract eEngageType ReceiveType { get; }
    public abstract int MissileIndex { get; }
    public abstract int MoveSpeed { get; }
    public abstract CharacterType.Move MoveType { get; }
    public abstract int Level { get; }
    public abstract int MaxLevel { get; }
    public abstract CharacterType.DrawIllust PictureDrawIllust { get; }
    public abstract CharacterType.DrawIllust SdCharaDrawIllust { get; }
    public abstract CharacterType.DrawIllust IconDrawIllust { get; }
    public abstract string TribeName { get; }
    public abstract int ReceiveRange { get; }
    public abstract eSummonPointType SummonType { get; }
    public abstract int BlockNum { get; }
    public abstract int DrawOrder { get; }
    public abstract IEnumerable<cAbilityData> GetAbilityDataList();

    /// <summary>
    /// Looked up once and then kept, so Rarity must not change after the first read.
    /// </summary>
    public Rarity RarityData => m_rarity ??= GameDataFactory.Instance.GetRarity(Rarity);
    /// <summary>
    /// One shared bit with Bom or Token is enough to make this false, whereas HasFlag below needs
    /// all bits of the flag.
    /// </summary>
    public bool IsPureUnit => (ObjectType & (eBattleObjectType.Bom | eBattleObjectType.Token)) == 0;

    /// <summary>So is a support unit.</summary>
    public bool IsToken => ObjectType.HasFlag(eBattleObjectType.Token);
    public bool IsBom => ObjectType.HasFlag(eBattleObjectType.Bom);
}
