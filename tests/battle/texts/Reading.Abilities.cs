using System.Text.RegularExpressions;

namespace kvo.battle.tests.texts;

/// <summary>The phrases that only abilities use: they wait for an event, or change single blows.</summary>
sealed partial class Reading
{
    static readonly (Regex Words, Action<Reading, string[]> Check)[] AbilityPhrases =
    [
        // Events. Without them, nothing may happen.
        Phrase("カゲモノを止めている間、", static (r, _) => r.Only(static cast => cast.Meet())),
        Phrase("カゲモノを2体以上止めている間、", static (r, _) =>
            r.Only(static cast => cast.Meet(2), static cast => cast.Meet(1))),
        Phrase("HPが半分以下(?:の間|になると)、", static (r, _) => r.Only(static _ => { }, Cure)),
        Phrase("HPが70%以上の間、", static (r, _) => r.Only(Cure)),
        Phrase("出撃してから(\\d+)秒間、", static (r, n) => r.m_seconds = Number(n[0])),
        Phrase("置いて(\\d+)秒たつと目がさめて、", static (r, n) => r.m_seconds = (r.m_steps + Cast.Begun) / 30.0 - Number(n[0])),
        Phrase("出撃すると、", static (r, _) => r.Only(static cast =>
            cast.Owner.ExecuteAndForget(Trigger.Summon, cast.Owner.Call()))),
        Phrase("スキルを使うと、", static (r, _) => r.Only(static cast =>
        {
            cast.Owner.Skill!.SetRemainTime(0);
            cast.Owner.ExecuteSkill(isCheckAutoSkill: false);
        })),
        Phrase("スキルが終わると、", static (r, _) => r.Only(static cast =>
            cast.Owner.ExecuteAndForget(Trigger.SkillFinish, cast.Owner.Call()))),
        Phrase("移動するたび、", static (r, _) => r.Only(static cast =>
            cast.Owner.SetMoveRoute([new(new(0, 0)), new(new(0.1f, 0))], 0, 0, 0))),
        Phrase("チームにいると、|場にいる間、", static (_, _) => { }),

        Phrase(@"立って(\d+)秒で1、(\d+)秒で2、ブロックと一度に攻撃する数がふえる", static (r, n) =>
        {
            foreach (var what in new[] { Fact.Block, Fact.Targets })
            {
                r.m_seconds = (r.m_steps + Cast.Begun) / 30.0 - Number(n[0]);
                r.Expect(what, 1);
                r.Hold($"{what} later", cast => 100 + At(cast, Number(n[1]), what), 2, isShare: false);
            }
        }),
        Phrase(@"出撃した時と、そのあと(\d+)秒ごとに、範囲内の飛ぶカゲモノに攻撃の(\d+)%のダメージ", static (r, n) =>
            r.StrikeInTime(Number(n[0]), Whole(n[1]))),

        // Targets
        Phrase(@"(\w+)専用。", static (r, n) =>
        {
            if (r.Owner.PlayerData.JobName != n[0]) r.Faults.Add($"{r.Owner.PlayerData.JobName} can have it, too");
        }),
        Phrase(@"(\w+?)と(\w+?)以外の(?=射程)", static (r, n) => r.CompareClassesWithoutReach(n)),
        Phrase("範囲内の、HPが半分以下の味方を毎秒回復", static (r, _) =>
        {
            r.m_whom = [Cast.Me, Cast.Friend];
            r.Expect(Fact.Ticks, null, isPlus: true);
        }),
        Phrase("だれも止めていないカゲモノの", static (r, _) => r.m_whom = r.FoesInReach),
        Phrase("範囲内の仲間の", static (r, _) => r.m_whom = [Cast.Friend]),
        Phrase("([火水風光闇])(?:と([火水風光闇]))?の(?:ユニットの)?(?=攻撃)", static (r, n) =>
            r.m_whom = [.. r.m_cast.All.Index().Take(Cast.FirstFoe)
                .Where(entry => (n[0] + n[1]).Contains(entry.Item.Attribute.Name))
                .Select(static entry => entry.Index)]),
        Phrase("(?:ほっとして、)?みんなの", static (r, _) => r.m_whom = [.. Enumerable.Range(0, r.m_cast.All.Length)]),
        Phrase("ユニットの", static (r, _) => r.m_whom = [Cast.Me, Cast.Friend, Cast.FarFriend]),
        Phrase("飛ぶカゲモノの", static (r, _) => r.m_whom = [Cast.Bird]),

        // Values
        Phrase(@"足[をが](\d+)%(速く|おそく)(?:する|なる)", static (r, n) =>
            r.Expect(Fact.Speed, Number(n[0]) * (n[1] == "速く" ? 1 : -1))),
        Phrase(@"HPを、毎秒防御の(\d+)%分回復", static (r, n) =>
            r.Expect(Fact.Ticks, r.Owner.Data.Defense * Whole(n[0]) / 100)),
        Phrase("HPを、毎秒すこしずつ回復", static (r, _) => r.Expect(Fact.Ticks, null, isPlus: true)),
        Phrase(@"ソラ力を(\d+)(?:とどける|ひろう)", static (r, n) => r.TakePoints(Whole(n[0]))),
        Phrase(@"スキルが(\d+)秒早く使える", static (r, n) => r.Expect(Fact.Wait, -30 * Number(n[0]))),
        Phrase(@"スキルの最初の待ち時間が(\d+)%ダウン", static (r, n) =>
            r.Hold("first wait", static cast => cast.Owner.PlayerData.SkillFirstWaitRate, -Number(n[0]))),
        Phrase(@"次の出撃までの時間が(\d+)%ダウン", static (r, n) =>
            r.Hold("time until he returns", TimeToReturn, -Number(n[0]))),
        Phrase(@"出撃コストが(\d+)ダウン", static (r, n) =>
            r.Hold("cost", static cast => 100 + cast.Owner.PlayerData.Cost, -Number(n[0]), isShare: false)),
        Phrase(@"スタンの時間が(\d+)%ダウン", static (r, n) => r.Hold("time of a stun", TimeInStun, -Number(n[0]))),
        Phrase(@"ソラ力が(\d+)%早くたまる", static (r, n) => r.Hold("points", PointsInTime, Number(n[0]))),
        Phrase("ねらわれやすいが、", static (r, _) => r.Hold("hate", static cast => cast.Owner.Hate, 12, isShare: false)),

        // Blows of the owner
        Phrase(@"(飛ぶ|[火水風光闇](?:と[火水風光闇])?の|味方が止めている)カゲモノへのダメージが([\d.]+)倍", static (r, n) =>
            r.StrikeAt(n[0], Number(n[1]))),
        Phrase(@"ボスへのダメージが([\d.]+)倍", static (r, n) => r.StrikeAt("ボス", Number(n[0]))),
        Phrase(@"HPが半分以下の味方への回復が([\d.]+)倍", static (r, n) => r.StrikeAt("味方", Number(n[0]))),
        Phrase(@"(\d+)%の確率で、ダメージが([\d.]+)倍", static (r, n) => r.StrikeOften(Number(n[0]), Number(n[1]))),
        Phrase(@"(\d+)%の確率で、回復が([\d.]+)倍", static (r, n) => r.StrikeOften(Number(n[0]), Number(n[1]))),
        Phrase(@"(\d+)回に1回、ダメージが([\d.]+)倍", static (r, n) => r.StrikeOften(100 / Number(n[0]), Number(n[1]))),
        Phrase(@"(\d+)%の確率で、もう一度うつ", static (r, n) => r.StrikeAgain(Number(n[0]))),
        Phrase(@"(?:当たった|攻撃した)カゲモノの(攻撃間隔|攻撃|足)[がを]、([\d.]+)秒間(\d+)%(ダウン|アップ|おそくする)", static (r, n) =>
            r.Weaken(n[0] == "足" ? Fact.Speed : FactOf(n[0]), Number(n[1]), (n[3] == "アップ" ? 1 : -1) * Number(n[2]))),
        Phrase(@"(\d+)発に1発、当たったカゲモノを(\d+)秒スタンさせる", static (r, n) => r.StunByBlow(Number(n[1]))),

        // Blows against the owner
        Phrase(@"(?:([火水風光闇])のカゲモノから)?受けるダメージが(\d+)%ダウン", static (r, n) =>
            r.TakeBlow(n[0], Number(n[1]))),
        Phrase(@"(\d+)%の確率で攻撃をかわす", static (r, n) => r.Dodge(Number(n[0]))),
        Phrase(@"たおれても一度だけ、HP(\d+)%で立ち上がる", static (r, n) => r.StandUp(Number(n[0]))),
    ];

