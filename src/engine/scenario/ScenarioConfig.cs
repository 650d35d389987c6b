namespace kvo.engine.scenario;

/// <summary>The reader's settings for scenes.</summary>
public sealed class ScenarioConfig
{
    public float SoundVolume { get; set; } = 1f;
    public float MusicVolume { get; set; } = 1f;
    public float VoiceVolume { get; set; } = 1f;
    public float AirVolume { get; set; } = 1f;

    /// <summary>The speed at which texts are written, as a multiple of the usual one.</summary>
    public float WritingSpeed { get; set; } = 1f;

    /// <summary>The speed at which texts follow each other by themselves, as a multiple of the usual one.</summary>
    public float ReadingSpeed { get; set; } = 1f;

    /// <summary>Whether everything passes as fast as it can still be seen.</summary>
    public bool IsSkip { get; set; }

    /// <summary>Whether texts follow each other by themselves, once there was time to read them.</summary>
    public bool IsAutoPage { get; set; }
}
