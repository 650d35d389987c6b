namespace kvo.battle;

public sealed partial class EnemyManager(GameSystem battle) : BattleObjectManager<Enemy, CreateElementEnemyData>(battle);
