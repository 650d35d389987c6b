using System.Globalization;

namespace kvo.client.resources;

/// <summary>Periods that come again, written once and named by what is open in them.</summary>
public sealed class TermDataBase : Singleton<TermDataBase>
{
    cTermTemplateTable? m_termTemplateTable;

    public void Init() => m_termTemplateTable = DataBaseManager.Instance.LoadFromCache<cTermTemplateTable>("term_template.asset");

    public cTermTemplate? GetTermTemplate(string id) => m_termTemplateTable?.Get(id);
}

public static class cTermTemplateExpand
{
    /// <summary>The period that holds a moment, or the last one that began before it.</summary>
    public static (DateTime Start, DateTime End) MakeTerm(this cTermTemplate template, DateTime origin) => template.termType == "every_week"
        ? template.MakeWeeklyTerm(origin)
        : throw new NotSupportedException($"期間タイプ{template.termType}は未対応です。");

    public static (DateTime Start, DateTime End) MakeWeeklyTerm(this cTermTemplate template, DateTime origin)
    {
        var start = InWeekOf(origin, template.startDayOfWeek, template.startTime);
        if (origin < start) start = start.AddDays(-7);
        var end = InWeekOf(start, template.endDayOfWeek, template.endTime);
        return (start, end < start ? end.AddDays(7) : end);
    }

    static DateTime InWeekOf(DateTime day, int dayOfWeek, string time) =>
        day.Date.AddDays(dayOfWeek - (int)day.DayOfWeek) + TimeSpan.Parse(time, CultureInfo.InvariantCulture);
}
