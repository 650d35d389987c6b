namespace kvo.battle;

/// <summary>The record for a unit that is sent or placed.</summary>
/// <param name="point">The circle where it will stand; null for no particular one.</param>
public class CreateElementPlayerData(PlayerData data, SummonPoint? point) : CreateElementBaseData(data)
{
    public SummonPoint? Point { get; set; } = point;
}
