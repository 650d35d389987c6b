using ServerData;

namespace kvo.client.gacha;

/// <summary>Everything that one draw has brought.</summary>
/// <param name="canvasOrderInLayer">The order of the tab from which the draw was made.</param>
public sealed class cGachaStateData(string gachaId, int canvasOrderInLayer)
{
    /// <param name="IsNew">Whether the player didn't have the unit before.</param>
    /// <param name="IsPointUP">Whether it has awakened the player's unit.</param>
    /// <param name="DupItems">What the player got instead of a second unit.</param>
    public sealed record Data(cIconKeysData GachaData, long Count, bool IsNew, bool IsPointUP, bool IsDup, int Level,
        IReadOnlyList<ItemData>? DupItems);

    public readonly string gachaId = gachaId;
    public readonly int canvasOrderInLayer = canvasOrderInLayer;
    public readonly List<Data> gachaDataArray = [];

    /// <summary>The extra prizes of the draw, and how many of each the player had before.</summary>
    public readonly List<cIconKeysData> extraDataArray = [];
    public readonly List<cIconKeysData> extraPrevDataArray = [];

    /// <summary>Prizes that came only with this draw.</summary>
    public readonly List<ItemData> rndExtraDataArray = [];
}
