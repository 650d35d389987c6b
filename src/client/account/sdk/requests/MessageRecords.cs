using System.ComponentModel;
using System.Globalization;

namespace Vantor.Sdk.Api;

public sealed class VantorActivity
{
    public string? Title { get; set; }
    public string? Url { get; set; }
    public string? MobileUrl { get; set; }
    public string? TouchUrl { get; set; }

    public static implicit operator VantorActivity(Activity activity) => new()
    {
        Title = activity.title,
        Url = activity.url,
        MobileUrl = activity.mobileUrl,
        TouchUrl = activity.touchUrl,
    };

    public Activity Compat() => new() { title = Title, url = Url, mobileUrl = MobileUrl, touchUrl = TouchUrl };
}

public sealed class VantorMessage
{
    public string? Title { get; set; }
    public string? Body { get; set; }
    public List<string> Recipients { get; set; } = [];
    public List<VantorUrl> Urls { get; set; } = [];

    public static implicit operator VantorMessage(Message message) => new()
    {
        Title = message.title,
        Body = message.body,
        Recipients = message.recipients,
        Urls = message.urls.ConvertAll(static url => (VantorUrl)url),
    };

    public Message Compat() => new()
    {
        title = Title,
        body = Body,
        recipients = Recipients,
        urls = Urls.ConvertAll(static url => url.Compat()),
    };
}

public enum UrlType { Mobile = 0, Touch = 1, Canvas = 2 }

public sealed record VantorUrl(UrlType Type, string? Value)
{
    public static implicit operator VantorUrl(Url url) => new(url.type switch
    {
        Url.Type.Touch => UrlType.Touch,
        Url.Type.Canvas => UrlType.Canvas,
        _ => UrlType.Mobile,
    }, url.value);

    public Url Compat() => new()
    {
        value = Value,
        type = Type switch
        {
            UrlType.Mobile => Url.Type.Mobile,
            UrlType.Touch => Url.Type.Touch,
            UrlType.Canvas => Url.Type.Canvas,
            _ => null,
        },
    };
}

/// <summary>A text of a player, which the platform checks before others can read it.</summary>
public sealed class VantorUserText
{
    public string? TextId { get; set; }
    public string? AppId { get; set; }
    public string? AuthorId { get; set; }
    public string? OwnerId { get; set; }
    public string? Data { get; set; }
    public UserTextStatus Status { get; set; }
    public DateTime? CreatedTime { get; set; }
    public DateTime? ModifiedTime { get; set; }

    public static implicit operator VantorUserText(UserText text) => new()
    {
        TextId = text.textId,
        AppId = text.appId,
        AuthorId = text.authorId,
        OwnerId = text.ownerId,
        Data = text.data,
        Status = (UserTextStatus)(text.status ?? 0),
        CreatedTime = text.ctime,
        ModifiedTime = text.mtime,
    };

    /// <summary>These texts have a "T" between date and time.</summary>
    public sealed class CustomDateTimeConverter : VantorDateTimeConverter
    {
        public override string FormatString { get => @"yyyy-MM-dd\THH:mm:ss"; set { } }
    }
}

/// <summary>Turns dates into texts of one form, and back.</summary>
public class VantorDateTimeConverter : TypeConverter
{
    public virtual string FormatString { get; set; } = "yyyy-MM-dd HH:mm:ss";

    public override bool CanConvertFrom(ITypeDescriptorContext? context, Type sourceType) =>
        IsKnown(sourceType) || base.CanConvertFrom(context, sourceType);

    public override bool CanConvertTo(ITypeDescriptorContext? context, Type? destinationType) =>
        IsKnown(destinationType) || base.CanConvertTo(context, destinationType);

    public override object? ConvertFrom(ITypeDescriptorContext? context, CultureInfo? culture, object value) =>
        value switch
        {
            string text => DateTime.ParseExact(text, FormatString, CultureInfo.CurrentCulture),
            DateTime date => date.ToString(FormatString, CultureInfo.CurrentCulture),
            _ => base.ConvertFrom(context, culture, value),
        };

    public override object? ConvertTo(ITypeDescriptorContext? context, CultureInfo? culture, object? value,
        Type destinationType)
    {
        if (value == null || destinationType.IsInstanceOfType(value)) return value;

        return IsKnown(destinationType)
            ? ConvertFrom(context, culture, value) : base.ConvertTo(context, culture, value, destinationType);
    }

    static bool IsKnown(Type? type) => type == typeof(string) || type == typeof(DateTime) || type == typeof(DateTime?);
}
