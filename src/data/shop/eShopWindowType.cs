namespace kvo.database;

/// <summary>The window that shows a tab. The number also stands in the path of its template.</summary>
public enum eShopWindowType
{
    None = 0,
    ExchangePage = 2,
    GachaPointPage = 3,
    Recommend = 4,
    TrainingEvent = 5,
}
