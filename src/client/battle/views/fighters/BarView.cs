namespace kvo.client.battle;

/// <summary>
/// A gauge over a fighter. One that isn't always shown appears when its value changes, and disappears again some time
/// after it is full.
/// </summary>
sealed class BarView
{
    /// <summary>How many steps a full gauge stays visible.</summary>
    const int ViewTime = 120;

    /// <summary>The part of the remaining way that a gauge moves in each frame.</summary>
    const float Pace = 0.4f;

    /// <summary>A unit is in danger while it has at most this part of its life.</summary>
    const float DangerPart = 0.3f;

    readonly SceneObject m_object;
    readonly Placement? m_fill;

    /// <summary>Flickers behind the gauge of a unit in danger.</summary>
    readonly SpriteView? m_danger;
    readonly SpriteView? m_typeIcon;

    // The gauge of a skill has a second colour for the special skill.
    readonly SpriteView? m_main;
    readonly SpriteView? m_main2;

    static readonly Material Flicker = new(Look.Flicker);

    bool m_isAlwaysShown;

    /// <summary>Whether the gauge has something to show. It may still be hidden, together with its fighter.</summary>
    bool m_isNeeded;
    int m_point;
    int m_maxPoint;
    float m_part;

    /// <summary>The step in which the gauge disappears; 0 for one that stays.</summary>
    long m_endStep;
    int m_attributeId;

    public BarView(SceneObject? template, SceneObject parent, float depth)
    {
        m_object = template?.Copy(parent) ?? new SceneObject("Bar", parent);
        m_object.IsActive = false;
        m_object.Place.LocalPosition = m_object.Place.LocalPosition with { Z = depth };
        m_fill = m_object.Find("Bar_Mask")?.Place;
        m_typeIcon = m_object.Find<SpriteView>("TypeIcon");
        m_danger = m_object.Find<SpriteView>("Danger");
        m_danger?.Material = Flicker;
        m_main = m_object.Find<SpriteView>("Bar_Mask/Bar_Main");
        m_main2 = m_object.Find<SpriteView>("Bar_Mask/Bar_Main2");
    }

    public bool IsShown => m_object.IsActive;

    /// <param name="scale">Keeps the gauge equally large on the screen on every map.</param>
    public void Begin(bool isAlwaysShown, float scale)
    {
        m_isAlwaysShown = m_isNeeded = isAlwaysShown;
        m_object.IsActive = isAlwaysShown;
        m_object.Place.LocalScale = new Vector3(scale, scale, 1f);
        m_point = m_maxPoint = -1;
        m_endStep = 0;
    }

    public void SetAttribute(AttributeData attribute)
    {
        if (m_typeIcon == null || attribute.Id == m_attributeId) return;

        m_attributeId = attribute.Id;
        cImageUtl.LoadStockOfImageSprite(m_typeIcon, attribute.GetTypeIconPath());
    }

    // Hot: every gauge, every frame.
    public void Show(int point, int maxPoint)
    {
        if (point != m_point || maxPoint != m_maxPoint)
        {
            bool isNew = m_maxPoint < 0;
            // A full gauge that only gets another maximum has nothing to tell.
            bool staysFull = maxPoint != m_maxPoint && m_point == m_maxPoint && point >= maxPoint;
            (m_point, m_maxPoint) = (point, maxPoint);
            m_danger?.Object.IsActive = Part is > 0f and <= DangerPart;
            if (isNew)
            {
                SetPart(Part);
                m_isNeeded |= point < maxPoint;
            }
            else
            {
                m_isNeeded = m_isAlwaysShown || !staysFull;
                m_endStep = point < maxPoint ? 0 : Clock.Step + ViewTime;
            }
        }
        if (m_part != Part) SetPart(MathF.Abs(Part - m_part) < 0.005f ? Part : m_part + (Part - m_part) * Pace);
        if (m_endStep > 0 && Clock.Step >= m_endStep)
        {
            m_endStep = 0;
            m_isNeeded = m_isAlwaysShown;
        }
        m_object.IsActive = m_isNeeded;
    }

    /// <summary>Hides the gauge until it is shown again.</summary>
    public void Hide() => m_object.IsActive = false;

    public void ChangeMainBar(bool isSpecial, bool isFlickering)
    {
        if (m_main == null || m_main2 == null) return;

        m_main.Object.IsActive = !isSpecial;
        m_main2.Object.IsActive = isSpecial;
        m_main.Material = m_main2.Material = isFlickering ? Flicker : null;
    }

    float Part => m_maxPoint <= 0 ? 0f : Math.Clamp(m_point / (float)m_maxPoint, 0f, 1f);

    void SetPart(float part)
    {
        m_part = part;
        m_fill?.LocalScale = new Vector3(part, 1f, 1f);
    }
}
