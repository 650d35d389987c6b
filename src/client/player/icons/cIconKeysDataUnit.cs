/*
 * Wraps a unit's data and number for lists; paths, texts, sort keys and filter values are worked
 * out from the data on each read. OwnUnits and OwnSupportUnits pass the player's numbers and a
 * factory method to CreateKeyData. Its result is lazy: each pass calls the factory again and
 * yields new records, so copy it to a list to keep one set. What the id means depends on the list,
 * which matters for members that look it up in UserData. The icon type selects the suffixes of the
 * pictures, so ChangeIconType changes the paths as well.
 */
namespace kvo.client.player;

/// <summary>A unit or a support unit.</summary>
/// <param name="id">The number of the player's unit, or the card's id in lists of cards.</param>
public class cIconKeysDataUnit(eIconType type, CharacterDataBase unitData, int id) : cIconKeysData(type), IFilteredUnit
{
    const int MostOfOneCard = 5;

    /// <summary>All units of the player, as entries of a list.</summary>
    public static IEnumerable<cIconKeysDataUnit> OwnUnits =>
        CreateKeyData(UserData.Instance.GetAllUnitInvIds(), GameDataFactory.Instance.CreatePossUnitFromInvId);

    /// <summary>All support units of the player, as entries of a list.</summary>
    public static IEnumerable<cIconKeysDataUnit> OwnSupportUnits =>
        CreateKeyData(UserData.Instance.GetAllPossBomData().Select(static bom => bom.InvId),
            GameDataFactory.Instance.CreatePossBomFromInvId);

    public int Id => id;
    public CharacterDataBase UnitData => unitData;
    public virtual bool IsBomUnitIcon => unitData.IsBom;
    public virtual cUnitCard? UnitCard => GameDataFactory.Instance.GetUnitCard(unitData.Id, eBattleObjectType.Player);

    public override string BackPath => unitData.Attribute.GetFaceIconBackPath(Suffix);
    public override string IconPath => PathOf(unitData.ResourceId);
    public override string IconOriginPath => PathOf(unitData.OriginResourceId);
    public override string FramePath => unitData.RarityData.GetFramePath(Suffix);
    public override string? EffectPath => unitData.Attribute.GetFaceIconEffectPath();
    public override string IconName => unitData.FullName;
    public override int RarityId => unitData.Rarity;
    public override string GetIconName() => unitData.FullName;
    /// <summary>
    /// Gives 1 or 0, not a count. It reads the id as a card's id, and looks among support units or
    /// units depending on IsBomUnitIcon.
    /// </summary>
    public override long GetPossNum() =>
        (IsBomUnitIcon
            ? UserData.Instance.GetPossBomFromCardId(id) : UserData.Instance.GetPossUnitFromCardId(id)) == null ? 0 : 1;
    public override long GetMaxPossNum() => MostOfOneCard;
    public override string GetText() =>
        GameDataFactory.Instance.GetPictureBookData(unitData.PictureTextId)?.IconText ?? "";
    /// <summary>
    /// Only the number is compared, so records from different lists match if their ids do.
    /// cIconKeysDataFriend also compares the lender's code.
    /// </summary>
    public override bool Equals(cIconKeysData? data) => data is cIconKeysDataUnit other && other.Id == id;

    /// <summary>
    /// Returns the key by which a list compares its units. The type of the key differs between
    /// cases, so compare only keys made for the same sort type; a number compared with a string
    /// throws. Values that only PlayerData has become 0 for other units.
    /// </summary>
    public override IComparable GetComparison(eSortType sortType)
    {
        var unit = unitData as PlayerData;
        switch (sortType)
        {
            case eSortType.Rarity: return unitData.RarityData.orderVal;
            case eSortType.Attribute: return unitData.Attribute;
            case eSortType.Class: return unitData.ClassId;
            // For support units, the level of the skill is sorted and shown instead.
            case eSortType.Level: return IsBomUnitIcon ? unit?.SkillLevel ?? 0 : unitData.Level;
            case eSortType.Rank: return unit?.Rank ?? 0;
            case eSortType.Get: return id;
            case eSortType.Id: return unitData.PictureTextId;
            case eSortType.AttributeEqual: return unitData.Attribute.Id;
            case eSortType.Name: return unitData.Kana;
            case eSortType.HP: return unitData.Life;
            case eSortType.AttackPower: return unitData.Power;
            case eSortType.DefensePower: return unitData.Defense;
            case eSortType.MagicDefensePower: return unitData.MagicDefense;
            case eSortType.BlockCount: return unitData.BlockNum;
            case eSortType.AttackRange: return unitData.AttackRange;
            case eSortType.AttackSpeed: return unitData.AttackSpeed;
            case eSortType.SortieCost: return unit?.Cost ?? 0;
            case eSortType.ExSkillLevel: return unit?.SkillLevel ?? 0;
            case eSortType.AwakingAbilityCount: return unit?.GetAwakeAbility().Length ?? 0;
            // A bool key: false comes before true, so units in a deck are last in ascending order.
            case eSortType.DeckState: return IsInDeck;
            case eSortType.Acquired: return 0;
            default:
                // An unknown sort type is logged and gives equal keys, so the sort itself still
                // runs.
                Log.Error($"ソート条件の文字列が存在しません {sortType}");
                return 0;
        }
    }

    /// <summary>Changes the kind of icon. Only kinds that show a whole unit are allowed.</summary>
    public override void ChangeIconType(eIconType type)
    {
        // Other kinds leave IconType as it was, without an error.
        if (type is eIconType.Player or eIconType.Unit or eIconType.PictureUnit or eIconType.NovelUnit
            or eIconType.DeckUnit or eIconType.UnitList)
            IconType = type;
    }

    // Values for filters
    public int AttributeId => unitData.Attribute.Id;
    public int ClassId => unitData.ClassId;
    public int Rarity => unitData.Rarity;
    public eDamageCalcType HitType => unitData.HitType;
    public CharacterType.Move? MoveType => (unitData as PlayerData)?.MoveType;
    public eSummonPointType? SummonType => (unitData as PlayerData)?.SummonType;
    /// <summary>
    /// The lock is looked up only once IsOwn has accepted the record, because the id can also be a
    /// card's number or belong to a lent unit.
    /// </summary>
    public bool IsLocked => UserData.Instance.IsOwn(this) && UserData.Instance.IsLocked(id);
    /// <summary>
    /// Deck 0 stands for any deck.
    /// </summary>
    public bool IsInDeck => UserData.Instance.IsOwn(this)
        && UserData.Instance.IsFormationSetted(id, IsBomUnitIcon, deckId: 0);

    /// <summary>Entries of a list for these numbers. Those that don't exist are left out.</summary>
    public static IEnumerable<cIconKeysDataUnit> CreateKeyData(IEnumerable<int> ids,
        Func<int, CharacterDataBase?> create) =>
        from id in ids
        let unit = create(id)
        where unit != null
        select new cIconKeysDataUnit(eIconType.UnitList, unit, id);

    string Suffix => IconType.GetSuffix(unitData);
    /// <summary>
    /// IconPath and IconOriginPath share this and differ only in the resource id; illustration and
    /// face suffix are the same for both.
    /// </summary>
    string PathOf(int resourceId) =>
        cCharacterResourcePath.GetIconPath(resourceId, (int)unitData.PictureDrawIllust, IconType.GetFaceSuffix());
}
