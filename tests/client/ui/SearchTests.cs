/*
 * Checks filtering, sorting, saving and the filter dialog with a small search definition and a
 * handful of units. The constructor stores the definition and the rarity table, which must be
 * there before NewContext loads the options. Search gives the ids in the order found, and Sorting
 * writes the enabled sort keys as text, so that tests can compare a whole state at once. The last
 * test taps through the dialog described by Page and then closes it without confirming.
 */
using Filter;

namespace kvo.client.tests.ui;

public sealed class SearchTests : UiTest
{
    /// <summary>
    /// Only the properties that differ between the tests are parameters. Unit 3 is the one in a
    /// deck, and a SummonType of null stands for a unit without such a type.
    /// </summary>
    sealed record Unit(int Id, int Rarity, int AttributeId, int Power = 0,
        eSummonPointType? SummonType = eSummonPointType.Near) : ISortData, IFilteredUnit
    {
        public int ClassId => 101;
        public eDamageCalcType HitType => eDamageCalcType.Physical;
        public CharacterType.Move? MoveType => CharacterType.Move.Ground;
        public bool IsLocked => false;
        public bool IsInDeck => Id == 3;

        public IComparable GetComparison(eSortType sortType, ISearchContext? context) => sortType switch
        {
            eSortType.Rarity => Rarity,
            eSortType.AttackPower => Power,
            eSortType.Id => Id,
            eSortType.DeckState => IsInDeck,
            _ => 0,
        };
    }

    /// <summary>
    /// Has three groups of filter conditions, four sort keys to choose from and one prior key. The
    /// tests see the prior key as DeckState with priority -1, and the default key as "Id 0 up".
    /// </summary>
    const string Definition = """
        {"m_defaultSortParam":8,"m_sortParamList":[8,14,0,3],"m_priorSortParamList":[23],"m_filterBaseList":[
          {"key":1,"conditionData":[
            {"$class":"oCondition_Rarity","m_key":"R","rarity":"R"},
            {"$class":"oCondition_Rarity","m_key":"SR","rarity":"SR"},
            {"$class":"oCondition_Rarity","m_key":"SSR","rarity":"SSR"}]},
          {"key":2,"conditionData":[
            {"$class":"oCondition_Attribute","m_key":"Fire","attribute":1},
            {"$class":"oCondition_Attribute","m_key":"Water","attribute":2}]},
          {"key":3,"conditionData":[
            {"$class":"oCondition_SummonPoint","m_key":"Near","summonPoint":1},
            {"$class":"oCondition_SummonPoint","m_key":"Far","summonPoint":2}]}]}
        """;

    public SearchTests()
    {
        var builtIn = new engine.bundles.BundleWriter("built-in");
        builtIn.AddData("Data/Filter/SearchData_Player_Unit.asset", JsonMapper.Read<oSearchData>(Definition));
        Host.Assets.UseBuiltIn(builtIn.ToArray());
        // Conditions name a rarity by idName while units hold its id, so this table links them:
        // Rarity 1 is R, 3 is SR and 4 is SSR.
        StoreTables(("unit_rarity.asset", JsonMapper.Read<RarityTable>(
            """{"table":[{"id":1,"idName":"R"},{"id":3,"idName":"SR"},{"id":4,"idName":"SSR"}]}""")));
    }

    /// <summary>
    /// The options must exist before their saved state can be applied to them. Without a saved
    /// state the defaults of the definition remain.
    /// </summary>
    static ISearchContext NewContext()
    {
        var context = SearchContextFactory.CreateUnitSearchContext();
        context.LoadOptions();
        context.LoadOptionState();
        return context;
    }

    static int[] Search(ISearchContext context, params Unit[] units) =>
        [.. context.SearchEngine.Search(units, context).Cast<Unit>().Select(static unit => unit.Id)];

    /// <summary>
    /// Lists the enabled keys by priority, for example "Level 0 up, Rarity 1 down". The prior key
    /// has -1 and therefore comes first.
    /// </summary>
    static string Sorting(ISearchContext context) =>
        string.Join(", ", context.SortOption!.Items.Where(static item => item.Enabled)
            .OrderBy(static item => item.Priority)
            .Select(static item => $"{item.Id} {item.Priority} {(item.IsDesc ? "down" : "up")}"));

