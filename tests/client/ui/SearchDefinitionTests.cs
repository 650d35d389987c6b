/*
 * Runs the search definitions of the real game content against 500 generated units and compares
 * the search engine with a plain count and an order check. The constructor loads the definitions
 * as the built-in bundle and builds the units, and ContextOf then creates the search context of a
 * list by its name. In each test LoadOptions comes before the options are used, and saved state is
 * loaded after that.
 */
using Filter;
using kvo.client.tests.player;
using kvo.engine.bundles;
using ServerData;

namespace kvo.client.tests.ui;

/// <summary>The lists of the game with 500 units.</summary>
public sealed class SearchDefinitionTests : PlayerTest
{
    readonly cIconKeysDataUnit[] m_units;

    public SearchDefinitionTests() : base(RealContent.Assets)
    {
        var builtIn = new BundleWriter("built-in");
        foreach (var asset in RealContent.SearchDefinitions) builtIn.AddData(asset.Path, asset.Data);
        Host.Assets.UseBuiltIn(builtIn.ToArray());
        var cards = GameDataFactory.Instance.UnitCards.ToList();
        // Steps of seven through the cards mix the kinds of units, and the levels run from 1 to 60
        // and start again: unit 60 has level 1 like unit 0.
        m_units = [.. Enumerable.Range(0, 500).Select(i =>
            new cIconKeysDataUnit(eIconType.UnitList, Unit(cards[i * 7 % cards.Count].id, i % 60 + 1), i + 1))];
    }

    /// <summary>
    /// Present and SubSkill are left out here and added only to the test of names and saving, so
    /// the pair test does not run them with units.
    /// </summary>
    public static TheoryData<string> Lists => ["Unit", "PlayerBom", "PictureUnit", "RentalUnit"];

    static ISearchContext ContextOf(string list) => list switch
    {
        "PlayerBom" => SearchContextFactory.CreatePlayerBomSearchContext(),
        "PictureUnit" => SearchContextFactory.CreatePictureUnitSearchContext(),
        "RentalUnit" => SearchContextFactory.CreateRentalUnitSearchContext(),
        "Present" => SearchContextFactory.CreatePresentSearchContext(),
        "SubSkill" => SearchContextFactory.CreateSubSkillSearchContext(list, selectedUnit: null),
        _ => SearchContextFactory.CreateUnitSearchContext(),
    };

    [Theory, MemberData(nameof(Lists))]
    public void Every_sort_key_and_every_pair_of_filter_conditions_works(string list)
    {
        var context = ContextOf(list);
        context.LoadOptions();
        var keys = context.SortOption!.Items;
        var conditions = context.FilterOption!.Items;
        for (int i = 0; i < conditions.Count; i++)
            for (int j = i; j < conditions.Count; j++)
            {
                // Takes the sort keys in turn instead of trying each one with each pair. With 10
                // conditions and 4 keys, the pair 1 and 2 gets key 12 % 4 = 0.
                var key = keys[(i * conditions.Count + j) % keys.Count];
                // The context is shared by the whole loop, so the choices of the previous pair
                // must be cleared first.
                context.FilterOption.Reset();
                conditions[i].Enabled = conditions[j].Enabled = true;
                context.SortOption.DisableItemsIf(static _ => true);
                key.Enabled = true;

                var found = context.SearchEngine.Search(m_units, context).Cast<cIconKeysDataUnit>().ToList();
                // Conditions of one category widen the result, and those of different categories
                // narrow it. The expected number is counted with the conditions themselves,
                // without the search engine.
                bool isEither = conditions[i].Category == conditions[j].Category;
                int expected = m_units.Count(unit =>
                    isEither ? Matches(i, unit) || Matches(j, unit) : Matches(i, unit) && Matches(j, unit));
                Assert.True(expected == found.Count,
                    $"{conditions[i].Id} and {conditions[j].Id}: {found.Count} units; expected {expected}");
                for (int at = 1; at < found.Count; at++)
                {
                    int order = found[at - 1].GetComparison(key.SortType)
                        .CompareTo(found[at].GetComparison(key.SortType));
                    // Neighbours may be equal, since a single sort key leaves ties.
                    Assert.True(key.IsDesc ? order >= 0 : order <= 0,
                        $"{key.Id} puts {found[at - 1].IconName} before {found[at].IconName}");
                }
            }
        Assert.Empty(Complaints);

        bool Matches(int condition, ISortData unit) => conditions[condition].Condition.IsMatch(unit);
    }

    [Theory, MemberData(nameof(Lists)), InlineData("Present"), InlineData("SubSkill")]
    public void Every_sort_key_and_filter_condition_has_a_name_and_can_be_saved(string list)
    {
        var context = ContextOf(list);
        context.LoadOptions();
        // Keys with a negative priority are those that come before the main key, and their name is
        // a caption. The others are named by their content text.
        Assert.All(context.SortOption!.Items,
            static key =>
                Assert.NotEqual("", key.Priority < 0 ? key.SortType.GetCaption() : key.SortType.GetContentText()));
        Assert.All(context.FilterOption!.Items, static condition => Assert.NotEqual("", condition.Name));
        foreach (var condition in context.FilterOption.Items) condition.Enabled = true;
        context.SaveOptionState();
        // A new context is needed, because the old one would still have its conditions switched on
        // even if nothing had been saved.
        context = ContextOf(list);
        context.LoadOptions();
        context.LoadOptionState();
        Assert.All(context.FilterOption!.Items, static condition => Assert.True(condition.Enabled));
    }

    [Fact]
    public void Abilities_can_be_filtered_by_their_rarity()
    {
        int[] rarities = [1, 2, 3, 2];
        var rows = rarities.Select(static rarity =>
        {
            var row = new SceneObject("Row").Add<AttachAbilityContent>();
            row.Setup(new cAbilityData { rarity = rarity }, poss: 1, use: 0);
            return row;
        });
        var context = ContextOf("SubSkill");
        context.LoadOptions();
        context.FilterOption!.UpdateItem("GearRarity_R1", true);
        // Two rows have rarity 2, the value this condition selects, and the rows with 1 and 3 drop
        // out.
        Assert.Equal([2, 2], context.SearchEngine.Search(rows, context).Cast<AttachAbilityContent>()
            .Select(static row => row.Data.rarity));
    }

    /// <summary>
    /// A unit stores its experience and not its level, so the total that belongs to the wanted
    /// level is looked up for the card.
    /// </summary>
    static PlayerData Unit(int cardId, int level) =>
        GameDataFactory.Instance.CreatePlayerData(new UnitBasisData(new PlayerUnit
        {
            cardId = cardId,
            totalExp = GameDataFactory.Instance.GetUnitExp(cardId, level, eBattleObjectType.Player),
        }), isRental: false)!;
}
