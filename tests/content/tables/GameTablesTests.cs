/*
 * Builds the tables of the real content once and checks rules that connect several of them, such
 * as quests with their music or roads with their maps. Tests take finished data from Assets or
 * rows of plain text from Sheets; both are shared, so they must only be read. Tests of changed
 * content spoil a TestContent of their own and build that. Many queries collect what breaks a rule
 * as readable text and expect none, so a failure names the culprits, while Some makes sure that a
 * query has lines to look at.
 */
using System.Numerics;
using System.Text.RegularExpressions;
using kvo.content.art.maps;
using kvo.content.tables;
using kvo.content.tables.sheets;
using kvo.content.tables.stories;
using kvo.content.tests.art;
using kvo.database;
using kvo.engine.formats;
using kvo.engine.scenario;

namespace kvo.content.tests.tables;

public sealed partial class GameTablesTests
{
    /// <summary>
    /// Faults in the content make Build throw. As this happens while the class is initialized, its
    /// tests then fail together, whatever they are about.
    /// </summary>
    static readonly IReadOnlyList<GameAsset> Assets = GameTables.Build(TestContent.Real);
    /// <summary>
    /// Cells are still text here, so the tests compare strings and parse numbers themselves.
    /// </summary>
    static readonly SheetBook Sheets = GameTables.ReadSheets(TestContent.Real, TestLook.Art, new ContentErrors());

    /// <summary>
    /// Singleline lets the dot cross line breaks, and the lazy .+? stops at the first text after
    /// the face that consists of digits alone.
    /// </summary>
    [GeneratedRegex(@"face\.(\w+)\..+?m_text = ""(\d+)""", RegexOptions.Singleline)]
    private static partial Regex PricedFace();

    [GeneratedRegex(@"Prize\d\.m_sprite = icon\.(\w+)\.")]
    private static partial Regex PrizeOnStall();

    [Fact]
    public void Every_table_of_client_and_server_is_built_and_can_be_written_and_read()
    {
        // Find expects exactly one asset for a path, so a path used twice would break it.
        Assert.Distinct(Assets.Select(asset => asset.Path));
        foreach (var table in MasterDataTables.All)
            Assert.IsType(table.Type, Find($"MasterData/Data/{table.Name}").Data);
        foreach (var table in ServerTables.All) Assert.IsType(table.Type, Find($"ServerData/{table.Name}").Data);

        foreach (var (path, data) in Assets)
        {
            string json = JsonMapper.Write(data);
            // Writes, reads and writes again, then compares the two texts, which needs no equality
            // of the data types. The path is the message, so a failure tells which asset it was.
            Assert.True(json == JsonMapper.Write(
                JsonMapper.Read(data.GetType(), System.Text.Encoding.UTF8.GetBytes(json))), path);
        }
    }

    [Fact]
    public void The_enemies_of_a_wave_arrive_one_by_one_and_the_last_one_drops_the_prize()
    {
        foreach (string stage in Sheets["stages"].Rows.Select(row => row["m_stageId"]))
        {
            var waves = Sheets["stages/deploys"].Rows.Where(row => row["m_stageId"] == stage).ToList();
            var entries = (oMapEntryContainerData)Find($"MapStage/mapStage_{stage}/entries_{stage}.asset").Data;
            var arrivals = entries.Entries.SelectMany(entry => entry.Deploy.Deployments).ToList();

            // A row stands for as many enemies as its count says: rows with 3 and 2 must give five
            // arrivals.
            Assert.Equal(waves.Sum(row => int.Parse(row["count"])), arrivals.Count);
            // A prize belongs to the row and not to each of its enemies, so a row with count 3 and
            // a prize gives one arrival with a prize. The same holds for omens below.
            Assert.Equal(waves.Count(row => row["m_dropItem"] != ""),
                arrivals.Count(arrival => arrival.DropItem != ""));
            // An empty cell and "0" both mean that there is no omen.
            Assert.Equal(waves.Count(row => row["m_omenType"] is not ("" or "0")),
                arrivals.Count(arrival => arrival.OmenType != 0));
            Assert.Distinct(arrivals.Select(arrival => arrival.DeployId));
        }
    }

