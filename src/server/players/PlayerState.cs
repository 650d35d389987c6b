/*
 * Holds the records of one player, with one table for each kind. The constructor makes the tables
 * through AddOne and Table, which both pass them to Add, and that also enters them in m_tables.
 * Code that knows the records uses the typed properties, while code that treats all kinds alike
 * goes through Tables. The tables start empty and are filled by Put or by restoring.
 */
using kvo.api;
using kvo.server.store;

namespace kvo.server.players;

/// <summary>
/// Everything that belongs to one player. A new kind of record needs a property and its table here, and a line in <see
/// cref="ChangeSet"/> if the client has to know it.
/// </summary>
public sealed class PlayerState
{
    /// <summary>
    /// In the order of creation. A table that isn't entered here can't be reached through Tables.
    /// </summary>
    readonly List<IRecordTable> m_tables = [];

    public PlayerState(long number, string code)
    {
        Number = number;
        Code = code;

        // The text becomes the table's Kind, the only thing that tells the tables apart behind
        // IRecordTable, so no two may share it.
        Profile = AddOne<Player>("profile");
        Text = AddOne<PlayerText>("text");
        Stamina = AddOne<StaminaModuleProp>("stamina");
        Experience = AddOne<ExperienceModuleProp>("experience");
        Record = AddOne<PlayRecord>("record");

        // The written parameter types let the compiler infer the types of key and record. Units
        // are keyed by instance, not by card.
        Units = Table("unit", (PlayerUnit unit) => unit.instance_id);
        SupportUnits = Table("bom", (PlayerBom supportUnit) => supportUnit.instance_id);
        Decks = Table("composition", (Composition deck) => deck.no);
        // The same form as a resource id, such as "wallet.instant.stamina".
        Wallets = Table("wallet", (PlayerWallet wallet) => $"wallet.{wallet.category}.{wallet.name}");
        // The "!" only quiets the compiler, here and below: the record needs its id before it is
        // put into the table.
        Items = Table("item", (ItemStack item) => item.id!);
        // The dot keeps the numbers apart: card 1 with skin 23 gives "1.23", card 12 with skin 3
        // gives "12.3".
        Skins = Table("skin", (OwnedSkin skin) => $"{skin.Card}.{skin.Skin}");

        Quests = Table("quest", (QuestRecord quest) => quest.quest_id);
        Stories = Table("story", (Story story) => story.id!);
        Missions = Table("mission", (MissionRecord mission) => mission.id);
        Counters = Table("counter", (MissionCounter counter) => counter.name!);
        Limits = Table("limit", (LimitCounter counter) => counter.id!);
        Periods = Table("period", (PeriodInfo period) => period.id!);

        Preferences = Table("prefs", (Prefs prefs) => prefs.prefs_name!);
        Presents = Table("present", (Present present) => present.No);
        // The same type and number as in Presents. Delivery.Archive moves a present from there to
        // here, so it keeps its number.
        OpenedPresents = Table("opened", (Present present) => present.No);
        LoginSheets = Table("login", (LoginBonus sheet) => sheet.sheet_id);
        Bingo = Table("bingo", (BingoRecord card) => card.bingo_id);
        BattleLogs = Table("battle_log", (BattleLog log) => log.log_file_name!);
        QuestRuns = Table("run", (QuestRun run) => run.Txid);
        Growth = Table("growth", (ReachedGrowth step) => step.Id);
    }

    /// <summary>The player's number in the store.</summary>
    public long Number { get; }

    public string Code { get; }

    /// <summary>
    /// Value of these five throws until the record exists, so check IsStarted before reading them
    /// for an account that may be new.
    /// </summary>
    public OneRecord<Player> Profile { get; }
    public OneRecord<PlayerText> Text { get; }
    public OneRecord<StaminaModuleProp> Stamina { get; }
    public OneRecord<ExperienceModuleProp> Experience { get; }
    public OneRecord<PlayRecord> Record { get; }

    public RecordTable<int, PlayerUnit> Units { get; }
    public RecordTable<int, PlayerBom> SupportUnits { get; }
    public RecordTable<int, Composition> Decks { get; }
    public RecordTable<string, PlayerWallet> Wallets { get; }
    public RecordTable<string, ItemStack> Items { get; }
    public RecordTable<string, OwnedSkin> Skins { get; }

    public RecordTable<int, QuestRecord> Quests { get; }
    public RecordTable<string, Story> Stories { get; }
    public RecordTable<int, MissionRecord> Missions { get; }
    public RecordTable<string, MissionCounter> Counters { get; }
    public RecordTable<string, LimitCounter> Limits { get; }
    public RecordTable<string, PeriodInfo> Periods { get; }

    public RecordTable<string, Prefs> Preferences { get; }
    public RecordTable<int, Present> Presents { get; }
    public RecordTable<int, Present> OpenedPresents { get; }
    public RecordTable<int, LoginBonus> LoginSheets { get; }
    public RecordTable<int, BingoRecord> Bingo { get; }
    public RecordTable<string, BattleLog> BattleLogs { get; }
    public RecordTable<string, QuestRun> QuestRuns { get; }
    public RecordTable<int, ReachedGrowth> Growth { get; }

    internal IReadOnlyList<IRecordTable> Tables => m_tables;

    /// <summary>Whether the account has been played with.</summary>
    public bool IsStarted => Profile.Exists;

    /// <summary>Whether the account was deleted.</summary>
    public bool IsGone { get; set; }

    OneRecord<TRecord> AddOne<TRecord>(string kind) where TRecord : class => Add(new OneRecord<TRecord>(kind));

    /// <summary>
    /// Keys must not be null, and records are classes.
    /// </summary>
    RecordTable<TKey, TRecord> Table<TKey, TRecord>(string kind, Func<TRecord, TKey> keyOf) where TKey : notnull
        where TRecord : class =>
        Add(new RecordTable<TKey, TRecord>(kind, keyOf));

    /// <summary>
    /// Returns the table with its own type, so that the constructor can enter it and assign it to
    /// its property in one step.
    /// </summary>
    TTable Add<TTable>(TTable table) where TTable : IRecordTable
    {
        m_tables.Add(table);
        return table;
    }
}
