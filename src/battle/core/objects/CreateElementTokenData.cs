namespace kvo.battle;

public sealed partial class CreateElementTokenData : CreateElementPlayerData;