    [Fact]
    public void A_filter_needs_one_matching_condition_in_each_group()
    {
        var context = NewContext();
        Unit[] units = [new(1, Rarity: 3, AttributeId: 2), new(2, Rarity: 3, AttributeId: 1),
            new(3, Rarity: 4, AttributeId: 2), new(4, Rarity: 1, AttributeId: 2, SummonType: null)];
        // With no condition chosen nothing is filtered out.
        Assert.Equal([1, 2, 3, 4], Search(context, units));
        context.FilterOption!.UpdateItem("R", true);
        context.FilterOption.UpdateItem("SR", true);
        // R and SR belong to one group, so either is enough. Unit 3 is SSR and drops out.
        Assert.Equal([1, 2, 4], Search(context, units));
        context.FilterOption.UpdateItem("Water", true);
        // Water is in another group and must match as well, which removes unit 2.
        Assert.Equal([1, 4], Search(context, units));
        context.FilterOption.UpdateItem("Near", true);
        // Unit 4 has no summon type, so it matches no condition of that group.
        Assert.Equal([1], Search(context, units));
        // An icon that does not stand for a unit must simply not match, without an error.
        Assert.False(new FilterCondition(new oCondition_Rarity { rarity = "R" })
            .IsMatch(new cIconKeysDataPlane(eIconType.Remove)));
    }

    [Fact]
    public void Entries_are_sorted_by_the_keys_in_their_order_of_priority()
    {
        var context = NewContext();
        var option = context.SortOption!;
        option.DisableItemsIf(static _ => true);
        Unit[] units = [new(2, 1, 1, Power: 9), new(4, 3, 1, Power: 9),
            new(1, 1, 1, Power: 9), new(3, 4, 1, Power: 5)];
        // With all keys off, the units stay in the order they were given.
        Assert.Equal([2, 4, 1, 3], Search(context, units));
        option.UpdateItem("AttackPower", true, 0, eSortOrder.Descending);
        option.UpdateItem("Rarity", true, 1, eSortOrder.Descending);
        option.UpdateItem("Id", true, 2, eSortOrder.Ascending);
        // Unit 3 has the lowest power and comes last. Of the three with power 9, unit 4 has the
        // highest rarity, and units 2 and 1 are equal in that too, so the id decides.
        Assert.Equal([4, 1, 2, 3], Search(context, units));
        option.UpdateItem("DeckState", true);
        // The prior key outranks the others without getting a priority here, so unit 3, which is
        // in a deck, moves to the front. It does not become the main key.
        Assert.Equal([3, 4, 1, 2], Search(context, units));
        Assert.Equal(eSortType.AttackPower, option.MainSortType);
    }

    [Fact]
    public void Each_list_saves_its_own_sorting_and_filter()
    {
        var context = NewContext();
        Assert.Equal("Id 0 up", Sorting(context));
        context.FilterOption!.UpdateItem("SR", true);
        context.SortOption!.DisableItemsIf(static _ => true);
        context.SortOption.UpdateItem("Level", true, 0, eSortOrder.Ascending);
        context.SortOption.UpdateItem("Rarity", true, 1, eSortOrder.Descending);
        context.SortOption.UpdateItem("DeckState", true);
        context.SaveOptionState();

        // Read through a new context, so the values come from the saved state. DeckState was
        // enabled without an order and shows its own, descending.
        Assert.Equal("DeckState -1 down, Level 0 up, Rarity 1 down", Sorting(NewContext()));
        Assert.True(NewContext().FilterOption!.IsEnabledItem("SR"));
        // Another kind of list must see neither the sorting nor the filter saved above.
        var other = SearchContextFactory.CreateDeckUnitSearchContext();
        other.LoadOptions();
        other.LoadOptionState();
        Assert.Equal(("Id 0 up", false), (Sorting(other), other.FilterEnabled));
    }

    [Fact]
    public void Missing_paths_and_ids_of_a_search_are_reported()
    {
        var option = new DefaultSortOption("", "");
        Assert.Equal("AssetPathが設定されていません。", Assert.ThrowsAny<Exception>(option.Load).Message);
        Assert.Equal("SavePathが設定されていません。", Assert.ThrowsAny<Exception>(option.SaveState).Message);
        // The null! only silences the compiler, and the constructor has to check the value itself.
        // The start of the message is compared because ArgumentNullException appends the name of
        // the parameter.
        Assert.StartsWith("SearchContext's ID must not be null.",
            Assert.Throws<ArgumentNullException>(static () => new SearchContext(null!, null, null, null)).Message);
    }

