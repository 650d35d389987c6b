namespace kvo.client.ui;

/// <summary>
/// The paths of a character's pictures, figures and voices. The id is its resource id, the skin type the number of its
/// look.
/// </summary>
public static class cCharacterResourcePath
{
    public static string GetIconPath(int id, int skinType, string suffix) =>
        KnownPath.Of($"Character/ch_{id:D4}/icon_{id:D4}_{skinType}/icon_{id:D4}_{skinType}{suffix}.png");
    public static string GetGraspPath(int id, int skinType) =>
        $"Character/ch_{id}/grasp_{id}_{skinType}/grasp_{id}_{skinType}.png";
    public static string GetCutinPath(int id, int skinType) =>
        $"Character/ch_{id}/cutin_{id}_{skinType}/cutin_{id}_{skinType}.png";
    public static string GetSDPrefabPath(int id, int skinType) =>
        $"Character/ch_{id}/ch_{id}_{skinType}/ch_{id}_{skinType}.prefab";
    public static string GetPosePath(int id, int skinType) => $"pose/pose_{id}_{skinType}/pose_{id}_{skinType}.prefab";
    public static string GetParticleFolderPath(int id, int skinType) =>
        KnownPath.Of($"Character/ch_{id}/particle_{id}_{skinType}");
    public static string GetMissileFolderPath(int id, int skinType) =>
        KnownPath.Of($"Missile/ef_{id}/ef_{id}_{skinType}.prefab");

    /// <summary>The path of the line that a unit says on an occasion.</summary>
    public static string GetVoiceFolderPath(int id, int skinType, eVoiceType voiceType) =>
        VoicePath(Voices?.GetData(voiceType), id, skinType);

    /// <summary>The path of a line, by its row in the voice table.</summary>
    public static string GetVoiceFolderPath(int id, int skinType, int voiceId) =>
        VoicePath(Voices?.GetData(voiceId), id, skinType);

    static cSoundVoiceDataTable? Voices =>
        DataBaseManager.Instance.LoadFromCache<cSoundVoiceDataTable>(MasterDataTables.FILE_NAME_SOUND_VOICE_DATA);

    static string VoicePath(cSoundVoiceData? row, int id, int skinType) =>
        row == null ? "" : $"Voice/{row.GetGeneralBasicVoicePath(id)}/{row.GetVoiceFileName(id, skinType)}";
}
