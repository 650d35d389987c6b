/*
 * Sorts four foes by keys written as text and compares the order of their names. The keys become
 * sort configuration 1 in otherwise empty tables, and a battle built on them supplies the
 * SortConfigManager. The foes stand at x = 1 to 4, and distance is measured from the first, which
 * owns the attack.
 */
namespace kvo.battle.tests;

public sealed class SortConfigTests
{
    /// <summary>
    /// Foes that tie on a key go on to the next one, and after the last key they keep the order of
    /// the list, as SkillHate shows.
    /// </summary>
    [Theory]
    [InlineData("hurt, boss, strong, flying", "RemainingHpRate desc")]
    [InlineData("strong, hurt, boss, flying", "Hp desc")]
    [InlineData("flying, strong, boss, hurt", "IsFly desc, ObjectDistance desc")]
    [InlineData("boss, hurt, strong, flying", "IsBoss desc, ObjectDistance asc")]
    [InlineData("flying, strong, boss, hurt", "Appearance desc")]
    [InlineData("hurt, boss, strong, flying", "SkillHate desc")]        // nobody is hated
    public void Targets_are_sorted_by_the_first_key_and_then_by_the_next_ones(string expected, string keys)
    {
        var orders = new cSortConfigTable { table = [new() { id = 1, data = [.. keys.Split(", ").Select(Key)] }] };
        var tables =
            new BattleTables(
                name => name == MasterDataTables.FILE_NAME_SORT_CONFIG_DATA ? orders : null, static _ => []);
        var battle = new GameSystem(new(tables, new cQuestData(), TestStage.Files(), [], Seed: 1), new NullStage());
        List<BattleObject> foes =
        [
            Foe("hurt", 1, new()), Foe("boss", 2, new(), isBoss: true), Foe("strong", 3, new() { life = 200 }),
            Foe("flying", 4, new() { moveType = CharacterType.Move.Fly }),
        ];
        // Hp compares full life, not what is left: reduced to 50, this foe still ties at 100 with
        // boss and flying and stays ahead of them.
        foes[0].LifePoint.Minus(50);

        var attack = new AttackData(foes[0], null);
        attack.SetSortConfig(1);
        var sorted = battle.SortConfigManager.SortTargetList(attack, foes);
        Assert.Equal(expected, string.Join(", ", sorted.Select(static foe => foe.Data.Name)));

        BattleObject Foe(string name, float x, cEnemyData card, bool isBoss = false)
        {
            card.charaName = name;
            // A card without life gets 100, so only "strong" differs.
            if (card.life == 0) card.life = 100;
            return battle.EnemyManager.AddBattleObject(new(new EnemyData(tables, card, 100))
            {
                BossFlag = isBoss,
                MoveRoute = [new(new(x, 0)), new(new(x, 1))],
            })!;
        }

        // Anything but exactly two words throws, so a mistyped key can't pass unnoticed.
        static cSortConfig Key(string words) => words.Split(' ') is [var type, var order]
            ? new() { type = Enum.Parse<eSortConfigType>(type), ascendingOrder = order == "asc" }
            : throw new ArgumentException(words);
    }
}
