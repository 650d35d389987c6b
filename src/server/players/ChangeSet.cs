/*
 * Builds the sync data of a reply from what the player's tables report as changed. Of wraps the
 * changed records of each table that the client knows together with the player's scope, and leaves
 * tables without changes null. It only reads the changes and doesn't forget them, so calling it
 * twice gives the same records. Presents and skins, among others, aren't sent this way.
 */
using kvo.api;

namespace kvo.server.players;

/// <summary>The changes of a request for the client: complete records with their new values.</summary>
public static class ChangeSet
{
    /// <summary>Collects the changed records of a player; null when there are none.</summary>
    public static SyncData? Of(PlayerState player)
    {
        string scope = $"player@{player.Code}";
        var modules = Modules(player);
        // The modules don't pass through Scoped, so they set the first value. Scoped clears the
        // flag as a side effect, which is why it may be read only after the whole object has been
        // built.
        bool isEmpty = modules is null;
        var sync = new SyncData
        {
            player = Scoped(player.Profile.Changed, data => new ScopedPlayer(scope, data)),
            module_prop = modules is null ? null : [new ScopedPlayerModuleProps(scope, modules)],
            unit = Scoped(player.Units.Changed, data => new ScopedPlayerUnit(scope, data)),
            bom = Scoped(player.SupportUnits.Changed, data => new ScopedPlayerBom(scope, data)),
            composition = Scoped(player.Decks.Changed, data => new ScopedComposition(scope, data)),
            wallet = Scoped(player.Wallets.Changed, data => new ScopedPlayerWallet(scope, data)),
            item = Scoped(player.Items.Changed, data => new ScopedItemStack(scope, data)),
            quest_record = Scoped(player.Quests.Changed, data => new ScopedQuestRecord(scope, data)),
            mission_record = Scoped(player.Missions.Changed, data => new ScopedMissionRecord(scope, data)),
            mission_counter = Scoped(player.Counters.Changed, data => new ScopedMissionCounter(scope, data)),
            period = Scoped(player.Periods.Changed, data => new ScopedPeriodInfo(scope, data)),
            limit = Scoped(player.Limits.Changed, data => new ScopedLimitCounter(scope, data)),
            story_record = Scoped(player.Stories.Changed, data => new ScopedStory(scope, data)),
        };
        return isEmpty ? null : sync;

        TScoped[]? Scoped<TRecord, TScoped>(IEnumerable<TRecord> changed, Func<TRecord[], TScoped> wrap)
        {
            TRecord[] records = [.. changed];
            if (records.Length == 0) return null;

            isEmpty = false;
            // One wrapper holds all records of a table: three changed items give an array with one
            // element that contains three.
            return [wrap(records)];
        }
    }

    static PlayerModuleProps? Modules(PlayerState player)
    {
        StaminaModuleProp[] stamina = [.. player.Stamina.Changed];
        ExperienceModuleProp[] experience = [.. player.Experience.Changed];
        // When only one of the two has changed, the other is sent as an empty array.
        return stamina.Length + experience.Length == 0 ? null : new PlayerModuleProps(stamina, [], experience);
    }
}
