namespace kvo.client.ui;

/// <summary>At the head of a choice: take away what is there.</summary>
public sealed class RemoveIcon : SummonIcon
{
    public override void RegistFadeObject(cTimelineIconPartsFadeController partsFadeController) { }

    protected override void DoSetup(cIconKeysData iconData) { }
}
