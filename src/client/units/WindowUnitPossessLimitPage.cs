namespace kvo.client.units;

/// <summary>Says that the player has no room for more units, and leads to the list of units.</summary>
public sealed class WindowUnitPossessLimitPage : WindowCreatePage
{
    public void OnUnitButton()
    {
        SceneChanger.Instance.GetNowScene().ChangeState(
            new UnitStateController.StateCmd(UnitStateController.MainState.None, data: null, openDetail: false));
        Close();
    }
}
