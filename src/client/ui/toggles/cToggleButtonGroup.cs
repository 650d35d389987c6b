namespace kvo.client.ui;

/// <summary>A group of switches of which one is on at a time. They are distinguished by their ids.</summary>
public sealed class cToggleButtonGroup : Component
{
    /// <summary>The parent for buttons that are added later.</summary>
    [Template] SceneObject? m_toggleButtonNode = null;
    [Template] List<cToggleButtonBase> m_toggleButtonList = [];
    Action<int>? pressEvent;

    /// <summary>The id of the button that is on. It is 0 when none is, but 0 may also be an id.</summary>
    public int GetSelectButtonNumber => m_toggleButtonList.Find(static button => button.ButtonState)?.Id ?? 0;

    /// <summary>Sets the callback, which gets the id that was switched on.</summary>
    public void SetPressEvent(Action<int>? action) => pressEvent = action;

    public void Add(cToggleButtonBase button, int id, bool asChild = false)
    {
        if (asChild) button.Object.SetParent(m_toggleButtonNode);
        button.SetPressEvent(ToggleButtonPressed);
        button.Setup(false, id);
        m_toggleButtonList.Add(button);
    }

    public void RemoveAll()
    {
        foreach (var button in m_toggleButtonList) button.Object.Destroy();
        m_toggleButtonList.Clear();
    }

    /// <summary>Switches a button on without calling back.</summary>
    public void Select(int id)
    {
        foreach (var button in m_toggleButtonList) button.Setup(button.Id == id, button.Id);
    }

    /// <param name="refusal">What a touch tells the player while the button is disabled.</param>
    public void SetEnable(int id, bool enabled, eMessage? refusal = null) => ForEach(id, button =>
    {
        button.SetEnable(enabled);
        if (refusal != null) button.Button?.AllowUnless(enabled ? null : refusal);
    });

    public void SetActive(int id, bool active) => ForEach(id, button => button.SetActive(active));

    public Dictionary<int, cToggleButtonBase> FindAllToggleButtons() =>
        m_toggleButtonList.ToDictionary(static button => button.Id);

    protected override void OnFirstFrame() => ForAll(button => button.SetPressEvent(ToggleButtonPressed));

    void ToggleButtonPressed(bool pressed, int id)
    {
        if (!pressed) return;

        ForAll(button =>
        {
            if (button.Id != id) button.Setup(false, button.Id);
        });
        pressEvent?.Invoke(id);
    }

    void ForEach(int id, Action<cToggleButtonBase> action) => ForAll(button =>
    {
        if (button.Id == id) action(button);
    });

    void ForAll(Action<cToggleButtonBase> action)
    {
        foreach (var button in m_toggleButtonList) action(button);
    }
}