    /// <summary>Classes that only strike whom they block have no reach that could grow.</summary>
    void CompareClassesWithoutReach(string[] named)
    {
        var found = SampleGame.Tables.JobDataTable.table.Where(static row => row.attackRange <= 0)
            .Select(static row => row.name.Split('・')[0]).Distinct();
        if (!found.Order().SequenceEqual(named.Order())) Faults.Add($"without reach are {string.Join(", ", found)}");
    }

    static int At(Cast cast, double seconds, Fact what)
    {
        for (int step = 0; step < seconds * 30; step++) cast.Step();
        return Changes.Value(cast.Owner, what);
    }

    static void Cure(Cast cast)
    {
        foreach (var friend in cast.All[..Cast.FirstFoe]) friend.LifePoint.SetPercent(100);
    }

    static int TimeToReturn(Cast cast)
    {
        var (waiting, unit) = (cast.Battle.PlayerManager, cast.Owner.PlayerData);
        waiting.AddStandbyPlayer(unit);
        cast.Owner.Evacuate(isPseudo: false);
        for (int step = 0; step < 60 && !cast.Owner.IsLost; step++) cast.Step();
        return waiting.StandbyPlayerController.GetStandbyData(unit)!.StandbyCount;
    }

    /// <summary>Counts the steps for which the stamp of a boss stuns the owner.</summary>
    static int TimeInStun(Cast cast)
    {
        const int Stamp = 1;
        var stamp = cast.Battle.Setup.Tables.SpecialActions.GetSpecialAbilityData(Stamp)!;
        foreach (var talent in stamp.talentList)
            new Talent(talent, maxParamRate: 0).Act(cast.All[Cast.FirstFoe].Call(cast.Owner));
        int steps = 0;
        do cast.Step();
        while (cast.Owner.Status.IsStun && ++steps < 1000);
        return steps;
    }

