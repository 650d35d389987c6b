namespace kvo.content.tables;

static class TypeNames
{
    /// <summary>
    /// Whether "tables.txt" and "links.txt" mean a class by this name. Nested classes are written as in code:
    /// "TalentDefine.RangeType".
    /// </summary>
    public static bool IsCalled(this Type type, string name) =>
        type.FullName!.Split('.')[^1].Replace('+', '.') == name;
}
