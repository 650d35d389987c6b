/*
 * Gives a kind of weather its name; the row adds nothing else.
 */
namespace kvo.database;

public sealed class cWeatherData : DataRow
{
    public string name = "";
}
