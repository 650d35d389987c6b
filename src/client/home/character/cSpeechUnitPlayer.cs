using System.Collections;

namespace kvo.client.home;

/// <summary>A standing character that speaks: its voice, the face for it, and the words in a bubble.</summary>
public class cSpeechUnitPlayer : Component
{
    [Template] protected TextLabel m_speechText = null!;

    /// <summary>Lets the bubble come with "Show" and go with "Hide".</summary>
    [Template] Animator m_speechFrameAnimation = null!;

    /// <summary>Seconds for which face and bubble outlast the voice.</summary>
    [Template] float m_chnageDefaultInterval;
    [Template] StandingPicture m_homeUnitStandingPicture = null!;
    [Template] int m_order = -50;
    Routine? m_voiceWatch;
    cSoundPlayer? m_player;
    bool m_isMessageShow;

    /// <summary>
    /// Whether the bubble still has to appear, because it was switched off when it should have moved.
    /// </summary>
    bool m_isNotPlayShowAnimation;

    /// <summary>Whose figure stands there; 0 while nobody does.</summary>
    protected int ResourceId { get; private set; }
    protected CharacterType.DrawIllust IllustType { get; private set; } = CharacterType.DrawIllust.None;

    public bool IsVoicePlaying => m_player is { IsUsing: true } && m_voiceWatch is { IsRunning: true };

    /// <summary>Loads a character and lets it step in. That goes on while this object is switched off.</summary>
    public Routine? CreateHomeCharacter(int resourceId, CharacterType.DrawIllust illustType) =>
        CanvasCoverManager.Instance.StartRoutine(ExecCreateHomeCharacter(resourceId, illustType));

    /// <summary>Speaks, unless the line before is still on its way.</summary>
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

    /// <summary>Shows the words of a line in the bubble, which goes when there are none.</summary>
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

    /// <summary>The character goes. Who comes next is made anew, also when it is the same one.</summary>
    public IEnumerator PageClose()
    {
        m_player?.Stop(0f);
        m_isMessageShow = m_isNotPlayShowAnimation = false;
        yield return Wait.ForEnd(m_homeUnitStandingPicture.DestroyObject);

        ResourceId = 0;
    }

    protected int SkinType => (int)m_homeUnitStandingPicture.IllustType;

    protected virtual IEnumerator ExecCreateHomeCharacter(int resourceId, CharacterType.DrawIllust illustType)
    {
        ResourceId = resourceId;
        IllustType = illustType;
        m_homeUnitStandingPicture.Setup(resourceId, illustType, m_order);
        yield return Wait.ForEnd(m_homeUnitStandingPicture.DestroyObject);
        yield return m_homeUnitStandingPicture.CreateCharacter(eStandPictureAnimType.In);
        ShowSpeechText(eVoiceType.None);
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
