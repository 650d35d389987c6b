/*
 * Setup loads the saved options, shows them in the controls and connects the handlers. A switch
 * only changes its field, while a volume goes through Apply to SoundManager at once and is
 * followed by a sample sound. Save writes all of it when the page starts to close, and OnDestroy
 * calls it again for changes made after that. The entries in m_volumes also tell Save whether
 * there is anything to write.
 */
namespace kvo.client.flow;

/// <summary>
/// The options of this machine. A volume changes at once; everything is saved when the page closes or the game ends.
/// </summary>
public sealed class OtherOptionPage : WindowCreatePage
{
    const string TITLE_OPTION_VOICE = "Voice/ch_30005_General_Basic_30005_028/30005_028.wav";
    const int PreviewSe = 200001;
    const int PreviewEnv = 60103;

    [Template] cToggleButtonGroup m_cutin = null!;

    // Only where push messages can be sent.
    [Template] cToggleButtonGroup? m_notifiStaminaMax = null;
    [Template] cToggleButtonGroup? m_notifiActivity = null;

    [Template] cSoundVolumeChanger m_volumeChangeBgm = null!;
    [Template] cSoundVolumeChanger m_volumeChangeEnv = null!;
    [Template] cSoundVolumeChanger m_volumeChangeSe = null!;
    [Template] cSoundVolumeChanger m_volumeChangeVoice = null!;
    /// <summary>
    /// Filled by BindVolume and Apply, emptied by Save. Empty means that there is nothing to save.
    /// </summary>
    readonly Dictionary<eSoundPlayerType, cSoundVolumeSaveData> m_volumes = [];
    bool m_showCutinFlg = true;
    bool m_notifyStaminaMaxFlg = true;
    bool m_notifyActivityFlg = true;
    /// <summary>
    /// Kept so that the next change, or the closing of the page, can stop the sample that is still
    /// playing.
    /// </summary>
    cSoundPlayer? m_envPlayer;
    cSoundPlayer? m_voicePlayer;
    bool m_IsTitleVoice;

    public static void Open() =>
        WindowPageManager.Instance.OpenDialog<OtherOptionPage>(
            "UI/Menu/Menu_Option.prefab", static page => page.Setup(isTitleVoice: false));

    /// <param name="isTitleVoice">Whether the title opens the page. The voices aren't loaded there, so one file is
    /// used as a sample.</param>
    public void Setup(bool isTitleVoice)
    {
        // UpdateVolumeVoice reads this later to choose the sample, so it has to be set before a
        // slider can be moved.
        m_IsTitleVoice = isTitleVoice;
        m_showCutinFlg = cSaveUtl.Load(cSaveUtl.SaveKind.OptionDispCutin, true);
        m_notifyStaminaMaxFlg = cSaveUtl.Load(cSaveUtl.SaveKind.OptionNotifiStamina, true);
        m_notifyActivityFlg = cSaveUtl.Load(cSaveUtl.SaveKind.OptionNotifiActivity, true);
        BindVolume(eSoundPlayerType.Bgm, m_volumeChangeBgm, UpdateVolumeBgm);
        BindVolume(eSoundPlayerType.Environment, m_volumeChangeEnv, UpdateVolumeEnv);
        BindVolume(eSoundPlayerType.Se, m_volumeChangeSe, UpdateVolumeSe);
        BindVolume(eSoundPlayerType.Voice, m_volumeChangeVoice, UpdateVolumeVoice);
        AddStartCloseFunction(OnStartClose);
        BindSwitch(m_cutin, m_showCutinFlg, OnShowCutinButton);
        BindSwitch(m_notifiStaminaMax, m_notifyStaminaMaxFlg, OnNotifyStaminaMaxButton);
        BindSwitch(m_notifiActivity, m_notifyActivityFlg, OnNotifyActivityButton);
    }

    /// <summary>
    /// The ids match those in BindSwitch: 1 is on, 0 is off.
    /// </summary>
    public void OnShowCutinButton(int id) => m_showCutinFlg = id > 0;
    public void OnNotifyStaminaMaxButton(int id) => m_notifyStaminaMaxFlg = id > 0;
    public void OnNotifyActivityButton(int id) => m_notifyActivityFlg = id > 0;

