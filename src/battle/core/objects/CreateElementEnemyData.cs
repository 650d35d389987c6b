namespace kvo.battle;

public sealed partial class CreateElementEnemyData : CreateElementBaseData;
