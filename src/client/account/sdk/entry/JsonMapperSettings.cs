using System.Globalization;

namespace Vantor.Sdk;

/// <summary>
/// The settings for reading the platform's records, which are inconsistent in the types of their values.
/// </summary>
static class JsonMapperSettings
{
    public static MemberMapper Mapper { get; } = new MemberMapper()
        .Convert<string, int>(static text => int.Parse(text))
        .Convert<long, string>(static number => number.ToString())
        .Convert<bool, string>(static flag => flag.ToString())
        .Convert<string, DateTime>(static text => DateTime.Parse(text, CultureInfo.CurrentCulture));
}
