using System.Collections;

namespace kvo.client.home;

/// <summary>
/// The player's own unit at home. It answers to touches, and speaks by itself when nothing has happened for a while.
/// </summary>
public sealed class cHomeUnitPlayer : cSpeechUnitPlayer
{
    /// <summary>After how many seconds without a touch the unit speaks by itself.</summary>
    [Template] int m_standingTime;
    [Template] TextLabel m_nameText = null!;
    float m_noOperationCounter;
    Vector2 m_lastPointer;
    PlayerData? m_unit;

    public void ActUpdate()
    {
        if (IsOperating()) m_noOperationCounter = 0f;
        else if (IsVoicePlaying) return;
        else m_noOperationCounter += Clock.FrameTime;

        if (m_noOperationCounter < m_standingTime || IsVoicePlaying) return;

        m_noOperationCounter = 0f;
        PlayVoice(eVoiceType.Alone);
    }

    public void OnCharacterTouchButton() => PlayHelloMessage();
    public void PlayHelloMessage() => PlayVoice(GetPlayableVoice());

    /// <summary>Says a line. A line without a text leaves the speech bubble as it is.</summary>
    public override void PlayVoice(eVoiceType voice)
    {
        SoundStop();
        StartVoice(voice, SoundManager.Instance.PlayVoice(ResourceId, SkinType, voice));
        if (LineOf(voice) != null) ShowSpeechText(voice);
    }

    /// <summary>Chooses one of the lines that the unit can say at its level.</summary>
    public eVoiceType GetPlayableVoice()
    {
        var voice = (eVoiceType)Random.Shared.Next((int)eVoiceType.Home_1,
            (int)cVoiceTypeExpand.CanPlayMaxHomeVoice(m_unit) + 1);
        return Enum.IsDefined(voice) ? voice : eVoiceType.Alone;
    }

    protected override void OnCreate() =>
        UserData.Instance.SubScribe(NotificateUserData, this, UserData.Param.HomeUnit);

    protected override IEnumerator ExecCreateHomeCharacter(int resourceId, CharacterType.DrawIllust illustType)
    {
        yield return base.ExecCreateHomeCharacter(resourceId, illustType);
        m_noOperationCounter = 0f;
    }

    void NotificateUserData(UserData user)
    {
        if (!IsEffective) return;

        m_unit = GameDataFactory.Instance.CreatePlayerData(user.HomeUnitId, isRental: false);
        if (m_unit == null) return;

        m_nameText.Text = m_unit.Name;
        if (m_unit.ResourceId != ResourceId || user.homeUnitDrawIllust != IllustType)
            CreateHomeCharacter(m_unit.ResourceId, user.homeUnitDrawIllust);
    }

    bool IsOperating()
    {
        var pointers = PointerSystem.Current;
        bool hasMoved = pointers.Position != m_lastPointer;
        m_lastPointer = pointers.Position;
        return hasMoved || pointers.IsAnyDown || Keyboard.Current.IsAnyHeld;
    }
}
