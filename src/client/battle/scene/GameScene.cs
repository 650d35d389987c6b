using System.Collections;

namespace kvo.client.battle;

/// <summary>
/// The scene of one battle. It loads what the battle's rules need, lets their steps pass, shows what they report, and
/// leads the player home.
/// </summary>
/// <remarks>Each file holds one topic: how a battle is entered, loaded, played, shown, touched and finished.</remarks>
public sealed partial class GameScene : BaseScene
{
    /// <summary>
    /// The parent of everything on the field. Its middle is the middle of the map; a hundred pixels of the map are one
    /// unit.
    /// </summary>
    [Template] SceneObject m_field = null!;
    [Template] BattleHud m_hud = null!;

    public override ePreloadType PreloadType => ePreloadType.Game;

    /// <summary>The battle; null until everything is loaded, and after a failed load.</summary>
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
        // Nothing around the field can be pressed before the fight begins, while a story is told, and after the end.
        m_hud.SetCover(!IsFighting && !Tutorial.IsWaiting && !IsLookedAt);
        m_hud.ActUpdate();
        Tutorial.ActUpdate(m_hud.IsGrasping);
        // A unit that the player has just released stands on the field in this frame already.
        m_views!.Update();
        RestWhileAway();
    }

    protected override void ActClose()
    {
        // Frames still come until the scene is gone. They must not change the clock again.
        Battle = null;
        GameHost.Running.IsInMotion = false;
        Global.ResetTimeScale();
        View.Reset();
        InputPickup.Instance.Clear();
        CharacterResourceLoader.Instance.Clear();
        GeneralResourceLoader.Instance.Clear();
    }
}
