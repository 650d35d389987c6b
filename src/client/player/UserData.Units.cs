using ServerData;

namespace kvo.client.player;

/// <summary>The player's units, their costumes, and those that are lent to friends. Units are never lost.</summary>
public sealed partial class UserData
{
    readonly UnitStock m_units = new();
    readonly UnitStock m_boms = new();
    List<CharacterSkin> m_CharacterSkin = [];
    int[] m_lendUnitIds = new int[3];

    /// <summary>All units of the player, in the order in which they arrived.</summary>
    public IReadOnlyCollection<UnitBasisData> GetAllPossUnitData() => m_units.All;
    public IReadOnlyCollection<UnitBasisData> GetAllPossBomData() => m_boms.All;
    public IEnumerable<int> GetAllUnitInvIds() => m_units.InvIds;
    public IEnumerable<int> GetAllPossUnitInvIds() => m_units.InvIds;

    /// <summary>
    /// Whether the player has begun today. New players aren't told everything at once. Units from a clock that was
    /// ahead don't make a player new.
    /// </summary>
    public bool IsFirstDay => m_units.All.All(static unit =>
        ClientTime.GetPrevBeginningOfDay(unit.Since) == ClientTime.GetPrevBeginningOfDay());
    public IEnumerable<int> GetAllCharaIds() => m_units.All.Select(static unit => unit.CharaId);

    public UnitBasisData? GetPossUnitFromInvId(int invId) => m_units.Find(invId);
    public UnitBasisData? GetPossBomFromInvId(int invId) => m_boms.Find(invId);
    public UnitBasisData? GetPossUnitFromCardId(int cardId) => m_units.FindCard(cardId);
    public UnitBasisData? GetPossBomFromCardId(int cardId) => m_boms.FindCard(cardId);

    /// <summary>The number of the player's unit with that card. The player has to have one.</summary>
    public int GetUnitIdToInvId(int cardId) => m_units.FindCard(cardId)!.InvId;

    public List<UnitBasisData>? GetPossUnitsFromInvIds(int[]? ids) =>
        ids?.Select(m_units.Find).OfType<UnitBasisData>().ToList();
    public int GetPossessUnitCount(int cardId) => m_units.All.Count(unit => unit.CharaId == cardId);
    public bool IsPossessUnit(int invId) => m_units.Find(invId) != null;

    /// <summary>The most units that a player can have.</summary>
    public static int UnitPossessMax =>
        ExtraDefine.GetDefineData(ExtraDefine.Int.Game_PlayerProp_UnitPossessRealMax);

    /// <summary>The number of units and their limit, as a text.</summary>
    public string GetUnitAllPossNum() =>
        cMessageExpand.GetText(eMessage.COMMON_SLASH_NUMBER, m_units.All.Count, UnitPossessMax);

    public int GetMissionBomSkilLevel(int cardId) =>
        m_boms.FindCard(cardId) is { } bom ? bom.Skills[bom.ActiveSkillIndex].Level : 0;

    /// <summary>The highest level among the player's units with this job; 0 if there is none.</summary>
    public int GetMissionJobSystemMaxLevel(int jobSystemId) => m_units.All
        .Select(static unit => GameDataFactory.Instance.CreatePlayerData(unit, isRental: false))
        .Where(unit => unit?.JobSystemId == jobSystemId)
        .Max(static unit => (int?)unit!.Level) ?? 0;

    public void SetUnitData(IEnumerable<PlayerUnit> units) => m_units.Set(units);
    public void SetBomData(IEnumerable<PlayerUnit> boms) => m_boms.Set(boms);

    // Marks for new units

    public bool IsNewface(eBattleObjectType objectType, int index) => StockOf(objectType).NewFaces.Contains(index);
    public bool IsNewface(cIconKeysDataUnit keyData) =>
        IsOwn(keyData) && IsNewface(keyData.UnitData.ObjectType, keyData.Id);

