namespace kvo.client.units;

/// <summary>An awakening ability as a lantern: dark until it is bought.</summary>
public sealed class AwakeLantern : Component
{
    [Template] Button m_button = null!;
    [Template] SceneObject m_on = null!;
    [Template] SceneObject m_off = null!;

    /// <summary>Shown when the points are enough for this ability.</summary>
    [Template] SceneObject m_plus = null!;
    [Template] TextLabel[] m_names = [];
    [Template] TextLabel m_effect = null!;

    /// <summary>The animation of the lantern being lit.</summary>
    [Template] TimelinePlayer m_lighting = null!;

    public void Setup(AwakeAbilityDialog.Data ability, int pointsLeft)
    {
        foreach (var label in m_names) label.Text = ability.Name;
        m_effect.Text = ability.Effect;
        m_on.IsActive = ability.Enable;
        m_off.IsActive = !ability.Enable;
        eMessage? refusal = ability.Enable ? eMessage.AWAKING_DONE
            : pointsLeft < ability.Cost ? eMessage.AWAKING_SHORTAGE : null;
        m_button.AllowUnless(refusal);
        m_plus.IsActive = refusal == null;
    }

    public void Light() => m_lighting.Play();
}