    [Fact]
    public void Quests_that_are_called_after_the_night_are_fought_at_night()
    {
        var stages = Sheets["stages"].Rows.ToDictionary(static stage => stage["m_stageId"]);
        var layouts = Sheets["stages/layouts"].Rows.ToDictionary(static layout => layout["m_layoutId"]);
        var lands = TestLook.Art.Maps.ToDictionary(static map => map.Name, static map => map.Land);

        // Goes from the quest to its stage, from there to the layout and its map, and asks the
        // land of that map. The quests meant are those with 夜, night, in their name.
        Assert.Empty(Some("quests", static quest => quest["name"].Contains('夜'))
            .Where(quest => !lands[layouts[stages[quest["mapDataIndex"]]["m_layoutId"]]["map"]].IsNight)
            .Select(static quest => $"{quest["id"]} {quest["name"]}"));
    }

    [Fact]
    public void Bosses_are_fought_to_the_music_of_bosses()
    {
        // Maps the number of a piece to its name. It is a lookup, so that Single below fails both
        // for a number that is missing and for one that is listed twice.
        var pieces = SheetReader.Read("numbers.tsv",
            File.ReadAllText(Path.Combine(TestContent.Real, "sound/numbers.tsv")), new ContentErrors())[0].Rows
            .ToLookup(static piece => piece["number"], static piece => piece["sound"]);
        // One wave with a boss is enough to make a stage count.
        var stages = Sheets["stages/deploys"].Rows.Where(static wave => wave["m_bossFlag"] == "1")
            .Select(static wave => wave["m_stageId"]).ToHashSet();

        Assert.Empty(Some("quests", quest => stages.Contains(quest["mapDataIndex"]))
            .Where(quest => !pieces[quest["bgmIndex"]].Single().Contains("boss"))
            .Select(static quest => $"{quest["id"]} {quest["name"]}"));
    }

    [Fact]
    public void Banners_lead_to_the_draw_or_the_festival_that_they_name()
    {
        // Titles of draws can contain "|", which is removed before they are compared with banners.
        // Several places may share a name, hence a lookup: a banner is right if it leads to one of
        // them.
        var places = Sheets["gacha"].Rows
            .Select(static draw => (Name: draw["title"].Replace("|", ""), Way: ("Gacha", draw["enclosure_id"])))
            .Concat(Sheets["events"].Rows.Select(
                static festival => (Name: festival["name"], Way: ("QuestEvent", festival["tag"]))))
            .ToLookup(static place => place.Name, static place => place.Way);

        // Banners whose title is neither a draw nor a festival are left out, as there is nothing
        // to compare them with.
        Assert.Empty(Some("banners", banner => places.Contains(banner["title"]))
            .Where(banner => !places[banner["title"]].Contains((banner["transition"], banner["option"])))
            .Select(static banner => $"{banner["id"]} {banner["title"]}"));
    }

    [Fact]
    public void Festivals_put_only_what_they_sell_on_the_shelf_of_their_stall()
    {
        // Icons are found by category and name, joined by a blank, the form in which the shop
        // names its goods.
        var icons = Sheets["items"].Rows.ToDictionary(
            static item => $"{item["category"]} {item["name"]}", static item => item["icon"]);
        // Item templates are added under "item" and their id. Assigning by index replaces an entry
        // that exists already, where Add would throw.
        foreach (var item in Sheets["items/item_template"].Rows)
            icons[$"item {item["item_id"]}"] = item["icon"];
        // Only the first two words name the goods: "bom 208 1" is looked up as "bom 208", without
        // the last number. The result lists the icons on sale for each tab.
        var goods = Sheets["shop/shop_data"].Rows.ToLookup(static good => good["tab_category"],
            good => icons.GetValueOrDefault(string.Join(' ', good["shopItems"].Split(' ')[..2])));

        // Each festival needs a template in the folder of its resource_id, or else reading it
        // throws.
        var shown = Sheets["events"].Rows.SelectMany(festival => PrizeOnStall()
            .Matches(File.ReadAllText(Path.Combine(
                TestContent.Real, "templates/Event", festival["resource_id"], "event_back.txt")))
            .Select(prize => (Festival: festival, Prize: prize.Groups[1].Value))).ToList();
        Assert.NotEmpty(shown);
        // The festival's shop_id is the tab_category under which its goods were gathered above.
        Assert.Empty(shown.Where(one => !goods[one.Festival["shop_id"]].Contains(one.Prize))
            .Select(static one => $"{one.Festival["name"]}: {one.Prize}"));
    }