    /// <summary>Whether the last reply with units has brought this one for the first time.</summary>
    public bool IsNewcomer(int cardId) =>
        m_units.FindCard(cardId) is { } unit && m_units.NewFaces.Contains(unit.InvId);

    /// <summary>Removes the mark from a unit. False when it had none.</summary>
    public bool HaveSeenFace(eBattleObjectType objectType, int index) => StockOf(objectType).NewFaces.Remove(index);
    public bool HaveSeenFace(cIconKeysDataUnit keyData) =>
        IsOwn(keyData) && HaveSeenFace(keyData.UnitData.ObjectType, keyData.Id);

    /// <summary>
    /// Whether a list's record stands for one of the player's own units. In lists of cards and of friends' units, its
    /// number may be that of another one.
    /// </summary>
    public bool IsOwn(cIconKeysDataUnit keyData) =>
        StockOf(keyData.UnitData.ObjectType).Find(keyData.Id)?.CharaId == keyData.UnitData.Id;

    // Locks

    public bool IsLocked(int invId) => m_units.Find(invId) is { IsLocked: true };
    public void UpdateLock(int invId, bool isLocked) => m_units.Find(invId)?.IsLocked = isLocked;

    // The unit that is shown at home

    /// <summary>
    /// The unit that is shown at home. In spite of the name this is the whole record, with what the unit wears now.
    /// </summary>
    public UnitBasisData HomeUnitId
    {
        get => m_units.Find(field.InvId) ?? field;
        private set;
    } = new(new PlayerUnit());
    public CharacterType.DrawIllust homeUnitDrawIllust { get; private set; } = CharacterType.DrawIllust.None;

    public void UpdateHomeUnit()
    {
        if ((m_units.FindCard(HomePrefs.FavoriteUnitCardId) ?? m_units.All.FirstOrDefault()) is not { } unit) return;

        HomeUnitId = unit;
        homeUnitDrawIllust = CharacterType.DrawIllust.Normal;
        Notify(Param.HomeUnit);
    }

    // Costumes

    public CharacterSkin? GetSkin(int charaId) => m_CharacterSkin.Find(skin => skin.CharaId == charaId);
    public void SetSkin(CharacterSkin skin) => m_CharacterSkin.Add(skin);
    public bool HasSkin(int charaId, int skinId) =>
        m_CharacterSkin.Exists(skin => skin.CharaId == charaId && skin.HaveSkinIds.Contains(skinId));
    public bool HasSkin(int charaId) => GetSkin(charaId) is { HaveSkinIds.Count: > 0 };

    public void AddSkin(int charaId, int skinId)
    {
        if (GetSkin(charaId) is not { } skin) m_CharacterSkin.Add(new CharacterSkin(charaId, 0, [skinId]));
        else if (!skin.HaveSkinIds.Contains(skinId)) skin.HaveSkinIds.Add(skinId);
    }

    /// <summary>Adds the costumes among the items of a reply.</summary>
    public void AddSkins(IEnumerable<PlayerItem> items)
    {
        foreach (var item in items)
            if (item.count > 0 && item.rid.StartsWith(cWalletManager.UnitSkinItem, StringComparison.Ordinal)
                && cIconKeysDataUnitSkin.GetUnitIdAndSkinId(item.rid) is ( > 0, > 0) and var (unitId, skinId))
                AddSkin(unitId, skinId);
    }

    public void SetSkins(IEnumerable<CharacterSkin> skins) => m_CharacterSkin = [.. skins];

    // Units that are lent to friends

    public int[] LendUnitIds => m_lendUnitIds;
    public int GetLendUnitInvIds(int slot) => m_lendUnitIds[slot];
    public void UpdateLendUnit(int slot, int id) => m_lendUnitIds[slot] = id;
    public void UpdateLendUnits(IEnumerable<int> ids) => m_lendUnitIds = [.. ids];
    public List<UnitBasisData?> GetLendUnits() => [.. m_lendUnitIds.Select(m_units.Find)];

    UnitStock StockOf(eBattleObjectType objectType) => objectType.Has(eBattleObjectType.Bom) ? m_boms : m_units;
}