    [Fact]
    public void Closing_the_filter_dialog_without_confirming_restores_the_old_choice()
    {
        var context = NewContext();
        bool isAccepted = false;
        var page = Show<WindowPageFilter>(Page);
        page.Setup(context, _ => isAccepted);
        // Gives the layouts a frame to place the new buttons before PlaceOf is asked for them.
        Host.Frame();

        Tap(PlaceOf(Button("Descending")));
        // Grouped by topic: Id, Rarity, Level, then AttackPower, then the switch for a key that comes first.
        Tap(PlaceOf(Sort(3)));
        // The tapped key becomes the main key with the chosen direction. The page adds further
        // keys to settle ties, and these keep their own directions: Id stays ascending.
        Assert.Equal("AttackPower 0 down, Rarity 1 down, Id 2 up", Sorting(context));
        Tap(PlaceOf(Sort(2)));
        // The added keys depend on the main key: Level is followed by Rarity alone.
        Assert.Equal("Level 0 down, Rarity 1 down", Sorting(context));
        // The switch for a key that comes first stays on, whatever the main key is.
        Tap(PlaceOf(Sort(4)));
        Tap(PlaceOf(Sort(3)));
        Assert.Equal("DeckState -1 down, AttackPower 0 down, Rarity 1 down, Id 2 up", Sorting(context));
        Assert.True(Sort(4).ButtonState);
        // Among the ordinary keys only the last one tapped is on.
        Assert.Equal([false, false, false, true], Enumerable.Range(0, 4).Select(i => Sort(i).ButtonState));
        Tap(PlaceOf(Button("Ascending")));
        // Changing the direction affects the main key and leaves the prior key and Rarity as they
        // were.
        Assert.StartsWith("DeckState -1 down, AttackPower 0 up, Rarity 1 down", Sorting(context));

        Tap(PlaceOf(Button("FilterTab")));
        // The second filter button belongs to SR, the second condition of the definition.
        Tap(PlaceOf(page.Object.FindBelow("Filters")!.GetAllBelow<cToggleButton>()[1]));
        Assert.True(context.FilterOption!.IsEnabledItem("SR"));

        page.OnClose();
        // The page changed the context directly with each tap, so closing has to put back the
        // sorting and filter from before.
        Assert.Equal(("Id 0 up", false), (Sorting(context), context.FilterEnabled));

        Component Button(string name) => page.Object.FindBelow(name)!.Get<cToggleButton>()!;
        // Buttons that are switched off are skipped, and Single fails if two active ones share an
        // id.
        cToggleButton Sort(int id) => page.Object.FindBelow("Sorts")!.GetAllBelow<cToggleButton>()
            .Single(button => button.Id == id && button.Object.IsActive);
    }

    /// <summary>
    /// The objects below Origins are switched off and serve as templates. Sorts and Filters hold no
    /// buttons here, because Setup fills them with copies. In both pairs of fixed buttons the
    /// second has id 1, and the first keeps the default id.
    /// </summary>
    const string Page = """
        Page 1280x720
          + WindowPageFilter
            m_categoryTextOrigin = Origins/Heading:TextLabel
            m_toggleFilterButtonOrigin = Origins/Filter:cToggleButton
            m_toggleSortButtonOrigin = Origins/Sort:cToggleButton
            m_priorSortOrigin = Origins/Prior
            m_filterButtonGroupOrigin = Origins/Grid:GridLayout
            m_sortButtonGroup = List/View/Content/Sorts:cToggleButtonGroup
            m_filterParent = List/View/Content/Filters
            m_sortParent = List/View/Content/Sorts
            m_categoryButtonGroup = Tabs:cToggleButtonGroup
            m_orderByButtonGroup = Directions:cToggleButtonGroup
            m_scrollRect = List:ExpandScrollRect
          Tabs 200x50 at 0,0
            + cToggleButtonGroup
              m_toggleButtonList = Tabs/SortTab:cToggleButton, Tabs/FilterTab:cToggleButton
            SortTab 100x50 at 0,0
              + ImageView
              + Button
              + cToggleButton
                m_button = Tabs/SortTab:Button
                m_isOnOnly = yes
            FilterTab 100x50 at 100,0
              + ImageView
              + Button
              + cToggleButton
                m_button = Tabs/FilterTab:Button
                m_isOnOnly = yes
                m_id = 1
          Directions 200x50 at 300,0
            + cToggleButtonGroup
              m_toggleButtonList = Directions/Ascending:cToggleButton, Directions/Descending:cToggleButton
            Ascending 100x50 at 0,0
              + ImageView
              + Button
              + cToggleButton
                m_button = Directions/Ascending:Button
                m_isOnOnly = yes
            Descending 100x50 at 100,0
              + ImageView
              + Button
              + cToggleButton
                m_button = Directions/Descending:Button
                m_isOnOnly = yes
                m_id = 1
          List 800x600 at 0,100
            + ExpandScrollRect
              m_content = List/View/Content
            View
              Content 800x600 at 0,0 pivot 0,1
                Sorts 800x600 at 0,0
                  + cToggleButtonGroup
                  + ColumnLayout
                Filters 800x600 at 0,0
                  + ColumnLayout
          Origins off
            Heading 800x30
              + TextLabel
            Filter 100x40
              + ImageView
              + Button
              + cToggleButton
                m_button = Origins/Filter:Button
            Sort 100x40
              + ImageView
              + Button
              + cToggleButton
                m_button = Origins/Sort:Button
            Prior 800x40
              + TextLabel
              Switch 100x40 at 0,0
                + ImageView
                + Button
                + cToggleButton
                  m_button = Origins/Prior/Switch:Button
            Grid 800x50
              + GridLayout
                m_cell = 100,40
        """;
}
