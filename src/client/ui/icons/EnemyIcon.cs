namespace kvo.client.ui;

/// <summary>The icon of an enemy.</summary>
public sealed class EnemyIcon : SummonIcon
{
    public int Id => ((cIconKeysDataEnemy)Data!).Id;

    public override void RegistFadeObject(cTimelineIconPartsFadeController partsFadeController) { }

    protected override void DoSetup(cIconKeysData iconData)
    {
        if (iconData is cIconKeysDataEnemy) SetupBase(iconData);
    }
}