    static int PointsInTime(Cast cast)
    {
        const int Steps = 30 * 100;
        int before = cast.Battle.SortieCostManager.Point;
        for (int step = 0; step < Steps; step++) cast.Battle.SortieCostManager.Action();
        return cast.Battle.SortieCostManager.Point - before;
    }

    /// <summary>The event for which the text waits.</summary>
    Action<Cast> m_occasion = static _ => { };

    /// <summary>Reads the rest of the text for what happens after this event.</summary>
    /// <param name="unless">Another event, after which nothing may happen.</param>
    void Only(Action<Cast> when, Action<Cast>? unless = null)
    {
        if (Watch(unless ?? (static _ => { })).Unexplained.FirstOrDefault() is { } change)
            Faults.Add($"it happens without an occasion: {change}");
        m_changes = Watch(when);
    }

    Changes Watch(Action<Cast> occasion)
    {
        m_occasion = occasion;
        (var cast, m_cast) = Begin();
        return new(cast, m_cast, m_steps);
    }

    (Cast With, Cast Without) Begin()
    {
        var (with, without) = m_begin(false);
        m_occasion(with);
        m_occasion(without);
        return (with, without);
    }

    /// <summary>Compares a number with that of the second battle.</summary>
    void Hold(string what, Func<Cast, int> read, double change, bool isShare = true)
    {
        var (with, without) = m_begin(false);
        double usual = read(without), found = read(with) - usual;
        if (isShare) found *= 100 / usual;
        if (Math.Abs(found - change) > Tolerance) Faults.Add($"{what} by {found:0.#}, told {change}");
    }
}
