namespace kvo.client.ui;

/// <summary>
/// Effects and sounds that are written into a figure's motions: events named "PlayEffect" and "PlaySe", with a number.
/// </summary>
public sealed class SkeletonEffectEvent : SkeletonEffectBase
{
    const string EventName = "PlayEffect";
    public const string PlaySeName = "PlaySe";

    /// <summary>The object that holds the templates, "eff_3" or "eff3".</summary>
    [Template] SceneObject m_EffectPool = null!;

    /// <summary>The object that holds what is played.</summary>
    [Template] SceneObject m_EffectNode = null!;
    [Template] int DrawOrder;
    [Template] bool m_isAddListSe;
    [Template] bool m_isInvalidPlaySe;

    public SceneObject EffectPool => m_EffectPool;
    public SceneObject EffectNode => m_EffectNode;

    /// <summary>The effects that sounded, when somebody wants to stop them.</summary>
    public List<cSoundPlayer>? SoundPlayerList { get; private set; }
    public bool IsAddListSe { get => m_isAddListSe; set => m_isAddListSe = value; }
    public bool IsInvalidPlaySe { get => m_isInvalidPlaySe; set => m_isInvalidPlaySe = value; }

    protected override void OnStart()
    {
        if (Animation == null) return;

        Animation.Happened += PlayEffectEvent;
        Animation.Happened += PlaySeEvent;
    }

    void PlayEffectEvent(MotionEntry trackEntry, SkeletonEvent happening)
    {
        if (happening.name != EventName) return;

        if ((m_EffectPool.Find($"eff_{happening.number}")
            ?? m_EffectPool.Find($"eff{happening.number}")) is not { } template)
        {
            Log.Error($"{Name}:{happening.number}");
            return;
        }
        var effect = template.Copy(m_EffectNode);
        effect.IsActive = true;
        effect.Place.LocalPosition = Vector3.Zero;
        SetupEffect(effect, happening, DrawOrder);
    }

    void PlaySeEvent(MotionEntry trackEntry, SkeletonEvent happening)
    {
        if (happening.name != PlaySeName || m_isInvalidPlaySe) return;

        if (happening.number < 1) Log.Error($"{Name} plays sound {happening.number}");
        var player = SoundManager.Instance.PlaySe(happening.number);
        if (m_isAddListSe) (SoundPlayerList ??= []).Add(player);
    }
}
