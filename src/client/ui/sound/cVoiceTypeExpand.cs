namespace kvo.client.ui;

/// <summary>Which lines a unit says only after it has grown.</summary>
public static class cVoiceTypeExpand
{
    public static bool CanPlay(this eVoiceType voiceType, PlayerData? unit) => unit != null && voiceType switch
    {
        eVoiceType.HomeLevelUp_1 => unit.Level >= 20,
        eVoiceType.HomeLevelUp_2 => unit.Level >= 40,
        eVoiceType.HomeLevelUp_3 => unit.Level >= 60,
        eVoiceType.LevelUp_1 => unit.Level >= 30,
        eVoiceType.AwakingAbility => unit.MaxAwakingCost > 0,
        eVoiceType.ClassChange => unit.IsClassChanged,
        _ => true,
    };

    /// <summary>The last line that the unit says at home. The first one is <see cref="eVoiceType.Home_1"/>.</summary>
    public static eVoiceType CanPlayMaxHomeVoice(PlayerData? unit)
    {
        for (var voice = eVoiceType.HomeLevelUp_3; voice > eVoiceType.Home_3; voice--)
            if (voice.CanPlay(unit)) return voice;

        return eVoiceType.Home_3;
    }
}
