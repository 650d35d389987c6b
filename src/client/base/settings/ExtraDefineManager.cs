namespace kvo.client.resources;

/// <summary>The values that designers set.</summary>
public sealed class ExtraDefineManager : Singleton<ExtraDefineManager>
{
    static readonly Property Empty = new();
    Property? m_property;

    public Property Property
    {
        get
        {
            if (m_property == null) Init();
            return m_property ?? Empty;
        }
    }

    /// <summary>Follows a sheet that was loaded anew.</summary>
    public void Init() => m_property = DataBaseManager.Exists ? DataBaseManager.Instance.LoadFromCache<Property>("property_sheet.asset") : null;
}
