namespace kvo.battle;

public partial class CreateElementPlayerData : CreateElementBaseData;
