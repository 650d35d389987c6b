namespace kvo.client.units;

/// <summary>Tells that no more units fit, and leads to those whom the player has.</summary>
public sealed class WindowUnitPossessLimitPage : WindowCreatePage
{
    public void OnUnitButton()
    {
        SceneChanger.Instance.GetNowScene().ChangeState(
            new UnitStateController.StateCmd(UnitStateController.MainState.None, data: null, openDetail: false));
        Close();
    }
}
