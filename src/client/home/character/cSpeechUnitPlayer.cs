using System.Collections;

namespace kvo.client.home;

/// <summary>A character that speaks, with its voice, a matching face, and the text in a speech bubble.</summary>
public class cSpeechUnitPlayer : Component
{
    [Template] protected TextLabel m_speechText = null!;

    /// <summary>Shows and hides the speech bubble, with its states "Show" and "Hide".</summary>
    [Template] Animator m_speechFrameAnimation = null!;

    /// <summary>How many seconds face and speech bubble stay after the voice has ended.</summary>
    [Template] float m_chnageDefaultInterval;
    [Template] StandingPicture m_homeUnitStandingPicture = null!;
    [Template] int m_order = -50;
    Routine? m_voiceWatch;
    cSoundPlayer? m_player;
    bool m_isMessageShow;

    /// <summary>
    /// Whether the speech bubble still has to appear, because it was hidden when its animation should have begun.
    /// </summary>
    bool m_isNotPlayShowAnimation;

    /// <summary>The character that is shown; 0 for none.</summary>
    protected int ResourceId { get; private set; }
    protected CharacterType.DrawIllust IllustType { get; private set; } = CharacterType.DrawIllust.None;

    public bool IsVoicePlaying => m_player is { IsUsing: true } && m_voiceWatch is { IsRunning: true };

    /// <summary>Loads a character and shows it. That continues while this object is hidden.</summary>
    public Routine? CreateHomeCharacter(int resourceId, CharacterType.DrawIllust illustType) =>
        CanvasCoverManager.Instance.StartRoutine(ExecCreateHomeCharacter(resourceId, illustType));

    /// <summary>Says a line, unless the previous one is still loading.</summary>
    public virtual void PlayVoice(eVoiceType voice)
    {
        StartVoice(voice,
            SoundManager.Instance.PlayVoice(m_homeUnitStandingPicture.ResourceId, SkinType, (int)voice) ?? m_player);
        ShowSpeechText(voice);
    }

    public void SoundStop()
    {
        if (m_player is { IsUsing: true }) m_player.Stop(0f);
    }

    /// <summary>Shows the text of a line in the speech bubble, or hides the bubble when there is none.</summary>
    public void ShowSpeechText(eVoiceType voice)
    {
        var text = LineOf(voice)?.message ?? "";
        if (text.Length > 0) m_speechText.Text = text;
        bool isShown = text.Length > 0;
        if (isShown == m_isMessageShow) return;

        m_isMessageShow = isShown;
        m_isNotPlayShowAnimation |= !m_speechFrameAnimation.Object.IsEffective;
        MoveBubble();
    }

    /// <summary>Removes the character. The next one is created anew, even if it is the same.</summary>
    public IEnumerator PageClose()
    {
        m_player?.Stop(0f);
        // The bubble would stay alone in the air while the character fades.
        ShowSpeechText(eVoiceType.None);
        m_isNotPlayShowAnimation = false;
        ResourceId = 0;
        yield return m_homeUnitStandingPicture.DestroyObjectAsync();
    }

    protected int SkinType => (int)m_homeUnitStandingPicture.IllustType;

    protected virtual IEnumerator ExecCreateHomeCharacter(int resourceId, CharacterType.DrawIllust illustType)
    {
        ResourceId = resourceId;
        IllustType = illustType;
        m_homeUnitStandingPicture.Setup(resourceId, illustType, m_order);
        // The new character may speak before its figure has loaded, so only what the previous one said goes.
        ShowSpeechText(eVoiceType.None);
        yield return m_homeUnitStandingPicture.DestroyObjectAsync();
        // Another character may have been wanted meanwhile, or none.
        if (ResourceId != resourceId || IllustType != illustType) yield break;

        yield return m_homeUnitStandingPicture.CreateCharacter(eStandPictureAnimType.In);
    }

    protected void StartVoice(eVoiceType voice, cSoundPlayer? player)
    {
        m_player = player;
        m_voiceWatch?.Stop();
        m_voiceWatch = StartRoutine(CheckPlayingVoice());
        m_homeUnitStandingPicture.ChangeNextAnimation((int)voice);
    }

    protected cEmoteDataType? LineOf(eVoiceType voice) =>
        GameDataFactory.Instance.GetEmoteData(
            m_homeUnitStandingPicture.ResourceId).data.Find(line => line.voice_id == (int)voice);

    protected override void OnEnable()
    {
        if (!m_isNotPlayShowAnimation) return;

        m_isNotPlayShowAnimation = false;
        MoveBubble();
    }

    void MoveBubble() => m_speechFrameAnimation.SetTrigger(m_isMessageShow ? "Show" : "Hide");

    IEnumerator CheckPlayingVoice()
    {
        yield return null;
        while (m_player is { IsUsing: true }) yield return null;
        yield return Wait.Seconds(m_chnageDefaultInterval);

        m_homeUnitStandingPicture.ChangeNextAnimation((int)eVoiceType.None);
        ShowSpeechText(eVoiceType.None);
        m_voiceWatch = null;
    }
}
