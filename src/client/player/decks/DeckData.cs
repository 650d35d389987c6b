using ServerData;

namespace kvo.client.player;

/// <summary>A deck: ten units and a support unit that are taken into a quest together.</summary>
public sealed class DeckData
{
    public static readonly int MaxSlots = PlayerTeamSlot.Count;
    public static readonly string DefaultDeckName = "チーム{0}";

    readonly int m_deckNum;
    string m_deckName;
    int[] m_slots = new int[MaxSlots];
    int m_bom;

    public DeckData(int deckNum, string? name = null)
    {
        m_deckNum = deckNum;
        m_deckName = string.IsNullOrEmpty(name) ? DefaultName : name;
    }

    public int DeckNum => m_deckNum;
    public string DeckName => m_deckName;

    string DefaultName => MessageData.Format(DefaultDeckName, m_deckNum);

    public DeckData Clone()
    {
        var copy = (DeckData)MemberwiseClone();
        copy.m_slots = GetSlots();
        return copy;
    }

    public int GetSlot(int index) => index >= 0 && index < MaxSlots ? m_slots[index] : 0;

    /// <summary>A copy of the deck's places, with the numbers of the player's units; 0 for an empty place.</summary>
    public int[] GetSlots() => [.. m_slots];

    public int GetBom() => m_bom;
    public bool Has(int id, bool isBom) => isBom ? m_bom == id : Array.IndexOf(m_slots, id) >= 0;
    public void SetBom(int bom) => m_bom = bom;
    public void SetDeckName(string name) => m_deckName = name;
    public void SetDefaultName() => m_deckName = DefaultName;

    /// <summary>Sets all places, including empty ones.</summary>
    public void SetSlots(int[]? ids)
    {
        for (int i = 0; i < MaxSlots; i++) m_slots[i] = Math.Max(0, ids?.ElementAtOrDefault(i) ?? 0);
    }

    /// <summary>
    /// Puts a unit in a place. The id 0, and that of a unit that is in the deck already, empty the place. The units
    /// behind an empty place move up.
    /// </summary>
    public void SetSlot(int index, int id)
    {
        if (index < 0 || index >= MaxSlots) return;

        m_slots[index] = m_slots.Contains(id) ? 0 : Math.Max(0, id);
        FillDeckSpace();
    }

    /// <summary>Removes a unit from the deck, or adds it after the last one. False when the deck is full.</summary>
    public bool SwitchSlot(int id)
    {
        int index = Array.IndexOf(m_slots, id);
        if (index >= 0) m_slots[index] = 0;
        else
        {
            int free = Array.LastIndexOf(m_slots, 0);
            if (free < 0) return false;

            m_slots[free] = Math.Max(0, id);
        }
        FillDeckSpace();
        return true;
    }

    public bool IsMaxFormation() => !m_slots.Contains(0);
    public bool IsEmpty() => !Array.Exists(m_slots, static id => id > 0);

    public int GetAvgLevel()
    {
        int[] levels = [.. m_slots.Select(GameDataFactory.Instance.CreatePossUnitFromInvId).OfType<PlayerData>()
            .Select(static unit => unit.Level)];
        return levels.Length == 0 ? 0 : levels.Sum() / levels.Length;
    }

    public bool ContainsUnitCard(int cardId) =>
        Array.Exists(m_slots, id => UserData.Instance.GetPossUnitFromInvId(id)?.CharaId == cardId);

    void FillDeckSpace()
    {
        int[] filled = [.. m_slots.Where(static id => id != 0)];
        Array.Clear(m_slots);
        filled.CopyTo(m_slots, 0);
    }
}
