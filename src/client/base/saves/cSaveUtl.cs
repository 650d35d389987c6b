namespace kvo.client;

/// <summary>Small values that are kept on this machine between runs.</summary>
public static class cSaveUtl
{
    /// <summary>The kinds of saves. Their numbers are file names, so they never change.</summary>
    public enum SaveKind
    {
        UserId = 0,
        SelectDeck = 1,
        ReinforceAutoSelect = 2,
        SelectQuest = 4,
        ResolutionSetting = 10,
        SelectQuestInCategory = 11,
        OptionDispCutin = 12,
        OptionVolumeBgm = 13,
        OptionVolumeSe = 14,
        OptionVolumeVoice = 15,
        OptionVolumeEnv = 16,
        OptionNotifiStamina = 17,
        OptionNotifiActivity = 18,
        DebugIPAddressSaveKey = 19,
        DebugDevelopId = 20,
        DebugDevelopUserId = 21,
        ABBundleVersion = 22,
        SearchSetting = 23,
        SearchFilterOption = 24,
        SearchSortOption = 25,
        ViewInfoIds = 26,
        UnitEquipTransQuestOption = 27,
        OptionVolumeMovie = 28,
        ShopViewLog = 29,
        ViewImageGalleryIds = 30,
        ViewMovieIds = 31,
        ViewAnnounceImageIds = 32,
        UseTermsVersion = 33,
        ClientCredentialId = 34,
        ClientCredentialPassword = 35,
        ReviewRecommendTime = 37,
        StoryPlace = 38,
        StoryGallery = 39,
        StorySlots = 40,
        StoryWritingSpeed = 41,
        StoryReadingSpeed = 42,
        StoriesTold = 43,
        AutoSkillExplained = 44,
        UntoldStories = 45,
    }

    static readonly FileLocalDataRepository repository = new();

    /// <summary>Prepares the folder. Called once, before any value is read.</summary>
    public static void Setup()
    {
        repository.Initialize();
        if (!repository.Exists(SaveKind.SelectDeck)) repository.Save(1, SaveKind.SelectDeck);
    }

    public static T? Load<T>(SaveKind saveKind, T? defaultValue = default) => repository.Load(saveKind, defaultValue);

    /// <summary>Stores a value. False when it couldn't be written; the old one stays then.</summary>
    public static bool Save<T>(T value, SaveKind saveKind) => repository.Save(value, saveKind);

    /// <summary>Stores texts that only make sense together: either all of them change, or none.</summary>
    public static bool SaveTogether(params (SaveKind Kind, string Value)[] values) => repository.SaveTogether(values);

    /// <summary>Lets values count as missing without deleting them.</summary>
    public static void SetAside(params SaveKind[] kinds) => repository.SetAside(kinds);

    /// <summary>Whether any of these values exists but couldn't be read when it was last needed.</summary>
    public static bool IsLocked(params SaveKind[] kinds) => repository.IsLocked(kinds);

    public static bool RemoveAll()
    {
        if (!repository.RemoveAll()) return false;

        Setup();
        return true;
    }
}
