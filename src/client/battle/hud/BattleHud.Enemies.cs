namespace kvo.client.battle;

/// <summary>The enemy that the player has tapped.</summary>
public sealed partial class BattleHud
{
    [Template] TargetInfoZone m_targetInfoZone = null!;

    public void SelectEnemy(Enemy enemy) => m_targetInfoZone.SetSelectEnemy(enemy);

    public void CancelSelectEnemy() => m_targetInfoZone.CancelSelect();

    void SetupEnemies() => m_targetInfoZone.HelpPressed = OpenHelp;

    void OpenHelp(int helpWindowId)
    {
        Battle.Suspend();
        WindowPageManager.Instance.OpenDialog<WindowPageHelp>("UI/Common/Common_HelpWindow.prefab", page =>
        {
            page.Setup(helpId: "");
            page.SetHelpWindowId(helpWindowId);
            page.SetCarouselIgnoreTimeScale(true);
            page.SetTimelineTimeUpdateModeInUnscaledGameTime();
            page.AddFinishCloseFunction(Battle.Resume);
        }, dropped: Battle.Resume);
    }
}
