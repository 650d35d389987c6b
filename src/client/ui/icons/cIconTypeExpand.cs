namespace kvo.client.ui;

/// <summary>The looks of the different kinds of icons, and how they are created.</summary>
public static class cIconTypeExpand
{
    /// <param name="Suffix">The ending of the background and frame pictures.</param>
    sealed record Kind(string Template, bool IsUnit = false, string FaceSuffix = "", string Suffix = "");

    static readonly Dictionary<eIconType, Kind> Kinds = new()
    {
        [eIconType.Player] = new("PlayerIcon"),
        [eIconType.Unit] = new("UnitIcon", IsUnit: true),
        [eIconType.PictureUnit] = new("UnitIconPicture", IsUnit: true, FaceSuffix: "_s"),
        [eIconType.NovelUnit] = new("UnitIconNovel", IsUnit: true),
        [eIconType.PossEquip] = new("EquipIcon"),
        [eIconType.PossItem] = new("ItemIcon"),
        [eIconType.Remove] = new("RemoveIcon"),
        [eIconType.ViewerItem] = new("ItemIcon"),
        [eIconType.ViewerEquip] = new("EquipIcon"),
        [eIconType.FollowerUnit] = new("UnitIconRental", IsUnit: true),
        [eIconType.FollowerUnitEmpty] = new("UnitIconRentalEmpty", IsUnit: true),
        [eIconType.DeckUnit] = new("DeckIcon", IsUnit: true),
        [eIconType.UnitList] = new("UnitListIcon", IsUnit: true),
        [eIconType.PlayerBom] = new("PlayerBomIcon", IsUnit: true, Suffix: "_Support"),
        [eIconType.Attachable] = new("ItemIcon"),
        [eIconType.Npc] = new("NpcListIcon", Suffix: "_UnitList"),
        [eIconType.ShopIcon] = new("ItemIcon"),
        [eIconType.Enemy] = new("EnemyIcon", IsUnit: true),
        [eIconType.EnemyPicture] = new("EnemyIconPicture", IsUnit: true, FaceSuffix: "_s"),
    };

    /// <summary>The path of the template; empty for kinds without one.</summary>
    public static string GetPrefabName(this eIconType type) =>
        Kinds.TryGetValue(type, out var kind) ? $"UI/Icon/{kind.Template}.prefab" : "";

    public static bool IsUnit(this eIconType type) => Kinds.TryGetValue(type, out var kind) && kind.IsUnit;

    public static string GetSuffix(this eIconType type) => Kinds.TryGetValue(type, out var kind) ? kind.Suffix : "";

    /// <summary>
    /// The ending of the frame's file name. It is different for units and support units where they share an icon.
    /// </summary>
    public static string GetSuffix(this eIconType type, CharacterDataBase? unitData) =>
        type is not (eIconType.Player or eIconType.FollowerUnit or eIconType.DeckUnit
            or eIconType.UnitList or eIconType.PlayerBom) ? ""
        : unitData is { IsPureUnit: true } ? "_UnitList"
        : "_Support";

    /// <summary>The ending of the face's file name. Small icons have smaller pictures.</summary>
    public static string GetFaceSuffix(this eIconType type) =>
        Kinds.TryGetValue(type, out var kind) ? kind.FaceSuffix : "";

    /// <summary>Creates an icon, and loads its template if necessary. The callback gets the finished icon.</summary>
    public static Routine? CreateIcon(this eIconType type, cIconKeysData keyData, Action<SummonIcon>? callback) =>
        GeneralResourceLoader.Instance.LoadAssetAsync<SummonIcon>(type.GetPrefabName(), template =>
        {
            if (template == null || callback == null) return;

            var icon = Copy(template);
            icon.Setup(keyData);
            callback(icon);
        });

    /// <summary>
    /// Creates an icon at once, as all templates are loaded with the first scene. Here <paramref name="onSetup"/> is
    /// called before the record is shown.
    /// </summary>
    public static SummonIcon CreateIconFromCache(this eIconType type, cIconKeysData keyData,
        Action<SummonIcon>? onSetup = null)
    {
        var template = GeneralResourceLoader.Instance.LoadAssetFromCache<SummonIcon>(type.GetPrefabName())
            ?? throw new InvalidOperationException($"{type.GetPrefabName()} isn't in stock for a {type} icon.");
        var icon = Copy(template);
        onSetup?.Invoke(icon);
        icon.Setup(keyData);
        return icon;
    }

    static SummonIcon Copy(SummonIcon template) => template.Object.Copy().Get<SummonIcon>()!;
}
