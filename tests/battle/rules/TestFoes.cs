namespace kvo.battle.tests;

/// <summary>
/// Enemies that stand still and never attack, with the values that a test sets. Those of <see cref="TestField.Enemy"/>
/// walk and fight.
/// </summary>
static class TestFoes
{
    public static Enemy Foe(this TestField field, float x = 0, float y = 0, Action<cEnemyData>? change = null)
    {
        var card = new cEnemyData
        {
            id = 1, resource = TestField.FigureId, life = 10_000, receiveRange = 20,
            receiveType = eEngageType.Ground, moveType = CharacterType.Move.Ground,
        };
        change?.Invoke(card);
        var data = new EnemyData(field.Battle.Setup.Tables, card, 100);
        return field.Battle.EnemyManager.AddBattleObject(
            new(data) { MoveRoute = [new(new(x, y)), new(new(x + 1, y))] })!;
    }

    /// <summary>How much life the fighter has lost.</summary>
    public static int Loss(this BattleObject fighter) => fighter.MaxLife - fighter.Life;
}
