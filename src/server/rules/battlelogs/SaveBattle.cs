using System.Text.Json;
using System.Text.Json.Nodes;
using kvo.api;
using kvo.database;
using kvo.engine.loop;
using kvo.server.accounts;
using Microsoft.Data.Sqlite;

namespace kvo.server.rules.battlelogs;

/// <summary>
/// Stores the recording of a battle, and reads from it what the list shows. The client shows the result of the battle
/// afterwards, so a recording that can't be stored must not lead the player back to the title.
/// </summary>
sealed class SaveBattle : Rule<KvoPutBattleLogRequest>
{
    const long Kept = 14 * 24 * 60 * 60;

    protected override void Answer(KvoPutBattleLogRequest request, Call call)
    {
        string text = request.log_data ?? "";
        int maximum = call.Data.Settings.GetData(ExtraDefine.Int.Game_BattleLog_MaxSize);
        if (text == "" || maximum > 0 && System.Text.Encoding.UTF8.GetByteCount(text) > maximum)
            throw Refusal.WithNotice("the battle is too long to be kept");

        foreach (var old in call.Player.BattleLogs.Where(log => log.created_at < call.Now - Kept).ToList())
        {
            call.Player.BattleLogs.Remove(old.log_file_name!);
            call.World.BattleTexts.Remove(old.log_file_name!);
        }

        // Anybody who knows the name can read the recording, so it must be impossible to guess.
        string name = RandomText.Secret();
        var (team, rank) = Read(text);
        int version = call.Data.Settings.GetData(ExtraDefine.Int.Game_BattleLog_Version);
        Store(name, text, call);
        call.Player.BattleLogs.Put(new BattleLog(name, request.quest_id, request.result, request.rating, request.defeat,
            request.defeat_max, rank, team, version, call.Now));
    }

    static void Store(string name, string text, Call call)
    {
        try { call.World.BattleTexts.Add(name, call.Player.Number, text, call.Now); }
        catch (SqliteException failure)
        {
            // Recordings are long, so a full disk is noticed here first.
            Log.Error(failure, "storing the recording of a battle");
            throw Refusal.WithNotice("the battle can't be stored");
        }
    }

    static (string Team, int TrainingRank) Read(string text)
    {
        try
        {
            var log = JsonNode.Parse(text)!;
            var team = log["team"]!;
            var units = team["units"]!.AsArray().Select(unit => (JsonNode?)new JsonObject
            {
                ["cardId"] = (int?)unit!["cardId"],
                ["totalLevel"] = (int?)unit["totalLevel"],
                ["skinId"] = (int?)unit["skinId"],
            });
            var summary = new JsonObject
            {
                ["units"] = new JsonArray([.. units]),
                ["bom"] = team["bom"] is not { } bom ? null : new JsonObject
                {
                    ["cardId"] = (int?)bom["cardId"],
                    ["skillLevel"] = (int?)bom["skillLevels"]?[0] ?? 0,
                },
                ["rented"] = (bool?)team["rented"] ?? false,
            };
            return (summary.ToJsonString(), (int?)log["tMenuRank"] ?? 0);
        }
        catch (Exception failure)
            when (failure is JsonException or InvalidOperationException or NullReferenceException or ArgumentException
                or FormatException)
        {
            throw Refusal.WithNotice("this is no record of a battle");
        }
    }
}
