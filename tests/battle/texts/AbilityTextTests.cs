/*
 * Compares what ability texts promise with what happens in battle. Most tests go through Read,
 * which sets up pairs of casts, one with the ability and one without, and lets a Reading check the
 * text against them. Effects of enemies are measured directly, by stepping a battle and comparing
 * a value with the number in the text. Tests gather faults for all rows before they fail, so one
 * run shows every text that is wrong.
 */
using System.Text.RegularExpressions;

namespace kvo.battle.tests.texts;

/// <summary>
/// Checks the texts of abilities against their effects. Texts without a number promise nothing that could be measured.
/// </summary>
public sealed partial class AbilityTextTests
{
    /// <summary>
    /// Steps is how long a Reading may watch. The others are ids: abilities from 401 on are left
    /// out of the general test, and enemies are searched from 1001 on.
    /// </summary>
    const int Steps = 700, FirstOfSupporters = 300, FirstOfEnemies = 401, FirstEnemy = 1001;

    /// <summary>
    /// 半分 means half, a number written as a word.
    /// </summary>
    [GeneratedRegex(@"\d|半分")]
    private static partial Regex Number();

    /// <summary>
    /// Matches texts saying that defence drops after some time. Group 1 is the time and group 2 its
    /// unit, seconds (秒) or minutes (分). Group 3 is the percentage and stays empty if the text says
    /// half.
    /// </summary>
    [GeneratedRegex(@"^(\d+)(秒|分)たつと.*防御が(?:半分になる|(\d+)%ダウン)$")]
    private static partial Regex Tired();

