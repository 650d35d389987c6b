namespace kvo.database;

/// <summary>A circle on which units can stand.</summary>
public sealed class oMapSummonPointData
{
    int m_pointId;
    eSummonPointType m_summonType;
    oMapPointData1 m_point = new();
    int[] m_edge = []; // the circles next to it
    int[] m_attributeIds = []; // the first one gives it its look

    public int PointId => m_pointId;
    public eSummonPointType SummonType => m_summonType;
    public oMapPointData1 Point => m_point;
    public int[] Edge => m_edge;
    public int[] AttributeIds => m_attributeIds;
}
