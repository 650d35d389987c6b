using Marker = kvo.database.cCharacterUIOffsetDataTable.Type;
using Status = kvo.battle.CharacterStatus.Type;

namespace kvo.client.battle;

/// <summary>The signs around a fighter: conditions, barrier, skill, and who aims at it.</summary>
sealed partial class FighterView
{
    /// <summary>A sign that stays as long as its reason does. It is created when it is first needed.</summary>
    sealed class Sign(string path, Marker? marker, float depth, bool isImmutable)
    {
        MultiDrawObject? m_drawing;
        int m_skin;

        /// <summary>Whether the sign encloses the figure, and is therefore scaled with it.</summary>
        public bool IsFitted { get; init; }

        /// <summary>Shows or hides the sign.</summary>
        /// <param name="skin">For signs with several looks.</param>
        // Hot: every sign of every fighter, every frame.
        public void Show(FighterView on, bool isShown, int skin = 0)
        {
            if (isShown == (m_drawing?.IsShown ?? false)) return;
            m_drawing ??= on.m_views.Store.Copy(path, on.m_floating);
            if (m_drawing == null) return;

            if (isShown) Put(on, m_drawing);
            if (isShown && skin != m_skin) m_drawing.SetSkin(m_skin = skin);
            m_drawing.Show(isShown);
        }

        void Put(FighterView on, MultiDrawObject drawing)
        {
            // Signs that have to be read are equally large on every map.
            float scale = isImmutable ? 1f / on.m_views.Battle.SizeRate
                : IsFitted ? on.Fighter.Data.DrawSize / 100f : 1f;
            drawing.Place.LocalScale = drawing.Scale * new Vector3(scale, scale, 1f);
            var place = marker is { } where ? MarkerOf(on.Fighter, where) : Vector2.Zero;
            drawing.Place.LocalPosition = new Vector3(place, depth);
        }
    }

    const float BeforeFigure = -0.5f;
    const float BehindFigure = 0.5f;
    const float NoticeDepth = -310f;
    const float PointerDepth = -400f;

    const string AuraPath = "Battle/Btl_SkillAura/Btl_SkillAura.prefab";
    const string SkillNoticePath = "Battle/Btl_SkillNotice/Btl_SkillNotice_Skill.prefab";
    const string SpecialNoticePath = "Battle/Btl_SkillNotice/Btl_SkillNotice_Special.prefab";
    const string MarkerPath = "Battle/Btl_RangeMarker/Btl_RangeMarker.prefab";
    const string PointerPath = "Battle/Btl_RangeTarget/Btl_RangeTarget.prefab";
    const string StunPath = "Effects/ef_10041/ef_10041.prefab";
    const string WebPath = "Effects/ef_10043/ef_10043.prefab";
    const string PoisonPath = "Effects/ef_10036/ef_10036.prefab";
    const string VinesPath = "Effects/ef_10045/ef_10045.prefab";
    const string BarrierPath = "Effects/ef_30003/ef_30003.prefab";

    // Played once, at the moment in which a fighter is stunned.
    const string StunStartEffect = "ef_10040";
    const string PetrifactionEffect = "ef_10042";
    const string BarrierHitEffect = "ef_10044";
    const string StrengthEffect = "ef_10046";
    const int BossFallsSound = 1037;

    /// <summary>Seconds after its arrival until an enemy shows that earlier waves have made it stronger.</summary>
    const float StrengthDelay = 1.5f;

    /// <summary>The conditions that have a word of their own.</summary>
    static readonly Status[] StatusWords = [.. Enum.GetValues<Status>().Where(CharacterStatus.IsUseFlyText)];

    readonly Sign m_aura = new(AuraPath, null, BeforeFigure, isImmutable: false);
    readonly Sign m_skillNotice = new(SkillNoticePath, Marker.OverheadDefault, NoticeDepth, isImmutable: true);
    readonly Sign m_specialNotice = new(SpecialNoticePath, Marker.OverheadDefault, NoticeDepth, isImmutable: true);
    readonly Sign m_targetMarker = new(MarkerPath, null, BehindFigure, isImmutable: true);
    readonly Sign m_pointer = new(PointerPath, null, PointerDepth, isImmutable: true);
    readonly Sign m_stun = new(StunPath, Marker.StunEffect, BeforeFigure, isImmutable: false);
    readonly Sign m_web = new(WebPath, Marker.EffectDefault, BeforeFigure, isImmutable: false);
    readonly Sign m_poison = new(PoisonPath, Marker.EffectDefault, BeforeFigure, isImmutable: false);
    readonly Sign m_vines = new(VinesPath, Marker.EffectDefault, BeforeFigure, isImmutable: false) { IsFitted = true };
    readonly Sign m_barrier = new(BarrierPath, Marker.EffectDefault, BeforeFigure, isImmutable: false);

