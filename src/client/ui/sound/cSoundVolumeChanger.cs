namespace kvo.client.ui;

/// <summary>A slider and a switch for the volume of one kind of sound.</summary>
public sealed class cSoundVolumeChanger : Component
{
    // How many steps the slider moves with each press of a button.
    [Template] float m_plusButtonStepValue = 1f;
    [Template] float m_minusButtonStepValue = 1f;
    [Template] Slider m_slider = null!;

    /// <summary>How much the volume changes with each step of the slider.</summary>
    [Template] float m_rate = 0.1f;
    [Template] cToggleButtonBase m_muteButton = null!;
    [Template] Button m_minusButton = null!;
    [Template] Button m_plusButton = null!;
    cSoundVolumeSaveData m_savedata = cSoundVolumeSaveData.GetDefaultData();
    Action<cSoundVolumeSaveData>? m_updateAction;

    /// <param name="saveData">The player's setting; it is changed directly.</param>
    public void Setup(cSoundVolumeSaveData saveData, Action<cSoundVolumeSaveData>? updateAction)
    {
        m_savedata = saveData;
        m_muteButton.Setup(saveData.mute, 0);
        m_slider.Value = GetSliderValue();
        m_updateAction = updateAction;
        OnMuteButton(saveData.mute, 0);
    }

    /// <summary>The position of the slider. It is 0 while the sound is muted, but the volume is remembered.</summary>
    public float GetSliderValue() => m_savedata.EffectiveRate / m_rate;

    public void OnMuteButton(bool pressed, int id)
    {
        m_savedata.mute = pressed;
        m_slider.Interactable = m_minusButton.Interactable = m_plusButton.Interactable = !pressed;
        m_slider.Value = GetSliderValue();
    }

    public void OnSliderValueChange(float value)
    {
        if (!m_savedata.mute) m_savedata.volume_rate = m_rate * value;
        m_updateAction?.Invoke(m_savedata);
    }

    public void OnPlusButton() => Step(m_plusButtonStepValue);
    public void OnMinusButton() => Step(-m_minusButtonStepValue);

    protected override void OnFirstFrame()
    {
        m_muteButton.SetPressEvent(OnMuteButton);
        m_slider.Changed.Add(OnSliderValueChange);
    }

    void Step(float steps)
    {
        if (m_savedata.mute) return;

        m_savedata.volume_rate =
            Math.Clamp(m_savedata.volume_rate + steps * m_rate, m_slider.Min * m_rate, m_slider.Max * m_rate);
        m_slider.Value = GetSliderValue();
    }
}
