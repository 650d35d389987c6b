namespace kvo.client;

/// <summary>Reads values that designers have set, and turns spans of time into texts.</summary>
public static class ExtraDefineExpand
{
    extension(ExtraDefine)
    {
        public static int GetDefineData(ExtraDefine.Int key) => ExtraDefineManager.Instance.Property.GetData(key);
        public static IReadOnlyList<int> GetDefineData(ExtraDefine.IntArray key) =>
            ExtraDefineManager.Instance.Property.GetData(key);
        public static string GetDefineData(ExtraDefine.String key) => ExtraDefineManager.Instance.Property.GetData(key);

        /// <summary>A random element; null for an empty list.</summary>
        public static T? RandomAt<T>(IReadOnlyCollection<T> elements) =>
            elements.Count == 0 ? default : elements.ElementAt(Random.Shared.Next(elements.Count));

        public static string ToShortDatePattern(DateTime date) => date.ToString(D.DATE_FORMAT_BUG_REPORT_PATH);

        /// <summary>How long ago a player was online last.</summary>
        public static string GetLastLoginTimeText(DateTime? time)
        {
            var span = ClientTime.CalcTimeSpanToNow(time);
            int years = span.Days / 365;
            return span switch
            {
                { Days: < 1, Hours: < 1 } => Text(eMessage.COMMON_MIN_AGE, span.Minutes),
                { Days: < 1 } => Text(eMessage.COMMON_HOUR_AGE, span.Hours),
                _ => years < 1 ? Text(eMessage.COMMON_DAY_AGE, span.Days) : Text(eMessage.COMMON_YEAR_AGE, years),
            };
        }

        /// <summary>How much time is left.</summary>
        public static string GetTimeLeftText(TimeSpan span) => span switch
        {
            { Days: >= 1 } => Text(eMessage.COMMON_REMAIN_DAY, span.Days),
            { Hours: < 1 } => Text(eMessage.COMMON_REMAIN_MIN, span.Minutes),
            _ => Text(eMessage.COMMON_REMAIN_HOUR, span.Hours, span.Minutes),
        };

        /// <summary>Days and hours, or hours and minutes. Less than a minute counts as one.</summary>
        public static string GetCommonTimerText(TimeSpan span)
        {
            var hours = span.Hours > 0 ? Text(eMessage.COMMON_TIME_HOUR, span.Hours) : "";
            return span.Days >= 1
                ? Text(eMessage.COMMON_TIME_DAY, span.Days) + hours
                : hours + Text(eMessage.COMMON_TIME_MIN, Math.Max(span.Minutes, 1));
        }
    }

    static string Text(eMessage message, params object[] values) => cMessageExpand.GetText(message, values);
}