    [Fact]
    public void Units_that_move_between_circles_cross_the_sky_only_on_bridges()
    {
        // How far from the middle line of a bridge a unit may walk.
        const float HalfBridge = 30f;
        var maps = TestLook.Art.Maps.ToDictionary(static map => map.Name);
        var circles = Sheets["stages/points"].Rows.ToLookup(static circle => circle["m_layoutId"]);

        // Looks at 50 places on the straight way between two connected circles, from the start to
        // 49/50 of it, so on a way of 200 they are 4 apart. Each has to lie on an island or near a
        // bridge, which counts as a straight line from its first to its last point. m_edge is
        // split so that circle 1 isn't found in "10".
        Assert.Empty(
            from layout in Sheets["stages/layouts"].Rows
            let map = maps[layout["map"]]
            from start in circles[layout["m_layoutId"]]
            from goal in circles[layout["m_layoutId"]]
            where start["m_edge"].Split(',').Contains(goal["m_pointId"])
            where Enumerable.Range(0, 50).Select(step => Vector2.Lerp(PlaceOf(start), PlaceOf(goal), step / 50f)).Any(
                place => !map.Isles.Any(isle => IsInside(isle, place))
                    && !map.Bridges.Any(bridge => DistanceTo(bridge[0], bridge[^1], place) < HalfBridge))
            select $"{layout["name"]}: {start["m_pointId"]} to {goal["m_pointId"]}");

        // Projects the place onto the line and clamps the result, so that beyond an end the
        // distance to that end counts. From (0,0) to (10,0), the place (13,4) gives 1.3, clamped
        // to 1, and a distance of 5. Start and end must differ, as their squared distance is the
        // divisor.
        static float DistanceTo(Vector2 start, Vector2 end, Vector2 place) => Vector2.Distance(place, Vector2.Lerp(
            start, end, Math.Clamp(Vector2.Dot(place - start, end - start) / (end - start).LengthSquared(), 0f, 1f)));
    }

    [Fact]
    public void Plants_and_houses_stand_on_an_island()
    {
        // Compared with the end of a picture's name, so a prefix such as "prop." doesn't matter.
        string[] kinds = ["tree", "pine", "willow", "blossom", "bush", "flowers", "grass", "house", "stall", "parasol"];

        // Tests against the steps of the closed curve through the points of an island, not against
        // straight lines between these points. What counts is the foot of a thing, so its picture
        // may reach beyond the edge.
        Assert.Empty(
            from map in TestLook.Art.Maps
            let isles = map.Isles.Select(static isle => new Curve(isle, isClosed: true).Steps).ToList()
            from thing in map.Things
            where kinds.Any(thing.Picture.EndsWith) && !isles.Any(isle => IsInside(isle, thing.Foot))
            select $"{map.Name}: {thing.Picture} at {thing.Foot}");
    }

    /// <summary>The road of the windmill leads down from its gate, those of the last island up behind theirs.</summary>
    [Theory, InlineData("9", "-1"), InlineData("15", "0")]
    public void Gates_cover_no_enemy_that_comes_out_in_front_of_them(string layout, string order)
    {
        string ground = Sheets["stages/layouts"].Rows.Single(row => row["m_layoutId"] == layout)["m_groundId"];
        // Object numbers belong to a ground, so the gate's number has to be looked up for the
        // ground of this layout.
        string gate = Sheets["stages/pictures"].Rows
            .Single(row => row["m_groundId"] == ground && row["picture"] == "prop.gate")["m_objId"];

        Assert.All(Sheets["stages/things"].Rows.Where(row => row["m_layoutId"] == layout && row["m_objId"] == gate),
            thing => Assert.Equal(order, thing["m_order"]));
    }

