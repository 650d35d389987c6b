namespace kvo.client.ui;

/// <summary>The first icon of a list, which removes the present choice.</summary>
public sealed class RemoveIcon : SummonIcon
{
    public override void RegistFadeObject(cTimelineIconPartsFadeController partsFadeController) { }

    protected override void DoSetup(cIconKeysData iconData) { }
}
