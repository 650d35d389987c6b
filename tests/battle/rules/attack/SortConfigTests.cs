namespace kvo.battle.tests;

public sealed class SortConfigTests
{
    [Theory]
    [InlineData("hurt, boss, strong, flying", "RemainingHpRate desc")]
    [InlineData("strong, hurt, boss, flying", "Hp desc")]
    [InlineData("flying, strong, boss, hurt", "IsFly desc, ObjectDistance desc")]
    [InlineData("boss, hurt, strong, flying", "IsBoss desc, ObjectDistance asc")]
    [InlineData("flying, strong, boss, hurt", "Appearance desc")]
    [InlineData("hurt, boss, strong, flying", "SkillHate desc")]        // nobody is hated
    public void The_first_key_decides_and_further_ones_part_equals(string expected, string keys)
    {
        var row = new cSortConfigData { id = 1, data = [.. keys.Split(", ").Select(static key => key.Split(' ')).Select(static words => new cSortConfig
        {
            type = Enum.Parse<eSortConfigType>(words[0]), ascendingOrder = words[1] == "asc",
        })] };
        var tables = new BattleTables(name => name == MasterDataTables.FILE_NAME_SORT_CONFIG_DATA ? new cSortConfigTable { table = [row] } : null, static _ => []);
        var battle = new GameSystem(new(tables, new cQuestData(), TestStage.Files(), [], Seed: 1), new NullStage());
        List<BattleObject> foes =
        [
            Foe("hurt", 1, new()), Foe("boss", 2, new(), isBoss: true), Foe("strong", 3, new() { life = 200 }), Foe("flying", 4, new() { moveType = CharacterType.Move.Fly }),
        ];
        foes[0].LifePoint.Minus(50);

        var attack = new AttackData(foes[0], null);
        attack.SetSortConfig(1);
        Assert.Equal(expected, string.Join(", ", battle.SortConfigManager.SortTargetList(attack, foes).Select(static foe => foe.Data.Name)));

        BattleObject Foe(string name, float x, cEnemyData card, bool isBoss = false)
        {
            card.charaName = name;
            if (card.life == 0) card.life = 100;
            return battle.EnemyManager.AddBattleObject(new(new EnemyData(tables, card, 100)) { BossFlag = isBoss, MoveRoute = [new(new(x, 0)), new(new(x, 1))] })!;
        }
    }
}