    [Fact]
    public void The_sign_of_coming_enemies_covers_no_unit()
    {
        const float SignRadius = 40f;
        // With unitHeight this makes a box around a unit, 68 wide and 115 high. Its foot is in the
        // middle of the lower side, and since y grows downwards, the height is subtracted.
        var halfUnit = new Vector2(34f, 0f);
        var unitHeight = new Vector2(0f, 115f);
        var circles = Sheets["stages/points"].Rows.ToLookup(static circle => circle["m_layoutId"]);

        // Clamping the sign to the box gives the point of the unit that is nearest to it. For a
        // foot at (100,200) the box goes from (66,85) to (134,200); a sign at (150,200) is 16 away
        // from it and so would cover the unit.
        Assert.Empty(
            from road in Sheets["stages/routes"].Rows
            let sign = PlaceOf(road, "m_omenPos")
            from circle in circles[road["m_layoutId"]]
            let foot = PlaceOf(circle)
            let nearest = Vector2.Clamp(sign, foot - halfUnit - unitHeight, foot + halfUnit)
            where Vector2.Distance(sign, nearest) < SignRadius
            select $"layout {road["m_layoutId"]}: road {road["m_routeId"]} on circle {circle["m_pointId"]}");
    }

    [Fact]
    public void At_night_the_same_enemies_walk_the_same_roads()
    {
        // The order counts in both comparisons: enemies must come in the same sequence, and roads
        // must have the same points one after the other.
        Assert.Equal(Deployments(10103), Deployments(20112));
        Assert.Equal(Steps(8), Steps(21));

        // Compares only who comes, when and on which road, so the two stages may differ in other
        // things, such as prizes.
        static IEnumerable<(int, int, int)> Deployments(int stage) =>
            ((oMapEntryContainerData)Find($"MapStage/mapStage_{stage}/entries_{stage}.asset").Data).Entries
            .SelectMany(static entry => entry.Deploy.Deployments)
            .Select(static one => (one.AppId, one.Timing, one.RouteId));
        static IEnumerable<Vector2> Steps(int layout) =>
            ((oMapRouteContainerData)Find($"MapLayout/mapLayout_{layout}/routes_{layout}.asset").Data).Routes
            .SelectMany(static route => route.Points).Select(static point => point.Pos);
    }

    [Fact]
    public void Enemies_that_heal_others_show_no_blow()
    {
        var healers = Assets.Select(static asset => asset.Data).OfType<cEnemyData>()
            .Where(static enemy => enemy.hitType == eDamageCalcType.Heal).ToList();
        Assert.NotEmpty(healers);
        Assert.All(healers, static enemy => Assert.Equal("ef_heal", enemy.effect));
    }

    /// <summary>Whoever has all units would look for those whose numbers are missing.</summary>
    [Fact]
    public void Units_and_support_units_are_numbered_without_gaps_and_each_has_its_own_page_in_the_picture_book()
    {
        var pages = Assets.Select(static asset => asset.Data).OfType<cPictureBookDataTable>().Single();
        var units = Assets.Select(static asset => asset.Data).OfType<cUnitCard>()
            .OrderBy(static unit => unit.picture).ToList();

        // Sorted numbers must be exactly 1, 2, 3 and so on, which rules out gaps, duplicates and
        // another beginning: 1, 2, 4 fails at the third unit.
        Assert.Equal(Enumerable.Range(1, units.Count), units.Select(static unit => unit.picture));
        // The page found under the unit's number may show either its nickname or its full text.
        Assert.All(units, unit =>
            Assert.Contains(pages.GetData(unit.picture)!.icon_text, (string[])[unit.nickname, unit.text]));
    }

    [Theory, InlineData("Player_Unit", "units"), InlineData("Player_Bom", "supports")]
    public void Lists_are_filtered_by_the_rarities_that_players_can_have(string list, string cards)
    {
        // Cards without a skill only appear in stories.
        var had = Some(cards, static card => card["skillId1"] != "").Select(static card => card["rarityId"]).ToList();
        var offered = Some("search/condition", row => row["name"] == list && row["group"] == "Rarity");

        // The order counts too: the filter has to offer the rarities in the order of
        // exp/unit_rarity, without those that no card in question has.
        Assert.Equal(Some("exp/unit_rarity", row => had.Contains(row["id"])).Select(static row => row["idName"]),
            offered.Select(static row => row["value"]));
    }

