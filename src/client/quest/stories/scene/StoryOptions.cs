/*
 * Carries the reader's choice of speeds and volumes into the scenario player's config. Apply reads
 * them from the save data and SoundManager and needs no open window, so AdvScene also calls it
 * while a story boots. Open binds each row to its present value, and a change in a row runs Apply
 * again. Speeds are saved at each press, whereas volume data waits in m_volumes until the window
 * closes or is destroyed.
 */
using kvo.engine.scenario;

namespace kvo.client.quest;

/// <summary>The reader's options for stories: speed and volumes. The volumes are those of the whole game.</summary>
public sealed class StoryOptions : StoryWindowBase
{
    /// <summary>
    /// An index into both speed tables, not a factor; entry 1 is 1f in each.
    /// </summary>
    const int UsualSpeed = 1;

    // Slow, usual and fast, as multiples of the usual speed.
    static readonly float[] WritingSpeeds = [0.5f, 1f, 2.5f];
    /// <summary>
    /// Needs as many entries as WritingSpeeds, whose length limits the index for both tables.
    /// </summary>
    static readonly float[] ReadingSpeeds = [0.6f, 1f, 1.6f];

    [Template] cToggleButtonGroup m_writing = null!;
    [Template] cToggleButtonGroup m_reading = null!;
    [Template] cSoundVolumeChanger m_music = null!;
    [Template] cSoundVolumeChanger m_air = null!;
    [Template] cSoundVolumeChanger m_effects = null!;
    [Template] cSoundVolumeChanger m_voices = null!;

    readonly Dictionary<eSoundPlayerType, cSoundVolumeSaveData> m_volumes = [];

    /// <summary>Applies the reader's options to the scenario player.</summary>
    public static void Apply(ScenarioConfig config)
    {
        config.SoundVolume = VolumeOf(eSoundPlayerType.Se);
        config.MusicVolume = VolumeOf(eSoundPlayerType.Bgm);
        config.VoiceVolume = VolumeOf(eSoundPlayerType.Voice);
        config.AirVolume = VolumeOf(eSoundPlayerType.Environment);
        config.WritingSpeed = WritingSpeeds[SpeedOf(cSaveUtl.SaveKind.StoryWritingSpeed)];
        config.ReadingSpeed = ReadingSpeeds[SpeedOf(cSaveUtl.SaveKind.StoryReadingSpeed)];
    }

    public void Open()
    {
        Show();
        Bind(m_writing, cSaveUtl.SaveKind.StoryWritingSpeed);
        Bind(m_reading, cSaveUtl.SaveKind.StoryReadingSpeed);
        Bind(m_music, eSoundPlayerType.Bgm);
        Bind(m_air, eSoundPlayerType.Environment);
        Bind(m_effects, eSoundPlayerType.Se);
        Bind(m_voices, eSoundPlayerType.Voice);
    }

    /// <summary>
    /// Also runs when a scene begins while this window is closed; m_volumes is then empty and
    /// nothing is written.
    /// </summary>
    public override void Back()
    {
        base.Back();
        SaveVolumes();
    }

    /// <summary>The game may end while the options are open.</summary>
    protected override void OnDestroy() => SaveVolumes();

    static float VolumeOf(eSoundPlayerType type) =>
        type.GetDefaultVolume() * SoundManager.Instance.GetVolumeRate(type);

    /// <summary>
    /// An index outside the tables is pulled to the nearest end: a stored 7 becomes 2, the fast
    /// speed.
    /// </summary>
    static int SpeedOf(cSaveUtl.SaveKind kind) =>
        Math.Clamp(cSaveUtl.Load(kind, UsualSpeed), 0, WritingSpeeds.Length - 1);

    void SaveVolumes()
    {
        foreach (var (type, data) in m_volumes) type.SaveVolumeSaveData(data);
        // Keeps OnDestroy from writing the same data again after Back.
        m_volumes.Clear();
    }

    void Bind(cToggleButtonGroup row, cSaveUtl.SaveKind kind)
    {
        row.Select(SpeedOf(kind));
        row.SetPressEvent(speed =>
        {
            // Saved first, because Apply reads the index back from the save data.
            cSaveUtl.Save(speed, kind);
            Apply(Engine.Config);
        });
    }

    void Bind(cSoundVolumeChanger row, eSoundPlayerType type) =>
        row.Setup(m_volumes[type] = type.GetVolumeSaveData(), data =>
        {
            SoundManager.Instance.SetVolumeRate(type, data.mute, data.volume_rate);
            Apply(Engine.Config);
        });
}
