namespace kvo.client.battle;

/// <summary>Shows in the scene what the rules of its battle tell.</summary>
sealed class BattleStage(GameScene scene) : IBattleStage
{
    public void PhaseChanged(eGamePhase phase) => scene.OnPhaseChanged(phase);
}