    public void UpdateVolumeBgm(cSoundVolumeSaveData saveData)
    {
        Apply(eSoundPlayerType.Bgm, saveData);
        SoundManager.Instance.PlaySe(PreviewSe);
    }

    public void UpdateVolumeSe(cSoundVolumeSaveData saveData)
    {
        // The volume is set first, so the sample is heard at the new level.
        Apply(eSoundPlayerType.Se, saveData);
        SoundManager.Instance.PlaySe(PreviewSe);
    }

    public void UpdateVolumeEnv(cSoundVolumeSaveData saveData)
    {
        Apply(eSoundPlayerType.Environment, saveData);
        // A moving slider can call this many times; without the stop, the samples would overlap.
        m_envPlayer?.Stop(0f);
        m_envPlayer = SoundManager.Instance.PlayEnv(PreviewEnv, 0f);
    }

    public void UpdateVolumeVoice(cSoundVolumeSaveData saveData)
    {
        Apply(eSoundPlayerType.Voice, saveData);
        m_voicePlayer?.Stop(0f);
        m_voicePlayer = m_IsTitleVoice
            ? SoundManager.Instance.PlayVoice(Guide.ResourceId, eVoiceType.PartVoiceFun, TITLE_OPTION_VOICE)
            : SoundManager.Instance.PlayVoice(Guide.ResourceId, 0, eVoiceType.PartVoiceFun);
    }

    void BindVolume(eSoundPlayerType type, cSoundVolumeChanger row, Action<cSoundVolumeSaveData> update)
    {
        // The loaded value is stored at once, so Save also has an entry for a volume that the
        // player never touched.
        m_volumes[type] = type.GetVolumeSaveData();
        row.Setup(m_volumes[type], update);
    }

    static void BindSwitch(cToggleButtonGroup? group, bool isOn, Action<int> pressed)
    {
        // Without the switch, its flag keeps the loaded value, and Save writes that back
        // unchanged.
        if (group == null) return;

        // Selected before the handler is attached, so showing the saved state can't count as a
        // press.
        group.Select(isOn ? 1 : 0);
        group.SetPressEvent(pressed);
    }

    void Apply(eSoundPlayerType type, cSoundVolumeSaveData saveData)
    {
        // After Save has emptied the dictionary, this adds an entry again, and so the Save in
        // OnDestroy has something to write.
        m_volumes[type] = saveData;
        SoundManager.Instance.SetVolumeRate(type, saveData.mute, saveData.volume_rate);
    }

    /// <summary>
    /// A finger can still move a slider while the page closes. The sound of the air would then go on until the game
    /// ends.
    /// </summary>
    protected override void OnDestroy()
    {
        // If a slider moved after OnStartClose, only that volume is in m_volumes now and gets
        // written, together with the three flags.
        Save();
        // When the game ends, the manager has gone already.
        if (SoundManager.Exists) StopSamples();
    }

    void OnStartClose()
    {
        Save();
        StopSamples();
    }

    void StopSamples()
    {
        // A player is null as long as its slider hasn't been moved.
        m_envPlayer?.Stop(0f);
        m_voicePlayer?.Stop(0f);
    }

    /// <summary>Does nothing when everything is saved already.</summary>
    void Save()
    {
        // This also covers a page that is destroyed before Setup: the initial values of the flags,
        // all true, don't replace the saved ones.
        if (m_volumes.Count == 0) return;

        cSaveUtl.Save(m_showCutinFlg, cSaveUtl.SaveKind.OptionDispCutin);
        cSaveUtl.Save(m_notifyStaminaMaxFlg, cSaveUtl.SaveKind.OptionNotifiStamina);
        cSaveUtl.Save(m_notifyActivityFlg, cSaveUtl.SaveKind.OptionNotifiActivity);
        foreach (var (type, data) in m_volumes) type.SaveVolumeSaveData(data);
        // Cleared only after the loop, because the loop reads the entries; from here on a second
        // call returns early.
        m_volumes.Clear();
    }
}
