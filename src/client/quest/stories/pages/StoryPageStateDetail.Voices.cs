namespace kvo.client.quest;

public sealed partial class StoryPageStateDetail
{
    /// <summary>Copied for each line that the unit can say.</summary>
    [Template] cToggleButton m_buttonOrigin = null!;
    [Template] SceneObject m_buttonContent = null!;

    readonly Dictionary<eVoiceType, cToggleButton> m_buttons = [];
    cSoundPlayer? m_player;

    /// <summary>
    /// The number of the line that is being spoken. A line that was interrupted ends after the next one has begun, so
    /// its end is ignored.
    /// </summary>
    int m_lines;

    /// <summary>
    /// Units that the player doesn't have say nothing. Some lines are unlocked when a unit has grown.
    /// </summary>
    void SetupVoiceTab()
    {
        m_toggleButtonGroup.SetActive(VoiceTab, StateData.IsAvailableUnit);
        if (!StateData.IsAvailableUnit) return;

        foreach (var voice in GameDataFactory.Instance.VoiceTable.table)
        {
            if (voice.define == eVoiceType.None) continue;

            var button = m_buttonOrigin.Object.Copy(m_buttonContent).Get<cToggleButton>()!;
            bool canPlay = voice.define.CanPlay(StateData.PlayerData);
            button.Object.IsActive = true;
            button.SetText(voice.title);
            button.SetPressEvent((isOn, _) =>
            {
                if (isOn) OnVoiceButton(voice.define);
                else
                {
                    StopVoice();
                    // The face only changes back together with a button that is still on, and this one is off already.
                    Figure.ChangeNextAnimation((int)eVoiceType.None);
                }
            });
            button.SetEnable(canPlay);
            button.Button!.AllowUnless(canPlay ? null : eMessage.VOICE_LOCKED);
            button.Object.Find("Lock")!.IsActive = !canPlay;
            button.Object.Find("Play")!.IsActive = canPlay;
            m_buttons[voice.define] = button;
        }
    }

    void OnVoiceButton(eVoiceType type)
    {
        StopVoice();
        m_buttons[type].SetState(true);
        Figure.ChangeNextAnimation((int)type);
        int line = ++m_lines;
        m_player = SoundManager.Instance.PlayVoice(
            StateData.Skins[m_unitSkinToggleButtonGroup.CurrentIndex].ResourceId,
            (int)StateData.PlayerData.IconDrawIllust, type, () =>
            {
                if (line == m_lines) BeSilent();
            });
    }

    void StopVoice()
    {
        m_player?.Stop(0f);
        BeSilent();
    }

    void BeSilent()
    {
        m_player = null;
        foreach (var button in m_buttons.Values.Where(static button => button.ButtonState))
        {
            button.SetState(false);
            Figure.ChangeNextAnimation((int)eVoiceType.None);
        }
    }
}
