/*
 * Supplies an enemy icon's footer entries to the base class, which finds them by kind and toggles
 * them.
 */
namespace kvo.client.ui;

public enum eEnemyIconFaceType { None = 0, ThumbnailOnly = 1, Hide = 2 }

public sealed class cIconFaceEnemy : cIconPartsBase<eEnemyIconFaceType>
{
    [Template] List<IconObject> m_footer = [];

    protected override List<IconObject> GetObject() => m_footer;
}
