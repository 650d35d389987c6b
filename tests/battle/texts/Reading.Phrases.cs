/*
 * Pairs the wording of skill texts with checks: each entry holds a regular expression and an
 * action on the reading. Read tries these after AbilityPhrases and takes the first that matches at
 * its current place, so a new entry can hide a later one. The captured groups arrive as strings,
 * beginning with n[0]. Phrases for targets and for the leading duration compare nothing; they set
 * m_whom and m_seconds, which later checks of the same text use until another phrase replaces
 * them. Other checks go through Expect to the measured changes, while some of those under Fights
 * begin new battles.
 */
using System.Text.RegularExpressions;

namespace kvo.battle.tests.texts;

/// <summary>The meaning of each phrase.</summary>
sealed partial class Reading
{
    /// <summary>
    /// FactOf translates these words. HP has no case there and relies on the default, Fact.Life, so
    /// a word added here without its own case would be compared as life too.
    /// </summary>
    const string Value = "攻撃間隔|攻撃|防御|魔防|射程|HP";

    /// <summary>Longer phrases come before shorter ones with the same beginning.</summary>
    static readonly (Regex Words, Action<Reading, string[]> Check)[] Phrases =
    [
        // Time and targets
        Phrase(@"(\d+)秒間、", static (r, n) => r.m_seconds = Number(n[0])),
        Phrase("範囲内のカゲモノ[のにを]?、?(?:火がつき、)?", static (r, _) => r.m_whom = r.FoesInReach),
        Phrase("範囲内なら", static (r, _) => r.m_whom = r.FoesInReach),
        Phrase("カゲモノみんな[のにを]?、?", static (r, _) => r.m_whom = r.Foes),
        Phrase("まわり(?:のカゲモノ)?に、?", static (r, _) => r.m_whom = r.Struck(0)),
        Phrase("広い範囲(?:のカゲモノ)?に、?", static (r, _) => r.m_whom = r.Struck(r.FoesInReach.Length + 1)),
        Phrase("とても広い範囲(?:のカゲモノ)?に、?", static (r, _) => r.m_whom = r.Struck(r.FoesInReach.Length + 2)),
        Phrase("(?:範囲内|まわり)の味方[のに]?、?", static (r, _) => r.m_whom = [Cast.Me, Cast.Friend]),
        Phrase("味方みんな[のに]?、?", static (r, _) => r.m_whom = [Cast.Me, Cast.Friend, Cast.FarFriend]),

        // Blows
        Phrase(@"攻撃の(\d+)%の(?:魔法)?ダメージ", static (r, n) => r.Hit(r.Owner.Power * Whole(n[0]) / 100)),
        Phrase(@"いまのHPの(\d+)%の魔法ダメージ", static (r, n) => r.Hit(Cast.FoeLife * Whole(n[0]) / 100)),
        Phrase(@"(\d+)の(?:魔法)?ダメージ", static (r, n) => r.Hit(Whole(n[0]))),
        Phrase(@"(\d+)秒間すこしずつダメージ", static (r, n) =>
        {
            // The phrase has its own duration, which takes precedence over m_seconds in Expect.
            r.Expect(Fact.Poison, 1, Number(n[0]));
            // The text gives no amount, so null leaves just the sign to check: life has to go
            // down. This change must be taken as well, or Read would report it as unexplained.
            r.Expect(Fact.Ticks, null, isPlus: false);
        }),
        Phrase("(?:すこし)?押しもどし?す?", static (r, _) => r.Expect(Fact.Speed, null, isPlus: false)),
        Phrase(@"(\d+(?:\.\d+)?)秒スタン(?:させる)?", static (r, n) => r.Expect(Fact.Stun, 1, Number(n[0]))),

        // Help
        Phrase(@"(?:HPを)?(?:、)?毎秒攻撃の(\d+)%分回復", static (r, n) =>
            r.Expect(Fact.Ticks, r.Owner.Data.Power * Whole(n[0]) / 100)),
        Phrase(@"(?:HPを)?(?:、)?攻撃の(\d+)%分回復", static (r, n) =>
            r.Expect(Fact.Health, r.Owner.Data.Power * Whole(n[0]) / 100)),
        Phrase(@"(?:HPを)?(?:、)?防御の(\d+)%分回復", static (r, n) =>
            r.Expect(Fact.Health, r.Owner.Data.Defense * Whole(n[0]) / 100)),
        Phrase(@"HPを毎秒(\d+)%回復", static (r, n) => r.ExpectShare(Fact.Ticks, Number(n[0]))),
        Phrase(@"HPを(\d+)%回復し?", static (r, n) => r.ExpectShare(Fact.Health, Number(n[0]))),
        Phrase("毎秒の回復も続く|HPを毎秒回復", static (r, _) => r.Expect(Fact.Ticks, null, isPlus: true)),
        Phrase(@"攻撃の(\d+)%分の守りをつける", static (r, n) =>
            r.Expect(Fact.Barrier, r.Owner.Data.Power * Whole(n[0]) / 100)),
        Phrase(@"防御の(\d+)%分の守りをつける", static (r, n) =>
            r.Expect(Fact.Barrier, r.Owner.Data.Defense * Whole(n[0]) / 100)),
        Phrase(@"(\d+)の守りをつける", static (r, n) => r.Expect(Fact.Barrier, Whole(n[0]))),
        Phrase(@"ソラ力を(\d+)たす", static (r, n) => r.TakePoints(Whole(n[0]))),

        // Values
        Phrase($@"({Value})が(\d+)%、さらに(\d+)%アップ", static (r, n) =>
            r.Expect(FactOf(n[0]), Number(n[1]) + Number(n[2]))),
        Phrase($@"({Value})(?:と({Value}))?が(\d+)%(?:、({Value})が(\d+)%)?(アップ|ダウン)", static (r, n) =>
        {
            // The direction stands once, at the end, and holds for all values.
            // "攻撃と防御が20%、魔防が10%アップ" gives n = 攻撃, 防御, 20, 魔防, 10, アップ: power and defense +20,
            // magic defense +10.
            int sign = n[5] == "アップ" ? 1 : -1;
            r.Expect(FactOf(n[0]), sign * Number(n[2]));
            // A group that took no part in the match arrives as an empty string. In "攻撃が20%アップ"
            // n[1], n[3] and n[4] are empty, and Number would throw on the last.
            if (n[1] != "") r.Expect(FactOf(n[1]), sign * Number(n[2]));
            if (n[3] != "") r.Expect(FactOf(n[3]), sign * Number(n[4]));
        }),
        Phrase(@"足は(\d+)%おそくなる", static (r, n) => r.Expect(Fact.Speed, -Number(n[0]))),
        Phrase(@"足と攻撃を、(\d+)秒間(\d+)%おそくする", static (r, n) => r.Slow(Number(n[0]), Number(n[1]))),
        Phrase(@"(\d+)秒間おそくする", static (r, n) => r.Slow(Number(n[0]), null)),
        Phrase(@"ブロックが(\d+)ふえ(?:る)?", static (r, n) => r.Expect(Fact.Block, Number(n[0]))),
        Phrase(@"一度に(\d+)体多く攻撃する", static (r, n) => r.Expect(Fact.Targets, Number(n[0]))),
        Phrase(@"一度に(\d+)体(?:をねらう|を攻撃する)", static (r, n) =>
            r.Expect(Fact.Targets, Number(n[0]) - r.Owner.Data.TargetNum)),
        Phrase("何体でも止めて一度に攻撃", static (r, _) =>
        {
            // The effect is the owner's own, whomever an earlier phrase has named.
            r.m_whom = [Cast.Me];
            r.Expect(Fact.Block, null, isPlus: true);
            r.Expect(Fact.Targets, null, isPlus: true);
        }),

        Phrase(@"仲間のスキルは(\d+)秒早まる", static (r, n) => r.Hasten([Cast.Friend], Number(n[0]))),
        Phrase(@"仲間みんなのスキルが(\d+)秒早まる", static (r, n) =>
            r.Hasten([Cast.Friend, Cast.FarFriend], Number(n[0]))),

        // Fights
        Phrase(@"当たったカゲモノを(\d+)秒スタンさせる", static (r, n) => r.StunByBlow(Number(n[0]))),
        Phrase(@"一度に(\d+)本ずつうつ|やまびこで、攻撃が(\d+)回当たる", static (r, n) =>
            r.CountBlows(Whole(n[0] + n[1]))),
        Phrase("たまが大きくはじけ", static (r, _) => r.HurtMore()),
        Phrase(@"受けた攻撃の(\d+)%をはね返す", static (r, n) => r.Reflect(Whole(n[0]))),
        Phrase("その間、たおれない", static (r, _) => r.Survive()),
        Phrase(@"足もとに、(\d+)秒間もえる火の輪を置く", static (r, n) =>
        {
            // The text doesn't say who gets burned, so the targets come from the measured changes.
            // They must be set before Expect, which goes through m_whom.
            r.m_whom = [.. r.m_changes.Who(Fact.Ticks)];
            // For ticks, Compare takes the counted steps as seconds and allows one more or less: a
            // stated 5 accepts 4 to 6.
            r.Expect(Fact.Ticks, null, Number(n[0]), isPlus: false);
        }),

        Phrase("[、。]", static (_, _) => { }),
    ];
}
