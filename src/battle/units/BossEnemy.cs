namespace kvo.battle;

public sealed partial class BossEnemy(GameSystem battle) : Enemy(battle);
