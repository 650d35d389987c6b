namespace kvo.database;

/// <summary>A list of ids.</summary>
public class oMapRefData : DataAsset
{
    int m_dataId;
    int[] m_refId = [];

    public int DataId => m_dataId;

    /// <summary>The id at a position; 0 outside of the list.</summary>
    public int GetId(int index) => index >= 0 && index < m_refId.Length ? m_refId[index] : 0;

    public void Setup(int count) => m_refId = new int[count];
}
