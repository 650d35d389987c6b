/*
 * Shows the selected enemy's name, icon, life, fighting values and knock-down gauge in the battle
 * header. SetSelectEnemy stores the enemy and switches the panel on; from then on ActUpdate copies
 * its values every frame. Once the enemy is no longer among the manager's battle objects,
 * ActUpdate ends the selection through CancelSelect. The name and icon are costlier, so ShowFace
 * renews them only when the enemy's data differs from m_shown.
 */
namespace kvo.client.battle;

/// <summary>The enemy that the player has tapped, with its present values.</summary>
public sealed class TargetInfoZone : Component
{
    [Template] TextLabel m_NameText = null!;
    [Template] TextLabel m_LifeText = null!;
    [Template] TextLabel m_PowerText = null!;
    [Template] TextLabel m_DefenseText = null!;
    [Template] TextLabel m_MagicResistText = null!;
    [Template] ImageView m_LifeBarImage = null!;

    // Shown only for enemies that can be knocked down.
    [Template] SceneObject m_DownZone = null!;
    [Template] ImageView m_DownBar = null!;
    [Template] SceneObject m_DownImage = null!;

    [Template] SceneObject m_EnemyIconBaseObject = null!;
    [Template] Vector3 m_EnemyIconScale = Vector3.One;

    Enemy? m_SelectEnemy;

    /// <summary>Whose name and picture are shown. A boss can turn into somebody else.</summary>
    CharacterDataBase? m_shown;
    EnemyIcon? m_EnemyIcon;

    /// <summary>Called with the number of the enemy's help window, for enemies that have one.</summary>
    public Action<int>? HelpPressed { get; set; }

    public bool IsSelectEnable => m_SelectEnemy != null;

    public void SetSelectEnemy(Enemy enemy)
    {
        // Tapping the selected enemy again keeps the selection; an uninvolved enemy can't replace
        // it.
        if (enemy == m_SelectEnemy || enemy.Data is EnemyData { IsUninvolved: true }) return;

        // Resets m_shown too, so the ActUpdate below fills in name and icon within this same call.
        CancelSelect();
        m_SelectEnemy = enemy;
        Object.IsActive = true;
        ActUpdate();
    }

    public void CancelSelect()
    {
        m_SelectEnemy = null;
        m_shown = null;
        m_EnemyIcon?.Object.Destroy();
        m_EnemyIcon = null;
        Object.IsActive = false;
    }

    // Hot: every frame.
    public void ActUpdate()
    {
        if (m_SelectEnemy is not { } enemy) return;

        if (!enemy.Battle.EnemyManager.GetBattleObjects().Contains(enemy))
        {
            CancelSelect();
            return;
        }
        if (enemy.Data != m_shown) ShowFace(enemy);
        m_LifeText.Text = NumberTexts.Of(enemy.Life);
        m_PowerText.Text = NumberTexts.Of(enemy.Power);
        m_DefenseText.Text = NumberTexts.Of(enemy.Defense);
        m_MagicResistText.Text = NumberTexts.Of(enemy.MagicDefense);
        // The cast forces a float division: 50 of 200 life fills 0.25 of the bar.
        m_LifeBarImage.FillAmount = enemy.Life / (float)enemy.MaxLife;
        m_DownZone.IsActive = enemy.DownData != null;
        if (enemy.DownData is not { } down) return;

        m_DownImage.IsActive = enemy.Status.IsValid(CharacterStatus.Type.Down);
        // The gauge takes 0 to 1, so 40 percent becomes 0.4.
        m_DownBar.FillAmount = down.GetDownPercent() / 100f;
    }

    void ShowFace(Enemy enemy)
    {
        m_shown = enemy.Data;
        m_NameText.Text = enemy.Data.FullName;
        // An enemy whose data changes while selected gets here without CancelSelect, so its former
        // icon must go first.
        m_EnemyIcon?.Object.Destroy();
        int revision = enemy.Battle.Setup.Quest.enemyRevision;
        m_EnemyIcon = (EnemyIcon)eIconType.Enemy.CreateIconFromCache(
            new cIconKeysDataEnemy(eIconType.EnemyPicture, enemy.Data.Id, revision));
        m_EnemyIcon.Object.SetParent(m_EnemyIconBaseObject);
        m_EnemyIcon.Place.LocalScale = m_EnemyIconScale;
        m_EnemyIcon.Object.IsActive = true;
        // HelpPressed is read at the press, so a handler set after the icon was made is still
        // called.
        m_EnemyIcon.SetHelpWindowId(((EnemyData)enemy.Data).HelpWindowId, id => HelpPressed?.Invoke(id));
    }
}
