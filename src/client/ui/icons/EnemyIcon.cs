namespace kvo.client.ui;

/// <summary>The icon of a beast.</summary>
public sealed class EnemyIcon : SummonIcon
{
    public int Id => ((cIconKeysDataEnemy)Data!).Id;

    public override void RegistFadeObject(cTimelineIconPartsFadeController partsFadeController) { }

    protected override void DoSetup(cIconKeysData iconData)
    {
        if (iconData is cIconKeysDataEnemy) SetupBase(iconData);
    }
}