    [Fact]
    public void Help_during_a_battle_stops_nobody_who_has_won_it_before() =>
        Assert.All(Some("abilities/talent", static row => row["talent"] == "OpenHelpWindow"),
            static row => Assert.Equal("IsTutorial=1", row["triggerData"]));

    /// <summary>The first of the three units stands in the template of the cards, the others in the picture.</summary>
    [Fact]
    public void The_help_about_points_shows_what_its_units_cost()
    {
        // Both templates are joined into one text, so that the pattern finds the three cards in a
        // single pass.
        string pictures = string.Concat(new[] { "kit/help.card.txt", "UI/Help/cost.txt" }
            .Select(static name => File.ReadAllText(Path.Combine(TestContent.Real, "templates", name))));
        var jobs = Sheets["classes"].Rows.ToDictionary(static job => job["id"], static job => int.Parse(job["cost"]));
        // A unit's own cost is added to that of its class: a class of 10 and a unit of 2 must show
        // 12.
        var costs = Sheets["units"].Rows.ToDictionary(
            static unit => unit["recipe"], unit => jobs[unit["classId"]] + int.Parse(unit["cost"]));

        var shown = PricedFace().Matches(pictures);
        // Must be checked first, since Assert.All would accept an empty list if the pattern
        // stopped matching.
        Assert.Equal(3, shown.Count);
        Assert.All(shown, card => Assert.Equal(costs[card.Groups[1].Value], int.Parse(card.Groups[2].Value)));
    }

    [Fact]
    public void Roads_lead_smoothly_through_all_their_points()
    {
        var road = ((oMapRouteContainerData)Find("MapLayout/mapLayout_1/routes_1.asset").Data).Routes.First(
            route => route.RouteId == 1);
        var steps = road.Points.Select(point => point.Pos).ToList();

        // 160,318 270,334 396,342 …: there are two steps between two points.
        Assert.Equal([new(160f, 318f), new(188f, 322f), new(228f, 329f), new(270f, 334f)], steps.Take(4));
        // The road ends exactly at its last point, not at a step before it.
        Assert.Equal(new(1076f, 328f), steps[^1]);
    }

    [Fact]
    public void Marks_on_a_road_let_enemies_wait_or_warp()
    {
        using var content = new TestContent();
        // Marks follow a point after colons: the second point gets a wait of 90, the third a warp
        // of 30 and a tag.
        content.Spoil("game/stages.tsv", "270,334 396,342 480,386", "270,334:wait=90 396,342:warp=30:tag=well 480,386");

        var road = ((oMapRouteContainerData)GameTables.Build(content.Folder).Single(
            static asset => asset.Path == "MapLayout/mapLayout_1/routes_1.asset").Data).Routes[0];

        // Just the two marked points may have a wait or a warp; the steps added between points
        // must not inherit them.
        Assert.Equal([(270f, 90, 0), (396f, 0, 30)],
            road.Points.Where(static point => point.Wait + point.Warp > 0)
                .Select(static point => (point.Pos.X, point.Wait, point.Warp)));
        // SkipWhile stops at the tagged point, so ElementAt(1) is the one after it. That is the
        // next written point, 480,386, because no steps are put in between after a warp.
        Assert.Equal(new(480f, 386f),
            road.Points.SkipWhile(static point => point.Tag != "well").ElementAt(1).Pos);
    }

    /// <summary>A scene without a chapter would be listed in the gallery under its own name.</summary>
    [Fact]
    public void Each_scene_belongs_to_a_chapter_and_scenes_are_listed_by_chapter()
    {
        var scenes = (oRendanScenarioList)Find("ScenarioChapter/list.chapter/list.chapter.asset").Data;
        // Both sides are sorted, so this compares which scenes there are and not their order.
        Assert.Equal(Assets.Select(asset => asset.Data).OfType<ScenarioBook>().Select(book => book.label).Order(),
            scenes.ScnList.Select(scene => scene.Key).Order());
        Assert.DoesNotContain(scenes.ScnList, static scene => scene.m_chapter == "" || scene.m_chapter == scene.Key);
        Assert.Equal(("はじまりの島", "第1章　物干し台の船", "ハル"), (scenes.ScnList[0].m_chapter,
            scenes.GetScenario("main-1-2")!.m_chapter, scenes.GetScenario("unit-haru-1")!.m_chapter));
        var chapters = scenes.ScnList.Select(scene => scene.m_chapter).ToList();
        // Keeps a chapter's name only where a run of its scenes begins. If a chapter were split,
        // its name would remain twice: A, A, B, A becomes A, B, A and fails.
        Assert.Distinct(chapters.Where((chapter, i) => i == 0 || chapters[i - 1] != chapter));
    }

