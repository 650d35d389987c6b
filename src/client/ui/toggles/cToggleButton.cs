namespace kvo.client.ui;

/// <summary>A switch that shows its state with the button's animator, in the state "Select".</summary>
public class cToggleButton : cToggleButtonBase
{
    const string SelectSwitch = "Select";

    [Template] ImageView? m_image = null;
    [Template] TextLabel[] m_texts = [];

    /// <summary>Whether a press only reports the new state and leaves the look as it is.</summary>
    [Template] bool DisableChange;
    bool m_isEnable = true;

    Animator? Look => Button?.Get<Animator>();

    public override void SetEnable(bool enabled)
    {
        m_isEnable = enabled;
        if (!enabled) ShowDisabled();
        Button?.Interactable = enabled;
    }

    public void SetState(bool state)
    {
        ButtonState = state;
        Look?.SetSwitch(SelectSwitch, state);
    }

    /// <summary>Loads another picture; an empty path hides it.</summary>
    public void SetImage(string? path)
    {
        if (m_image == null) return;

        m_image.Object.IsActive = !string.IsNullOrEmpty(path);
        if (!string.IsNullOrEmpty(path)) cImageUtl.LoadStockOfImageSprite(m_image, path, FitWidth);
    }

    public void SetImage(Sprite? sprite)
    {
        if (m_image == null) return;

        m_image.Sprite = sprite;
        FitWidth(m_image);
    }

    public void SetText(string text)
    {
        foreach (var label in m_texts) label.Text = text;
    }

    protected override void OnEnable() => ShowState();

    protected override void DoSetup(bool state, int id)
    {
        if (Button is { Object.IsEffective: true }) ShowState();
    }

    protected override void DoOnPressed()
    {
        if (Button is { Object.IsEffective: true } && !DisableChange) Look?.SetSwitch(SelectSwitch, ButtonState);
    }

    void ShowState()
    {
        Look?.SetSwitch(SelectSwitch, ButtonState);
        if (!m_isEnable) ShowDisabled();
    }

    /// <summary>Adapts the width of the picture to its fixed height.</summary>
    static void FitWidth(ImageView image)
    {
        if (image.Sprite is { } sprite)
            image.Place.Size = new Vector2(image.Place.Size.Y * sprite.Width / sprite.Height, image.Place.Size.Y);
    }

    void ShowDisabled() => Look?.SetTrigger(nameof(ControlState.Disabled));
}
