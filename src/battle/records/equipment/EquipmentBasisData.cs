namespace kvo.battle;

/// <summary>What a unit wears in one slot.</summary>
public sealed class EquipmentBasisData(string id, long exp)
{
    /// <summary>The item's id, empty when nothing is worn.</summary>
    public string Id { get; set; } = id;
    public long Exp { get; set; } = exp;
    public bool IsEquipped => Id.Length > 0;
}
