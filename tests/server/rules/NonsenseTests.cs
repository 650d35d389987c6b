/*
 * Sends thousands of requests with randomly filled fields to the game and checks that each gets a
 * reply instead of an exception, and that no wallet or item ends up negative. The test first makes
 * the player rich, then collects plausible texts and numbers. Fill and Value call each other to
 * fill a request of any type by reflection. Refusals are fine, but enough different operations
 * must succeed for the result to mean something.
 */
using System.Reflection;
using System.Text;
using kvo.api;
using kvo.server.players;
using kvo.server.rules;
using KvoServerApiInterface.Core.Domain.System;

namespace kvo.server.tests.rules;

/// <summary>A client that knows all words of the requests and combines them at random.</summary>
public sealed class NonsenseTests : IDisposable
{
    /// <summary>
    /// Mixes well-formed values with empty and malformed ones, so that requests fail at different
    /// depths or even succeed.
    /// </summary>
    static readonly string[] Words =
    [
        "", "|", "1|100", "2|1|3", "main", "unit_deck", "player", "@me", "game_option", "{}", "player.name", "A", "B",
        "COMPLETE", "primary", "direct", "inbox", "Row", "0:1000001", "B0:1000001", "wallet.point.gold",
        "wallet.unit_exp.firefly_m", "gacha.normal_1", "gacha.normal_10", "gacha.snow", "9999999999", "名\n",
    ];

    readonly TestGame m_game = TestGame.Real();
    /// <summary>
    /// The fixed seed makes the test draw the same sequence each time. Adding a word, a number or
    /// an operation shifts all draws after it.
    /// </summary>
    readonly Random m_random = new(5);

    [Fact]
    public void Random_requests_always_get_a_reply_and_never_lead_to_negative_possessions()
    {
        // The ability ids must stay at the end, because texts[^3..] below picks exactly these to
        // put them into the purse.
        string[] texts = [.. Words, .. m_game.World.Data.AttachAbilities.table.Take(3)
            .Select(ability => Resources.Ability(ability.id))];
        m_game.Arrange(call =>
        {
            foreach (var wallet in call.Data.Wallets.table)
                call.Purse.Add(Resources.Id(wallet.category, wallet.name), 2000);
            foreach (string text in texts[^3..]) call.Purse.Add(text, 50);
            foreach (var supportUnit in call.Data.SupportUnitCards.Values.Take(2))
                call.Delivery.Give($"bom.{supportUnit.id}", 1);
        });
        // 0 and 1 are listed twice to be drawn more often. The instance ids are those the player
        // owns at this moment.
        int[] numbers = [int.MinValue, -1, 0, 0, 1, 1, 2, 3, 6, 101, 10000, 10001,
            .. m_game.Player.Units.Select(unit => unit.instance_id),
            .. m_game.Player.SupportUnits.Select(supportUnit => supportUnit.instance_id), int.MaxValue];
        Type[] types =
            [.. Operations.Requests.Where(operation => RuleBook.Find(operation.Key) is not null
                && operation.Key != "data_link/password/exec").Select(operation => operation.Value)];

        var answered = new HashSet<string>();
        for (int i = 0; i < 8000; i++)
        {
            // Collected anew in each round, since started battles bring new ids, and without them
            // hardly any request to end one could match.
            string[] known = [.. texts, .. m_game.Player.QuestRuns.Select(run => run.Txid)];
            var request = (RequestBasic)Fill(KvoSerializer.Deserialize(types[m_random.Next(types.Length)], "{}"u8)!,
                numbers, known);
            if (!request.IsRequiredAuthToken) continue;

            try
            {
                // Any other status is a valid answer too and simply isn't counted.
                if (m_game.World.Ask(request, m_game.Session).Status == 200) answered.Add(request.API);
            }
            catch (Exception fault)
            {
                Assert.Fail($"{request.API} {Encoding.UTF8.GetString(KvoSerializer.Serialize(request))}\n{fault}");
            }
        }
        Assert.All(m_game.Player.Wallets, wallet => Assert.InRange(wallet.val, 0, int.MaxValue));
        Assert.All(m_game.Player.Items, item => Assert.InRange(item.val, 0, int.MaxValue));
        // Otherwise the test would only prove that invalid requests are refused.
        Assert.InRange(answered.Count, 45, types.Length);
    }

    public void Dispose() => m_game.Dispose();

    object Fill(object record, int[] numbers, string[] texts)
    {
        foreach (var field in record.GetType().GetFields(BindingFlags.Public | BindingFlags.Instance)
            .Where(field => !field.IsInitOnly))
            field.SetValue(record, Value(field.FieldType, numbers, texts));
        return record;
    }

    object? Value(Type type, int[] numbers, string[] texts)
    {
        // Numbers are returned before the draw for null, because these fields can't hold it. Other
        // values are null in one of ten cases.
        if (type == typeof(int)) return numbers[m_random.Next(numbers.Length)];
        if (type == typeof(long)) return (long)numbers[m_random.Next(numbers.Length)];
        if (m_random.Next(10) == 0) return null;
        if (type == typeof(string)) return texts[m_random.Next(texts.Length)];
        if (!type.IsArray) return Fill(Activator.CreateInstance(type)!, numbers, texts);

        // Received lists never contain null.
        object?[] entries = [.. Enumerable.Range(0, m_random.Next(4))
            .Select(_ => Value(type.GetElementType()!, numbers, texts)).Where(entry => entry is not null)];
        // Needs the exact element type: a field of type string[] would not accept an object array.
        var array = Array.CreateInstance(type.GetElementType()!, entries.Length);
        entries.CopyTo(array, 0);
        return array;
    }
}
