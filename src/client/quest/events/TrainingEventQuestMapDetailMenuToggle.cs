namespace kvo.client.quest;

/// <summary>A dish that makes a training harder. It is chosen, not chosen, or not available yet.</summary>
public sealed class TrainingEventQuestMapDetailMenuToggle : Component
{
    const float LockedAlpha = 0.5f;

    [Template] TextLabel rankText = null!;
    [Template] SceneObject m_rank = null!;
    [Template] cToggleButton toggleButton = null!;

    /// <summary>Lies over a dish that isn't available yet.</summary>
    [Template] Button lockedButton = null!;
    [Template] ImageView m_picture = null!;
    [Template] FadeGroup m_face = null!;

    public bool IsOn
    {
        get => toggleButton.ButtonState;
        set => toggleButton.SetState(value);
    }

    public void Initialize(Action<bool> onValueChanged, Action onLocked)
    {
        toggleButton.SetPressEvent((isOn, _) => onValueChanged(isOn));
        lockedButton.Click.Add(onLocked);
    }

    public void Setup(TrainingEventDetailViewData.Menu menu)
    {
        toggleButton.SetText(menu.Name);
        rankText.Text = $"+{menu.Rank}";
        m_rank.IsActive = !menu.Locked;
        lockedButton.Object.IsActive = menu.Locked;
        m_face.Alpha = menu.Locked ? LockedAlpha : 1f;
        cImageUtl.LoadStockOfImageSprite(m_picture, $"Icon/Training/{menu.Icon}.png");
    }
}
