using System.Collections;

namespace kvo.client.battle;

/// <summary>
/// The scene in which one battle is played. The rules are the battle's own; this scene loads what they need, lets their
/// steps pass, shows what they tell, and brings the player home.
/// </summary>
/// <remarks>One topic a file: how a battle is entered, loaded, played, shown, touched and finished.</remarks>
public sealed partial class GameScene : BaseScene
{
    /// <summary>Its middle is the middle of the map, a hundred pixels of the map are one unit.</summary>
    [Template] SceneObject m_field = null!;
    [Template] BattleHud m_hud = null!;

    public override ePreloadType PreloadType => ePreloadType.Game;

    /// <summary>Null until everything is loaded, and after a load that failed.</summary>
    public GameSystem? Battle { get; private set; }

    internal BattleViews Views => m_views!;

    internal GameTutorialManager Tutorial { get; private set; } = null!;

    public QuestData Quest { get; private set; } = new(null, null);
    public bool IsReplay { get; private set; }

    protected override IEnumerator ActBootAction(string actionName)
    {
        Boot(JsonMapper.Read<BootGameData>(actionName));
        yield break;
    }

    protected override IEnumerator ActLateStart() => Load();

    protected override void ActFixedUpdate()
    {
        if (Battle != null) Step();
    }

    protected override void ActUpdate()
    {
        if (Battle == null) return;

        UpdateGameSpeed();
        m_views!.Update();
        m_touches!.Update();
        // Until the fight begins, while something is told and after its end nothing around the field can be pressed.
        m_hud.SetCover(!IsFighting && !Tutorial.IsWaiting && !IsLookedAt);
        m_hud.ActUpdate();
        Tutorial.ActUpdate(m_hud.IsGrasping);
        RestWhileAway();
    }

    protected override void ActClose()
    {
        // Frames still come until the scene is gone: they must not touch the clock again.
        Battle = null;
        Global.ResetTimeScale();
        View.Reset();
        CharacterResourceLoader.Instance.Clear();
        GeneralResourceLoader.Instance.Clear();
    }
}
