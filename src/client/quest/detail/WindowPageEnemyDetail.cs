/*
 * Opens a dialog with a list of enemies and keeps the marked icon and the status view in step.
 * Both the first selection and later choices go through SelectIcon.
 */
namespace kvo.client.quest;

/// <summary>All enemies of a stage, with a description of the selected one.</summary>
public sealed class WindowPageEnemyDetail : WindowCreatePage
{
    [Template] HomeSummonIconController m_enemyScrollView = null!;
    [Template] EnemyStatusView m_enemyStatusView = null!;

    public static void Open(IReadOnlyList<cIconKeysDataEnemy> enemies) =>
        WindowPageManager.Instance.OpenDialog<WindowPageEnemyDetail>("UI/Quest/Quest_EnemyDetail.prefab",
            page => page.Setup(enemies), onlyOnce: true, WindowPageController.ParentType.TopPopup);

    public void Setup(IReadOnlyList<cIconKeysDataEnemy> enemies)
    {
        m_enemyScrollView.Setup(eHomeScrollViewType.Normal, null);
        m_enemyScrollView.SetData(new() { IconData = enemies, IconSelectAction = SelectIcon });
        // If no icon can be selected, as with an empty list, the status view isn't filled.
        if (m_enemyScrollView.GetFirstSelectableIcon<cIconKeysDataEnemy>() is { } first) SelectIcon(first);
    }

    void SelectIcon(cIconKeysData icon)
    {
        m_enemyScrollView.SelectIcon(icon);
        // The cast holds because SetData received only enemy icons.
        m_enemyStatusView.Setup(((cIconKeysDataEnemy)icon).EnemyData);
    }
}