    [Fact]
    public void Comments_in_scripts_are_ignored()
    {
        string file = Path.GetTempFileName();
        File.WriteAllText(file, "# first\n== a-1 船  # a scene\n\nharu: ＃1の船\n  # nobody\n");
        var lines = new List<(int, string)>();
        ScriptLines.Read(file, new ContentErrors(), (place, text) => lines.Add((place.Line, text)));
        Assert.Equal([(2, "== a-1 船"), (4, "haru: ＃1の船")], lines);
        File.Delete(file);
    }

    [Fact]
    public void The_errors_of_all_files_are_reported_together_each_with_its_place()
    {
        using var content = new TestContent();
        // Spoil replaces a text and returns the place of the change, with which the expected fault
        // begins. The entries are evaluated from top to bottom and the changes add up, so their
        // order matters: the second one for gacha.tsv looks for the "999" that the first one has
        // put there.
        string[] expected =
        [
            content.Spoil("game/units.tsv", "\tはる\tUnit\t", "\tはる\tUnlt\t") + ": type is \"Unlt\"; expected ",
            content.Spoil("game/units.tsv", "3\tkaji\t", "1\tkaji\t") + ": id is \"1\", which line 2 has already",
            content.Spoil("game/enemies.tsv", "1001\tmoku\t62", "1001\tmoku\tbig") + ": drawSize is \"big\"; expected ",
            content.Spoil("game/gacha.tsv", "normal\t1\t1\tunit\t17", "normal\t1\t1\tunit\t999")
                + ": prize_type+prize_name is \"unit 999\"; there is none in ",
            content.Spoil("game/gacha.tsv", "normal\t1\t1\tunit\t999\t0\t1\t0", "normal\t1\t1\tunit\t999\t0\t1\t1")
                + ": the rates of normal come to 101.000 percent; expected 100",
            content.Spoil("game/shop.tsv", "\tbom 208 1", "\tbom 206 1")
                + ": gives \"bom 206\", which players already get from shop.tsv:",
            content.Spoil("game/stages.tsv", "10000\t1\t1001\tモク\t3", "10000\t1\t1001\tモク\tmany")
                + ": count, m_timing and every must be whole numbers",
            content.Spoil("game/stages.tsv", "\t606,412\t1,3,10", "\t606,412\t1,3,99")
                + ": m_layoutId+m_edge is \"1 99\"; there is none in ",
            content.Spoil("game/stages.tsv", "モク\t4\t60\t150\t1", "モク\t4\t60\t150\t7")
                + ": m_layoutId+m_routeId is \"1 7\"; there is none in ",
            content.Spoil("game/stages.tsv", "\tFar\t592,234", "\tFar\t529,234")
                + ": m_point is \"529,234\"; map sample has Far at 592,234 ",
            content.Spoil("game/quests.tsv", "\tunit_exp firefly_s 2 100\n", "\n")
                + ": dropReward is \"\", but the chests of stage 10103 hold the treasures \"1\"",
            content.Spoil("game/missions.tsv", "「回れ、風車」に勝つ", "「回れ、水車」に勝つ")
                + ": text is \"「回れ、水車」に勝つ\"; expected it to name 「回れ、風車」",
            content.Spoil("game/missions.tsv", "\t30\tquest_clear", "\t40\tquest_clear")
                + ": text is \"クエストに30回勝つ\", but count is 40",
            content.Spoil("game/items.tsv", "\t400\t2000\t", "\t400\t3000\t")
                + ": text is \"渡すと、経験値が2,000ふえます\", but exp_point is 3000",
            content.Spoil("game/supports.tsv", "8\t208\t90\t2", "8\t208\t90\t3")
                + ": stock is \"3\", but the help doesn't say 「呼べるのは、3回まで」",
            content.Spoil("game/missions.tsv", "QuestEvent\tevent misoka_pt 200\t34\t0\t\t\t*/*/01",
                "QuestEvent\tevent misoka_pt 200\t34\t0\t\t\t*/*/25")
                + ": startDate is \"*/*/25\", endDate is \"*/*/05\"; expected \"*/*/01\" and \"*/*/05\"",
            content.Spoil("game/items.tsv", "「まわり火」", "「とおり火」") + ": text is \"「とおり火」",
            content.Spoil("game/shop.tsv", "doorkey 1\t1\t", "doorkey 1\t1\tmonthly")
                + ": LimitResetTrigger is \"monthly\"; expected none, ",
            content.Spoil("game/skills.tsv", "Immortal\tManual\tOwner\t-1/0", "Immortal\tManual\tOwner\t7/0")
                + ": Immortal plays the attack motion \"7\"; expected -1 to 6",
            content.Spoil("game/shop.tsv", "*/09/01\t*/12/01", "*/09/01\t*/13/01")
                + ": startDate is \"*/09/01\", endDate is \"*/13/01\"; expected dates such as ",
            content.Spoil("game/gallery.tsv", "\t2022/07/01", "\t2022/07/32")
                + ": date is \"2022/07/32\"; expected dates such as ",
            content.Spoil("game/shop.tsv", "\tdaily", "\tdayly")
                + ": LimitResetTrigger is \"dayly\"; expected daily, weekly, ",
            content.Spoil("game/messages.tsv", "レアリティ", "レア\u0E01リティ") + ": the fonts lack \"\u0E01\"",
            content.Spoil("game/stories/main-1.txt", "haru joy: ", "moku joy: ") + ": \"moku\" isn't on stage",
            content.Spoil("game/stories/main-2.txt", "@bg ", "@bg my") + ": no background is called \"my",
            content.Spoil("game/stories/login.txt", "@play login 1", "@play login 99")
                + ": there is no login sheet \"99\"",
            content.Spoil("game/tips.tsv", "\ttext", "\ttexts") + ": the column \"texts\" fits no field of ",
            content.Spoil("tables.txt", "rarity_info < equipment/gear", "rarity_info < equipment/gears")
                + ": there is no table \"equipment/gears",
        ];

        // A single build has to report the faults of these many files, so one of them mustn't keep
        // the others from being checked.
        var faults = Assert.Throws<ContentException>(
            () => GameTables.Build(content.Folder)).Errors.Select(error => error.ToString()).ToList();

        // Faults beyond the expected ones are accepted, since one change can cause several. The
        // comparison is ordinal, so that characters count exactly and not by the rules of a
        // language.
        Assert.All(expected,
            start => Assert.Contains(faults, fault => fault.StartsWith(start, StringComparison.Ordinal)));
    }

