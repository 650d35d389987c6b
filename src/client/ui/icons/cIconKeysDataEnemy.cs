/*
 * Lets an enemy be shown as an icon record, for example by EnemyIcon. The constructor creates the
 * enemy from its id and strength and throws if there is none, so the other members can rely on
 * EnemyData. Background, frame and effect come from one fixed attribute and rarity, the face from
 * the enemy's resource id.
 */
namespace kvo.client.ui;

/// <summary>An enemy, with the strength that it has in the quest.</summary>
/// <param name="enemyRevision">Percent of its usual strength.</param>
public sealed class cIconKeysDataEnemy(eIconType type, int enemyId, int enemyRevision) : cIconKeysData(type)
{
    const int AnyAttribute = 1;

    public EnemyData EnemyData { get; } = GameDataFactory.Instance.CreateEnemyData(enemyId, enemyRevision)
        ?? throw new KeyNotFoundException($"No enemy has the id {enemyId}.");

    // Icons of enemies show neither rarity nor attribute.
    public Rarity Rarity { get; } = GameDataFactory.Instance.GetRarity(CharacterType.RarityType.Unknown);
    public AttributeData Attribute { get; } = GameDataFactory.Instance.GetAttribute(AnyAttribute);

    public int Id => EnemyData.Id;
    public override string BackPath => Attribute.GetFaceIconBackPath(IconType.GetSuffix());
    /// <summary>
    /// Always uses skin 0. Resource id 12 leads to the folder Character/ch_0012/icon_0012_0, as the
    /// id is padded to four digits.
    /// </summary>
    public override string IconPath =>
        cCharacterResourcePath.GetIconPath(EnemyData.ResourceId, 0, IconType.GetFaceSuffix());
    public override string FramePath => Rarity.GetFramePath(IconType.GetSuffix());
    public override string? EffectPath => Attribute.GetFaceIconEffectPath();
    public override string IconName => EnemyData.FullName;
    public override int RarityId => Rarity.id;
    /// <summary>
    /// Ignores the Exclude flag, so setting that doesn't change this answer.
    /// </summary>
    public override bool IsExclude() => false;
    public override string GetIconName() => EnemyData.FullName;
    public override long GetPossNum() => 1;
    public override long GetMaxPossNum() => 1;
    public override string GetText() =>
        GameDataFactory.Instance.GetPictureBookData(EnemyData.PictureTextId)?.IconText ?? "";
    /// <summary>
    /// Compares only the id: the same enemy at 100 and at 150 percent counts as equal.
    /// </summary>
    public override bool Equals(cIconKeysData? data) =>
        data is cIconKeysDataEnemy other && other.EnemyData.Id == EnemyData.Id;
    public override IComparable GetComparison(eSortType sortType) => 0;
}
