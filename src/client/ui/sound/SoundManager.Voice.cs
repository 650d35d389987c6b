namespace kvo.client.ui;

/// <summary>
/// The voices of the units. Each unit says one line at a time. The players of its lines are found by its resource id.
/// </summary>
public sealed partial class SoundManager
{
    /// <summary>The resource ids of costumes without their own voice, with the unit whose voice they use.</summary>
    readonly Dictionary<int, int> m_VoiceChangeResource = [];

    /// <summary>The units whose last line is still loading.</summary>
    readonly HashSet<int> m_loadingSpeakers = [];

    public void ClearVoiceChangeResource() => m_VoiceChangeResource.Clear();
    public void AddVoiceChangeResource(int src, int dst) => m_VoiceChangeResource.Add(src, dst);

    /// <summary>
    /// Lets a unit say a line, and interrupts its present one. Null while its last line is still loading.
    /// </summary>
    /// <param name="voice">A row of the voice table.</param>
    public cSoundPlayer? PlayVoice(int resourceId, int skinType, int voice, Action? endCallBack = null)
    {
        resourceId = SpeakerOf(resourceId);
        if (!m_loadingSpeakers.Add(resourceId)) return null;

        if (FindPlayer(eSoundPlayerType.Voice, resourceId) is { } speaking)
        {
            speaking.Audio.Stop();
            speaking.Player!.Stop(0f);
        }
        return Speak(resourceId,
            cCharacterResourcePath.GetVoiceFolderPath(SpeakerOf(resourceId), skinType, voice), endCallBack);
    }

    public cSoundPlayer PlayVoice(int resourceId, int skinType, eVoiceType voice, Action? endCallBack = null)
    {
        resourceId = SpeakerOf(resourceId);
        return Speak(resourceId, cCharacterResourcePath.GetVoiceFolderPath(resourceId, skinType, voice), endCallBack);
    }

    /// <param name="voice">The occasion of the line. The clip is found by the path alone.</param>
    public cSoundPlayer PlayVoice(int resourceId, eVoiceType voice, string path, Action? endCallBack = null) =>
        Speak(SpeakerOf(resourceId), path, endCallBack);

    /// <summary>Finds the costumes without their own voice, which use that of their unit.</summary>
    void ShareVoices()
    {
        ClearVoiceChangeResource();
        var factory = GameDataFactory.Instance;
        foreach (var skin in factory.UnitSkinTable.table.Where(static skin => skin.change_voice <= 0)
            .DistinctBy(static skin => skin.resource_id))
            if (factory.GetUnitCard(skin.unit_card_id, eBattleObjectType.Player) is { } card)
                AddVoiceChangeResource(skin.resource_id, card.resource);
    }

    int SpeakerOf(int resourceId) => m_VoiceChangeResource.GetValueOrDefault(resourceId, resourceId);

    cSoundPlayer Speak(int resourceId, string path, Action? endCallBack)
    {
        var player = GetSoundPlayer(eSoundPlayerType.Voice, resourceId, endCallBack);
        StartRoutine(ExecLoad(path, clip =>
        {
            m_loadingSpeakers.Remove(resourceId);
            player.Play(0f, clip);
        }));
        return player;
    }
}
