using ServerData;

namespace kvo.client.gacha;

/// <summary>All that one draw has brought.</summary>
/// <param name="canvasOrderInLayer">The order of the tab from which somebody drew.</param>
public sealed class cGachaStateData(string gachaId, int canvasOrderInLayer)
{
    /// <param name="IsNew">Whether the player hadn't met the unit.</param>
    /// <param name="IsPointUP">Whether it has awakened the one that he had.</param>
    /// <param name="DupItems">What came instead of a second unit.</param>
    public sealed record Data(cIconKeysData GachaData, long Count, bool IsNew, bool IsPointUP, bool IsDup, int Level,
        IReadOnlyList<ItemData>? DupItems);

    public readonly string gachaId = gachaId;
    public readonly int canvasOrderInLayer = canvasOrderInLayer;
    public readonly List<Data> gachaDataArray = [];

    /// <summary>The extra prizes of the draw, and the same things as many as the player had before.</summary>
    public readonly List<cIconKeysData> extraDataArray = [];
    public readonly List<cIconKeysData> extraPrevDataArray = [];

    /// <summary>What came with this draw only.</summary>
    public readonly List<ItemData> rndExtraDataArray = [];
}
