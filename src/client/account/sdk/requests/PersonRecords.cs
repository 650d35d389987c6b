using System.Globalization;

namespace Vantor.Sdk.Api;

public sealed class VantorPerson
{
    public string? Id { get; set; }
    public string? Nickname { get; set; }
    public string? DisplayName { get; set; }
    public string? AboutMe { get; set; }

    /// <summary>A date as text, in the general form.</summary>
    public string? Birthday { get; set; }

    public List<VantorAddress> Addresses { get; set; } = [];
    public string? ProfileUrl { get; set; }
    public string? ThumbnailUrl { get; set; }
    public string? ThumbnailUrlSmall { get; set; }
    public string? ThumbnailUrlLarge { get; set; }
    public string? ThumbnailUrlHuge { get; set; }
    public string? Gender { get; set; }
    public string? Age { get; set; }
    public string? BloodType { get; set; }
    public bool HasApp { get; set; }
    public string? UserType { get; set; }

    public static implicit operator VantorPerson(Person person) => new()
    {
        Id = person.id,
        Nickname = person.nickname,
        DisplayName = person.displayName,
        AboutMe = person.aboutMe,
        Birthday = person.birthday?.ToString("G", CultureInfo.CurrentCulture),
        Addresses = person.addresses == null ? [] : [person.addresses],
        ProfileUrl = person.profileUrl,
        ThumbnailUrl = person.thumbnailUrl,
        ThumbnailUrlSmall = person.thumbnailUrlSmall,
        ThumbnailUrlLarge = person.thumbnailUrlLarge,
        ThumbnailUrlHuge = person.thumbnailUrlHuge,
        Gender = person.gender,
        Age = person.age,
        BloodType = person.bloodType,
        HasApp = person.hasApp ?? false,
        UserType = person.userType,
    };

    public Person Compat() => new()
    {
        id = Id,
        nickname = Nickname,
        displayName = DisplayName,
        aboutMe = AboutMe,
        birthday = DateTime.TryParse(Birthday, CultureInfo.CurrentCulture, out var date) ? date : null,
        addresses = Addresses.FirstOrDefault()?.Compat(),
        profileUrl = ProfileUrl,
        thumbnailUrl = ThumbnailUrl,
        thumbnailUrlSmall = ThumbnailUrlSmall,
        thumbnailUrlLarge = ThumbnailUrlLarge,
        thumbnailUrlHuge = ThumbnailUrlHuge,
        gender = Gender,
        age = Age,
        bloodType = BloodType,
        hasApp = HasApp,
        userType = UserType,
    };
}

public sealed record VantorAddress(string? Formatted)
{
    public static implicit operator VantorAddress(Address address) => new(address.formatted);
    public Address Compat() => new() { formatted = Formatted };
}

/// <summary>A player whom another one ignores.</summary>
public sealed record VantorBlocklistItem(string? OwnerId, string? TargetId)
{
    public static implicit operator VantorBlocklistItem(Blocklist item) => new(item.id, item.blocklistId);
    public Blocklist Compat() => new() { id = OwnerId, blocklistId = TargetId };
}

public sealed record VantorThumbnail(string? Id, string? Url)
{
    public static implicit operator VantorThumbnail(Thumbnail picture) => new(picture.id, picture.url);
    public Thumbnail Compat() => new() { id = Id, url = Url };
}

/// <summary>Counts from 1, unlike <see cref="Thumbnail.Size"/>.</summary>
public enum ThumbnailSize { Small = 1, Normal = 2, Large = 3, Huge = 4 }
