namespace kvo.client.ui;

/// <summary>Shows one of several objects. Each press shows the next one.</summary>
public sealed class cSwitchingButton : Component
{
    [Template] Button m_button = null!;
    [Template] SceneObject[] m_targets = [];
    [Template] int m_startId;

    /// <summary>The number of the shown object; -1 until one has been chosen.</summary>
    int m_counter = -1;

    public int TargetMax => m_targets.Length;
    public int Counter { get => m_counter; set => m_counter = value; }

    public void Setup(int startId)
    {
        m_counter = startId;
        ActiveSwitchingTarget(startId);
    }

    public void OnPressed() => Setup(Repeat(m_counter, 1, TargetMax));

    protected override void OnFirstFrame()
    {
        if (m_counter < 0) Setup(m_startId);
        m_button.Click.Add(OnPressed);
    }

    void ActiveSwitchingTarget(int id)
    {
        for (int i = 0; i < m_targets.Length; i++) m_targets[i].IsActive = i == id;
    }

    static int Repeat(int value, int step, int max) => max == 0 ? value + step : (value + step + max) % max;
}
