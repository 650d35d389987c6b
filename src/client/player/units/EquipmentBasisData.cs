using ServerData;

namespace kvo.client.player;

/// <summary>What a unit wears in one slot.</summary>
public sealed class EquipmentBasisData(PlayerEquipment? equipment)
{
    /// <summary>The item's id, empty when nothing is worn.</summary>
    public string Id { get; set; } = equipment?.equipmentId ?? "";
    public long Exp { get; set; } = equipment?.exp ?? 0;
    public bool IsEquipped => Id.Length > 0;
}
