namespace kvo.engine.scenario;

/// <summary>How the reader wants scenes to be told.</summary>
public sealed class ScenarioConfig
{
    public float SoundVolume { get; set; } = 1f;
    public float MusicVolume { get; set; } = 1f;
    public float VoiceVolume { get; set; } = 1f;
    public float AirVolume { get; set; } = 1f;

    /// <summary>How fast texts are written, as many times the usual speed.</summary>
    public float WritingSpeed { get; set; } = 1f;

    /// <summary>How soon a text follows by itself, as many times the usual speed.</summary>
    public float ReadingSpeed { get; set; } = 1f;

    /// <summary>Whether everything passes as fast as it can still be seen.</summary>
    public bool IsSkip { get; set; }

    /// <summary>Whether texts follow each other by themselves, once there was time to read them.</summary>
    public bool IsAutoPage { get; set; }
}