    [Fact]
    public void Every_ability_does_exactly_what_its_text_says()
    {
        var faults = new List<string>();
        foreach (var row in SampleGame.Table<cAbilityDataTable>(MasterDataTables.FILE_NAME_ABILITY_DATA).table)
            if (row.id < FirstOfEnemies) faults.AddRange(Read(row, OwnerOf(row.id), card => Give(card, row.id)));
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    [Fact]
    public void The_ability_of_a_race_tells_what_it_gives_to_a_fully_awakened_unit()
    {
        // Enough points to count as fully awakened. The twin in the second cast gets neither these
        // nor the ability.
        int points = SampleGame.Tables.GetDefineData(ExtraDefine.Int.Game_UnitPrimalAbility_PersonalPointLimit);
        var faults = new List<string>();
        foreach (var race in SampleGame.Tables.TribeTable.table)
            if (SampleGame.Tables.Abilities.GetLoadData(eAbilityType.Normal, race.ability) is { } row)
            {
                var card = OwnerOf(row.id);
                faults.AddRange(Read(row, fights => (
                    new(Loner.Create(card, 1, fights, own => Give(own, row.id), awakened: points)),
                    new(Loner.Create(card, 1, fights)))));
            }
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    [Fact]
    public void Every_ability_that_units_can_carry_does_exactly_what_its_text_says()
    {
        var faults = new List<string>();
        var rows = SampleGame.Table<cAttachAbilityDataTable>(MasterDataTables.FILE_NAME_ABILITY_ATTACH_DATA).table;
        foreach (var row in rows)
        {
            // Cards with a reach come first, as true sorts above false in descending order; one
            // without is taken only if no other fits the row.
            var card = SampleGame.Tables.UnitCards.OrderByDescending(HasReach)
                .First(card => row.Fits(card, JobOf(card).system_id));
            faults.AddRange(Read(row, card, null, row.id));
            // 専用 means reserved for somebody. The text has to say so exactly when the row
            // restricts its carriers.
            if (row.HasRestriction != row.text.Contains("専用")) faults.Add($"{row.id} {row.name}: for whom?");
        }
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    [Fact]
    public void Every_weather_does_exactly_what_its_text_says()
    {
        var faults = new List<string>();
        foreach (var row in SampleGame.Table<cAbilityDataTable>(MasterDataTables.FILE_NAME_ABILITY_EXTRA_DATA).table)
            faults.AddRange(Read(row, _ =>
            {
                var cast = new Cast();
                // Each row is tried under SNOW, so only the id of the ability differs between
                // rounds. The second cast has no weather and serves for comparison.
                cast.Battle.WeatherManager.SetWeather(ExtraDefine.Weather.SNOW, row.id);
                cast.Battle.WeatherManager.Action();
                return (cast, new());
            }));
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    /// <summary>Otherwise a player would pay for nothing.</summary>
    [Fact]
    public void Every_level_of_a_support_unit_makes_its_ability_stronger()
    {
        var faults = new List<string>();
        var supports = SampleGame.Tables.BomDataTable.table
            .Select(static row => SampleGame.Tables.CreateBomData(row.summonIndex)!)
            .Where(static support => support.GetAbility() != null);
        foreach (var support in supports)
        {
            // The text is built anew for each level, because it depends on the level set in the
            // support unit.
            string[] texts = [.. Enumerable.Range(1, support.MaxAbilityLevel).Select(level =>
            {
                support.SetAbilityLevel(level);
                return support.GetAbility()!.GetText(support);
            })];
            // Fewer distinct texts than levels means that two levels promise the same.
            if (texts.Distinct().Count() < texts.Length) faults.Add($"{support.Name}: {string.Join(", ", texts)}");
        }
        Assert.Empty(faults);
    }

    /// <summary>An effect that lasts longer than the time between two blows would add up.</summary>
    [Fact]
    public void No_enemy_weakens_a_unit_by_more_than_its_text_says()
    {
        const int FightSteps = 300;
        var faults = new List<string>();
        foreach (var enemy in EnemiesWith(static row => row.talentList.Exists(WeakensByBlows)))
        {
            // The first number of the talent is taken as the stated percentage.
            double stated = enemy.GetAbilityDataList().SelectMany(static row => row.talentList).First(WeakensByBlows)
                .param[0].num[0];
            // The twin meets no enemy, so any difference between the two comes from the blows.
            var (unit, twin) = (new Cast(), new Cast());
            // The enemy stands 0.2 beside the unit for the whole fight; walking on would end the
            // blows too early.
            unit.Battle.EnemyManager.AddBattleObject(
                new(enemy) { MoveRoute = [new(new(0.2f, 0), Wait: FightSteps), new(new(1, 0))] });
            double most = 0;
            for (int step = 0; step < FightSteps; step++)
            {
                unit.Step();
                // Refilled after each step, so the unit outlives the blows and can be measured to
                // the end.
                unit.Owner.LifePoint.SetPercent(100);
                // Runs through the neighbouring values of the enum from Power to Speed and keeps
                // the largest change of any step, so effects that add up for a moment are noticed
                // too.
                for (var what = Fact.Power; what <= Fact.Speed; what++)
                    most = Math.Max(most, Math.Abs(Changes.Of(unit.Owner, twin.Owner, what)));
            }
            // One percent is allowed for rounding.
            if (Math.Abs(most - stated) > 1) faults.Add($"{enemy.Name} weakens by {most:0} %, stated {stated}");
        }
        Assert.Empty(faults);
    }

    /// <summary>Nobody loses more than half of a value, and bosses resist.</summary>
    [Fact]
    public void Armour_gets_as_weak_as_its_text_says()
    {
        var faults = new List<string>();
        foreach (var enemy in EnemiesWith(static row => Tired().IsMatch(row.text)))
        {
            string text = enemy.GetAbilityDataList().First(static row => Tired().IsMatch(row.text)).text;
            var told = Tired().Match(text).Groups;
            // 2分 gives 120 seconds and 30秒 gives 30.
            int seconds = int.Parse(told[1].Value) * (told[2].Value == "分" ? 60 : 1);
            var field = new TestField(figures: SampleGame.Figures);
            var foe = field.Battle.EnemyManager.AddBattleObject(
                new(enemy) { MoveRoute = [new(default, Wait: 10_000), new(new(1, 0))] })!;
            // A second has 30 steps. For 30 seconds the battle stops at step 895, reads the
            // defence, and runs on to 905, so the change falls between the two readings.
            field.Steps(seconds * 30 - 5);
            int before = foe.Defense;
            field.Steps(10);
            double lost = 100 - 100.0 * foe.Defense / before;
            // No percentage in the text means that it says half.
            int stated = told[3].Success ? int.Parse(told[3].Value) : 50;
            if (Math.Abs(lost - stated) > 1) faults.Add($"{enemy.Name} loses {lost:0} % of its armour: {text}");
        }
        Assert.Empty(faults);
    }

    [Fact]
    public void Enemies_that_hide_until_they_are_stopped_are_found_by_everybody_then()
    {
        const int Archer = 57, Shield = 4;
        var faults = new List<string>();
        // The text begins with: can't be found until it is stopped.
        foreach (var enemy in EnemiesWith(static row => row.text.StartsWith("止めるまで、見つからない")))
        {
            var field = new TestField(figures: SampleGame.Figures);
            var archer = field.Unit(field.Point(1, 1, 0), SamplePlayer.Unit(Archer, 1));
            field.Battle.EnemyManager.AddBattleObject(
                new(enemy) { MoveRoute = [new(default, Wait: 10_000), new(new(1, 0))] });
            field.Steps(3);
            // Nobody stands in the enemy's way yet, so the archer mustn't find a target.
            if (archer.LockOnTarget()) faults.Add($"{enemy.Name} doesn't hide");
            // Placed exactly where the enemy waits, which stops it. The same archer then has to
            // find it.
            field.Unit(field.Point(2, 0, 0), SamplePlayer.Unit(Shield, 1));
            field.Steps(3);
            if (!archer.LockOnTarget()) faults.Add($"{enemy.Name} still hides when it is stopped");
        }
        Assert.Empty(faults);
    }

    /// <summary>All enemies with such an ability. There have to be some, or else a test would check nothing.</summary>
    static List<EnemyData> EnemiesWith(Func<cAbilityData, bool> isMeant)
    {
        // Ids without an enemy give null, and OfType drops these.
        var enemies = Enumerable.Range(FirstEnemy, 100).Select(static id => SampleGame.Tables.CreateEnemyData(id, 100))
            .OfType<EnemyData>().Where(enemy => enemy.GetAbilityDataList().Any(isMeant)).ToList();
        Assert.NotEmpty(enemies);
        return enemies;
    }

    /// <summary>
    /// Talents that act on an attack and change a value of a fighter, as their ids lie below the
    /// end of those buffs.
    /// </summary>
    static bool WeakensByBlows(cAbilityTalent talent) =>
        talent is { timing: (int)Trigger.Attack, talentId: < (int)eBuffType.ParamBuffMax };

    /// <summary>
    /// Both casts start from the same card and differ only in what give changes and in the attached
    /// ability, so every difference belongs to the ability.
    /// </summary>
    static IEnumerable<string> Read(
        cAbilityData row, cUnitCard card, Action<cUnitCard>? give, int attached = 0) => Read(row, fights => (
        new(Loner.Create(card, 1, fights, give, attached)), new(Loner.Create(card, 1, fights))));

    static IEnumerable<string> Read(cAbilityData row, Func<bool, (Cast, Cast)> begin)
    {
        // The text can depend on its owner, so a cast is set up just to read it as this unit would
        // show it.
        string text = new Ability(SampleGame.Tables, row, null).GetText(begin(false).Item1.Owner.Data);
        // Without a number there is nothing to measure, and the row counts as faultless.
        if (!Number().IsMatch(text)) return [];

        var reading = new Reading(begin, Steps);
        reading.Read(text);
        return reading.Faults.Select(fault => $"{row.id} {row.name}: {text}\n    {fault}");
    }

    /// <summary>A unit that has the ability, so that blows have its rhythm.</summary>
    static cUnitCard OwnerOf(int ability)
    {
        // Looks first for a card that lists the ability, then for one whose job has it. If nobody
        // has it, any unit with a reach will do.
        var tables = SampleGame.Tables;
        return tables.UnitCards.FirstOrDefault(card => card.ability.Contains(ability))
            ?? tables.UnitCards.FirstOrDefault(card => tables.GetJobData(card.classId, 0)!.ability == ability)
            ?? tables.UnitCards.First(HasReach);
    }

    /// <summary>
    /// Units without a reach strike nobody, so effects on blows couldn't be seen with them.
    /// </summary>
    static bool HasReach(cUnitCard card) => JobOf(card).attackRange > 0;
    static cJobData JobOf(cUnitCard card) => SampleGame.Tables.GetJobData(card.classId, 0)!;

    /// <summary>
    /// Changes the card it is given, in the place where such an ability belongs: ids from 201 to
    /// 299 are awakened abilities, those of a race come with the race, and any other replaces the
    /// card's own list. Replacing the list keeps the card's other abilities out of the comparison.
    /// </summary>
    static void Give(cUnitCard card, int ability)
    {
        var tribe = SampleGame.Tables.TribeTable.table.FirstOrDefault(tribe => tribe.ability == ability);
        if (ability is > 200 and < FirstOfSupporters) card.awakingAbilityId1 = ability;
        else if (tribe is not null) card.mainTribe = tribe.id;
        else card.ability = [ability];
    }
}
