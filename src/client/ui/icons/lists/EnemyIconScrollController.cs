/*
 * Runs the shared icon list with enemy cells, whose template must already be cached.
 */
namespace kvo.client.ui;

public sealed class EnemyIconScrollController : HomeSummonIconController
{
    protected override SceneObject InstantiateIcon() => CopyFromCache("UI/Icon/EnemyListIcon.prefab");
}
