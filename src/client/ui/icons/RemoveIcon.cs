namespace kvo.client.ui;

/// <summary>The icon at the head of a choice that takes away what is there.</summary>
public sealed class RemoveIcon : SummonIcon
{
    public override void RegistFadeObject(cTimelineIconPartsFadeController partsFadeController) { }

    protected override void DoSetup(cIconKeysData iconData) { }
}