    /// <summary>The lines that a test is about. There have to be some, or else it would check nothing.</summary>
    static List<SheetRow> Some(string table, Func<SheetRow, bool> isMeant)
    {
        var lines = Sheets[table].Rows.Where(isMeant).ToList();
        Assert.NotEmpty(lines);
        return lines;
    }

    /// <summary>Whether a line to the right crosses the edge an odd number of times.</summary>
    static bool IsInside(IReadOnlyList<Vector2> edge, Vector2 place) => edge.Zip([.. edge.Skip(1), edge[0]])
        .Count(side => side.First.Y > place.Y != side.Second.Y > place.Y && place.X < side.First.X
            + (side.Second - side.First).X * (place.Y - side.First.Y) / (side.Second - side.First).Y) % 2 == 1;

    /// <summary>
    /// A cell such as "640,360" becomes that place. One without exactly two parts gives (0,0),
    /// while parts that aren't whole numbers throw.
    /// </summary>
    static Vector2 PlaceOf(SheetRow row, string column = "m_point") =>
        row[column].Split(',') is [var x, var y] ? new(int.Parse(x), int.Parse(y)) : default;

    /// <summary>
    /// Throws if the path is missing or occurs twice, so a test fails right at the lookup.
    /// </summary>
    static GameAsset Find(string path) => Assets.Single(asset => asset.Path == path);
}
