namespace ServerData;

/// <summary>An old request that stored volume and muting of the four kinds of sound, as texts.</summary>
public class SetOptionKeyValueRequest : RequestDataBase
{
    public string? bgm_volume;
    public string? bgm_mute;
    public string? se_volume;
    public string? se_mute;
    public string? voice_volume;
    public string? voice_mute;
    public string? env_volume;
    public string? env_mute;

    public SetOptionKeyValueRequest() => API = "qrb/fenzar/set";
}

public class SetOptionKeyValueResponse : ResponseDataBase;