    Status m_status;
    CharacterState.Type m_state;
    int m_barrierLife;

    /// <summary>Seconds until the enemy shows its strength; 0 if it has shown it or has none to show.</summary>
    float m_strengthTime;

    bool m_isSkillReady;

    /// <summary>Whether the fighter stands within a reach that the player looks at.</summary>
    public bool IsPointedAt { get; set; }

    public static IEnumerable<string> SignPaths =>
    [
        AuraPath, SkillNoticePath, SpecialNoticePath, MarkerPath, PointerPath,
        StunPath, WebPath, PoisonPath, VinesPath, BarrierPath,
    ];

    void BeginSigns()
    {
        m_status = Status.None;
        m_state = CharacterState.Type.None;
        m_barrierLife = 0;
        IsPointedAt = false;
        bool isStronger = Fighter is Enemy { ExistenceTime: <= 1 }
            && m_views.Battle.MapManager.GetActivateBuffs().Count > 0;
        m_strengthTime = isStronger ? StrengthDelay : 0f;
    }

    void UpdateSigns()
    {
        m_pointer.Show(this, IsPointedAt);
        if (Fighter is not Character character) return;

        bool isHere = !character.IsDead && character.InGameObjectData.Leaving == null && !character.IsOffField;
        UpdateStatus(character, isHere);
        UpdateState(character);
        UpdateBarrier(character, isHere);
        UpdateStrength(isHere);
        if (character is Player unit) UpdateNotices(unit, isHere);
    }

    void EndSigns()
    {
        ReadOnlySpan<Sign> signs =
        [
            m_aura, m_skillNotice, m_specialNotice, m_targetMarker, m_pointer,
            m_stun, m_web, m_poison, m_vines, m_barrier,
        ];
        foreach (var sign in signs) sign.Show(this, false);
        m_isSkillReady = false;
    }

    void UpdateStatus(Character character, bool isHere)
    {
        var status = character.Status;
        m_stun.Show(this, isHere && status.IsValid(Status.Stun));
        m_web.Show(this, isHere && status.IsValid(Status.SpiderNet));
        m_poison.Show(this, isHere && status.IsValid(Status.Poison));
        m_vines.Show(this, isHere && status.IsValid(Status.Entanglement), character.EntanglementType);
        foreach (var word in StatusWords)
        {
            bool isIn = status.IsValid(word);
            if (isIn == ((m_status & word) != 0)) continue;

            m_status ^= word;
            if (isIn && isHere) FlyTexts.AddStatus(this, word);
        }
    }

    void UpdateState(Character character)
    {
        var (before, now) = (m_state, character.ActionState);
        if (before == now) return;

        m_state = now;
        if (now == CharacterState.Type.Lost && character is BossEnemy { IsDead: true })
        {
            m_views.Jolts.JoltSlowly();
            m_views.Sound(BossFallsSound);
        }
        if (now == CharacterState.Type.Stun) Play(StunStartEffect);
        if (now == CharacterState.Type.Petrifaction || before == CharacterState.Type.Petrifaction)
            Play(PetrifactionEffect);
    }

    void UpdateBarrier(Character character, bool isHere)
    {
        int life = character.Barrier.Life;
        if (life < m_barrierLife && isHere) Play(BarrierHitEffect);
        m_barrierLife = life;
        m_barrier.Show(this, isHere && character.Barrier.IsActived);
    }

    void UpdateStrength(bool isHere)
    {
        if (m_strengthTime <= 0f) return;

        m_strengthTime -= Clock.UnscaledFrameTime;
        if (m_strengthTime <= 0f && isHere) Play(StrengthEffect, follows: true);
    }

    void UpdateNotices(Player unit, bool isHere)
    {
        bool isFree = isHere && !unit.IsMoving && !unit.IsSkillActivated;
        bool isSpecialReady = isFree && unit.IsSpecialSkillShown && unit.SpecialSkill is { IsAvailable: true };
        bool isSkillReady = isFree && !isSpecialReady && unit.Skill is { IsAvailable: true };
        m_isSkillReady = isSpecialReady || isSkillReady;
        m_aura.Show(this, isHere && unit.IsSkillActivated);
        m_specialNotice.Show(this, isSpecialReady);
        m_skillNotice.Show(this, isSkillReady);
        m_targetMarker.Show(this, isHere && m_views.IsNoticed(unit));
    }

    /// <summary>The place of a sign, seen from the fighter, in field units.</summary>
    public Vector2 GetMarkerOffset(Marker marker) => MarkerOf(Fighter, marker) * m_views.Battle.SizeRate;

    void Play(string effect, bool follows = false) =>
        m_views.Effects.Generate(effect, this, Marker.EffectDefault, follows);
}
