namespace kvo.client.shell;

/// <summary>Leads to the units when there are too many of them.</summary>
public sealed class WindowUnitPossessLimitPage : WindowCreatePage
{
    public void OnUnitButton()
    {
        SceneChanger.Instance.CallStringFunction(new UnitStateController.StateCmd(UnitStateController.MainState.None, data: null, openDetail: false));
        Close();
    }
}
