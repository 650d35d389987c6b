namespace kvo.battle;

/// <summary>A unit that is sent out or placed.</summary>
/// <param name="point">Where it will stand; null for nowhere in particular.</param>
public class CreateElementPlayerData(PlayerData data, SummonPoint? point) : CreateElementBaseData(data)
{
    public SummonPoint? Point { get; set; } = point;
}
