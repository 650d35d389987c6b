namespace kvo.client.player;

/// <summary>
/// The usual icon of a unit. Lists use it for one unit after the other. Values and texts are cleared for each unit;
/// the lock, the mark for new units and other marks stay until the list sets them.
/// </summary>
public class UnitIcon : UnitIconBase
{
    const int LongestName = 7;

    [Template] cIconFaceUnit m_face = null!;

    public int Id => ((cIconKeysDataUnit)Data!).Id;

    public override void RegistFadeObject(cTimelineIconPartsFadeController partsFadeController) =>
        partsFadeController.Regist(m_face);

    /// <summary>Shows one of the player's own units in a list: new, locked, in a deck, and with values.</summary>
    /// <param name="deckId">The deck whose units are marked; 0 for any deck, null for no such marks.</param>
    public void ShowOwn(int? deckId, params ReadOnlySpan<eUnitIconFaceType> types)
    {
        UpdateStateText(deckId != null, deckId ?? 0);
        DrawNewObject(UserData.Instance.IsNewface((cIconKeysDataUnit)Data!));
        DrawLockObject(UserData.Instance.IsLocked(Id));
        ShowFooterStatus(types);
    }

    /// <summary>Shows values at the bottom of the icon. Several are shown in turn, none clears them.</summary>
    public void ShowFooterStatus(params ReadOnlySpan<eUnitIconFaceType> types)
    {
        m_face.ClearStatus();
        foreach (var type in types)
        {
            if (type is eUnitIconFaceType.None or eUnitIconFaceType.ThumbnailOnly or eUnitIconFaceType.Hide
                or eUnitIconFaceType.GeneralNumber)
                continue;

            var text = FooterText(type);
            bool isStoryCount = type == eUnitIconFaceType.StoryRewardCounter;
            m_face.ShowStatus(type, !isStoryCount || text != "0", text, type.GetLabel());
            if (isStoryCount) m_face.SetStoryRewardCounterWhite();
        }
    }

    public void ShowGeneralNumber(long number) =>
        m_face.ShowStatus(eUnitIconFaceType.GeneralNumber, isShow: true, number.ToString(), "");
    public void ActiveFooterStatus(eUnitIconFaceType type, bool active) => m_face.ShowStatus(type, active, "", "");
    public void ShowLevel(int level) => m_face.SetLevel(level);
    public void ShowAttr(bool isShow) => m_face.SetAttr(UnitData?.Attribute.GetTypeIconPath() ?? "", isShow);
    public void ShowJob(bool isShow) =>
        m_face.SetJob(UnitData == null ? "" : CharacterType.GetJobIconPath(UnitData.ClassId), isShow);
    public void DrawLockObject(bool set) => m_face.SetLock(set);
    public void DrawNewObject(bool set) => m_face.SetNew(set);
    public void DrawPointUp(bool set) => m_face.SetPointUp(set);

    /// <summary>Marks a unit that is part of this deck, or of any deck if the number is below 1.</summary>
    public void UpdateStateText(bool set, int deckId)
    {
        bool isInDeck = set && UserData.Instance.IsFormationSetted(Id, UnitData is { IsBom: true }, deckId);
        IconRightTop.ShowStatus(eRightTopText.Formation, isInDeck, "", "");
        IconRightTop.ShowStatus(eRightTopText.Activity, isShow: false, "", "");
    }

    public void SetCenterLimitText(string? text) =>
        IconCenter.ShowStatus(eIconCenterText.LimitCount, !string.IsNullOrEmpty(text), text, "");

    public void SetTopItemNum(bool isShow, long itemNum, string iconPath, bool isAnimation)
    {
        m_face.SetTopIconNum(isShow, itemNum, iconPath);
        m_face.SetTopIconNumAnimation(isAnimation);
    }

    /// <summary>
    /// Says what another unit would gain from this one as material, because of the same rarity or the same skill.
    /// </summary>
    public void UpdateMaterialText(int targetIndex)
    {
        var target = Owned(targetIndex);
        var own = Owned(Id);
        IconCenter.ShowStatus(eIconCenterText.NotBattle, isShow: false, "", "");
        IconCenter.ShowStatus(eIconCenterText.CostExp, target != null && target.Rarity == own?.Rarity, "", "");
        IconCenter.ShowStatus(eIconCenterText.SkillExp, target != null && target.SkillId == own?.SkillId, "", "");

        static PlayerData? Owned(int id) =>
            UserData.Instance.GetPossUnitFromInvId(id) is { } unit
                ? GameDataFactory.Instance.CreatePlayerData(unit, isRental: false) : null;
    }

    protected override void SetData(cIconKeysDataUnit unit)
    {
        m_face.ClearStatus();
        ShowUnit(unit, unit.UnitData);
        m_face.SetRound(unit.IsBomUnitIcon);
        ShowAttr(!unit.IsBomUnitIcon);
        bool isToken = unit.UnitData.IsToken;
        ShowJob(!isToken);
        // A unit that hasn't changed its class yet has no star.
        int rank = (unit.UnitData as PlayerData)?.Rank ?? 0;
        m_face.SetRank(rank.ToString(), !isToken && rank > 0);
        if (isToken) Icon?.ShowEffect(false);
    }

    /// <summary>Shows a costume with the signs of its unit. It has no level.</summary>
    protected override void SetData(cIconKeysDataUnitSkin skin)
    {
        m_face.ClearStatus();
        ShowUnit(skin, skin.UnitData);
        m_face.SetRound(false);
        ShowAttr(true);
        ShowJob(true);
        m_face.SetRank("", isShow: false);
    }

    string FooterText(eUnitIconFaceType type)
    {
        var player = UnitData as PlayerData;
        long? number = type switch
        {
            eUnitIconFaceType.Level => player is { IsBom: true } ? player.SkillLevel : player?.Level,
            eUnitIconFaceType.Cost or eUnitIconFaceType.SortieCost => player?.Cost,
            eUnitIconFaceType.FriendPoint => player?.GetRentalCost(),
            eUnitIconFaceType.Stock or eUnitIconFaceType.Stock2 => (UnitData as TokenData)?.Stock,
            eUnitIconFaceType.StoryRewardCounter =>
                UnitData == null ? 0 : UserData.Instance.StoryState.GetUnreadUnitStories(UnitData.Id).Count(),
            eUnitIconFaceType.PictureId => UnitData?.PictureTextId,
            eUnitIconFaceType.ExSkillLevel => player?.SkillLevel,
            eUnitIconFaceType.AwakingAbilityCount => player?.GetAwakeAbility().Length,
            eUnitIconFaceType.HP => UnitData?.Life,
            eUnitIconFaceType.AttackPower => UnitData?.Power,
            eUnitIconFaceType.DefensePower => UnitData?.Defense,
            eUnitIconFaceType.MagicDefensePower => UnitData?.MagicDefense,
            eUnitIconFaceType.BlockCount => UnitData?.BlockNum,
            eUnitIconFaceType.AttackRange => player?.drawRange ?? UnitData?.AttackRange,
            eUnitIconFaceType.AttackSpeed => UnitData?.AttackSpeed,
            _ => null,
        };
        if (type == eUnitIconFaceType.Name) return Shortened(UnitData?.FullName ?? "");
        return number?.ToString() ?? "";
    }

    /// <summary>A unit's name without the nickname before it.</summary>
    static string Shortened(string fullName)
    {
        var name = fullName[(fullName.LastIndexOf('】') + 1)..];
        return name.Length > LongestName ? name[..(LongestName - 1)] + "…" : name;
    }
}
