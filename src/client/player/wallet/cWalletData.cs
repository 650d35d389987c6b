/*
 * Joins a wallet's entry in the tables with the player's number of it. Only Value can be set; the
 * rest is read from the template, and the kind of currency is told by comparing its category or
 * name with the constants of cWalletManager.
 */
namespace kvo.client.player;

/// <summary>A currency, a ticket or a potion, with the player's number.</summary>
public sealed class cWalletData(cWalletTemplate data, long value)
{
    DateTime? m_expire;

    public cWalletTemplate Data => data;
    public long Value { get; set; } = value;

    public string Rid => data.GetRid();
    public string Category => data.category;
    public string Name => data.name;
    public long MaxValue => data.val_cap;
    public string Text => data.text;
    public bool ExcludeFromItem => data.exclude_from_item;
    /// <summary>
    /// ParseIfNull gets the field by reference, so that the parsed date can be kept there for later
    /// reads.
    /// </summary>
    public DateTime? Expire => ClientTime.ParseIfNull(ref m_expire, data.expire_at);
    /// <summary>
    /// A comparison with null is false, so an entry without a date never counts as expired.
    /// </summary>
    public bool IsExpired => Expire < ClientTime.Now;
    public bool IsInstant => data.category == cWalletManager.WalletCategory_Instant;
    public bool IsStone => cWalletManager.IsStone(data.name);
    public bool IsStamina => data.name == cWalletManager.WalletName_Stamina;
    public bool IsPlayerExp => data.name == cWalletManager.WalletName_PlayerExp;
}
