namespace Vantor.Sdk;

/// <summary>A player of the platform. Only the requested fields are filled.</summary>
public sealed class Person
{
    public string? id, nickname, displayName, aboutMe;
    public DateTime? birthday;
    public Address? addresses;
    public string? profileUrl, thumbnailUrl, thumbnailUrlSmall, thumbnailUrlLarge, thumbnailUrlHuge;
    public string? gender, age, bloodType;
    public bool? hasApp;
    public string? userType;

    /// <summary>"1" for a player who plays as a guest.</summary>
    public string? grade;

    /// <summary>The names of the fields that a request can ask for.</summary>
    public static class Fields
    {
        public const string Id = "id";
        public const string Nickname = "nickname";
        public const string DisplayName = "displayName";
        public const string AboutMe = "aboutMe";
        public const string Birthday = "birthday";
        public const string Addresses = "addresses";
        public const string ProfileUrl = "profileUrl";
        public const string ThumbnailUrl = "thumbnailUrl";
        public const string ThumbnailUrlSmall = "thumbnailUrlSmall";
        public const string ThumbnailUrlLarge = "thumbnailUrlLarge";
        public const string ThumbnailUrlHuge = "thumbnailUrlHuge";
        public const string Gender = "gender";
        public const string Age = "age";
        public const string BloodType = "bloodType";
        public const string HasApp = "hasApp";
        public const string UserType = "userType";
        public const string Grade = "grade";
    }
}

public sealed class Address
{
    public string? formatted;
}
