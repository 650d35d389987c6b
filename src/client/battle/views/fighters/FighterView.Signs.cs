using Marker = kvo.database.cCharacterUIOffsetDataTable.Type;
using Status = kvo.battle.CharacterStatus.Type;

namespace kvo.client.battle;

/// <summary>The signs around a fighter: conditions, barrier, skill, and who aims at it.</summary>
sealed partial class FighterView
{
    /// <summary>A sign that stays as long as its reason does.</summary>
    /// <param name="Marker">Where it stands on the fighter; null for the fighter's feet.</param>
    sealed record Sign(string Path, Marker? Marker, float Depth, Func<FighterView, bool> HasReason)
    {
        /// <summary>Whether it has to be read, and is therefore equally large on every map.</summary>
        public bool IsImmutable { get; init; }

        /// <summary>Whether it encloses the figure, and is therefore scaled with it.</summary>
        public bool IsFitted { get; init; }

        /// <summary>For a sign with several looks.</summary>
        public Func<FighterView, int>? Skin { get; init; }
    }

    const float BeforeFigure = -0.5f;
    const float BehindFigure = 0.5f;
    const float NoticeDepth = -310f;
    const float PointerDepth = -400f;

    const string Folder = "Battle/Btl_";

    // Played once, at the moment in which a fighter is stunned.
    const string StunStartEffect = "ef_10040";
    const string PetrifactionEffect = "ef_10042";
    const string BarrierHitEffect = "ef_10044";
    const string StrengthEffect = "ef_10046";
    const int BossFallsSound = 1037;

    /// <summary>Seconds after its arrival until an enemy shows that earlier waves have made it stronger.</summary>
    const float StrengthDelay = 1.5f;

    static readonly Sign[] Signs =
    [
        new($"{Folder}RangeTarget/Btl_RangeTarget.prefab", null, PointerDepth, static on => on.IsPointedAt)
            { IsImmutable = true },
        new("Effects/ef_10041/ef_10041.prefab", Marker.StunEffect, BeforeFigure, static on => on.Suffers(Status.Stun)),
        new("Effects/ef_10043/ef_10043.prefab", Marker.EffectDefault, BeforeFigure,
            static on => on.Suffers(Status.SpiderNet)),
        new("Effects/ef_10036/ef_10036.prefab", Marker.EffectDefault, BeforeFigure,
            static on => on.Suffers(Status.Poison)),
        new("Effects/ef_10045/ef_10045.prefab", Marker.EffectDefault, BeforeFigure,
            static on => on.Suffers(Status.Entanglement))
            { IsFitted = true, Skin = static on => ((Character)on.Fighter).EntanglementType },
        new("Effects/ef_30003/ef_30003.prefab", Marker.EffectDefault, BeforeFigure,
            static on => on.IsHere && on.Fighter is Character { Barrier.IsActived: true }),
        new($"{Folder}SkillAura/Btl_SkillAura.prefab", null, BeforeFigure,
            static on => on.IsHere && on.Fighter is Player { IsSkillActivated: true }),
        new($"{Folder}SkillNotice/Btl_SkillNotice_Special.prefab", Marker.OverheadDefault, NoticeDepth,
            static on => on.ReadySkill is SpecialSkill) { IsImmutable = true },
        new($"{Folder}SkillNotice/Btl_SkillNotice_Skill.prefab", Marker.OverheadDefault, NoticeDepth,
            static on => on.ReadySkill is not (null or SpecialSkill)) { IsImmutable = true },
        new($"{Folder}RangeMarker/Btl_RangeMarker.prefab", null, BehindFigure,
            static on => on.IsHere && on.Fighter is Player && on.m_views.IsNoticed(on.Fighter)) { IsImmutable = true },
    ];

    /// <summary>The conditions that have a word of their own.</summary>
    static readonly Status[] StatusWords = [.. Enum.GetValues<Status>().Where(CharacterStatus.IsUseFlyText)];

    /// <summary>The signs in the order of the table. Each is created when it is first needed.</summary>
    readonly MultiDrawObject?[] m_signs = new MultiDrawObject?[Signs.Length];

    Status m_status;
    CharacterState.Type m_state;
    int m_barrierLife;

    /// <summary>
    /// For how many steps the unit could have used a skill. One that is used automatically is ready for a single step,
    /// so nothing shows that it is.
    /// </summary>
    int m_readySteps;

    /// <summary>Seconds until the enemy shows its strength; 0 if it has shown it or has none to show.</summary>
    float m_strengthTime;

    /// <summary>Whether the fighter stands within a reach that the player looks at.</summary>
    public bool IsPointedAt { get; set; }

    public static IEnumerable<string> SignPaths => Signs.Select(static sign => sign.Path);

    /// <summary>Whether the fighter can be seen on the field and isn't leaving it.</summary>
    bool IsHere => !Fighter.IsDead && Fighter.InGameObjectData.Leaving == null
        && Fighter is not Character { IsOffField: true };

    /// <summary>The skill that the player is called to use.</summary>
    Skill? ReadySkill => m_readySteps > 1 && IsHere && !m_views.IsFightOver ? UsableSkill : null;

    Skill? UsableSkill =>
        Fighter is Player { IsMoving: false, IsSkillActivated: false, NextSkill: { IsAvailable: true } next }
            ? next : null;

    void BeginSigns()
    {
        m_status = Status.None;
        m_state = CharacterState.Type.None;
        m_barrierLife = 0;
        m_readySteps = 0;
        IsPointedAt = false;
        bool isStronger = IsNew && Fighter is Enemy && m_views.Battle.MapManager.GetActivateBuffs().Count > 0;
        m_strengthTime = isStronger ? StrengthDelay : 0f;
    }

    void UpdateSigns()
    {
        for (int i = 0; i < Signs.Length; i++) Show(i, Signs[i].HasReason(this));
        if (Fighter is not Character character) return;

        ShowWords(character);
        UpdateBarrier(character);
        UpdateStrength();
    }

    void EndSigns()
    {
        foreach (var sign in m_signs) sign?.Show(false);
    }

    // Hot: every sign of every fighter, every frame.
    void Show(int index, bool isShown)
    {
        var sign = Signs[index];
        if (isShown != (m_signs[index]?.IsShown ?? false))
        {
            if ((m_signs[index] ??= m_views.Store.Copy(sign.Path, m_floating)) is not { } drawing) return;

            if (isShown) Put(sign, drawing);
            drawing.Show(isShown);
        }
        // The look can change while the sign stays.
        if (isShown && sign.Skin != null) m_signs[index]!.SetSkin(sign.Skin(this));
    }

    void Put(Sign sign, MultiDrawObject drawing)
    {
        float scale = sign.IsImmutable ? 1f / m_views.Battle.SizeRate
            : sign.IsFitted ? Fighter.Data.DrawSize / 100f : 1f;
        drawing.Place.LocalScale = drawing.Scale * new Vector3(scale, scale, 1f);
        var place = sign.Marker is { } marker ? MarkerOf(Fighter, marker) : Vector2.Zero;
        drawing.Place.LocalPosition = new Vector3(place, sign.Depth);
    }

    bool Suffers(Status condition) => IsHere && Fighter is Character character && character.Status.IsValid(condition);

    /// <summary>Shows the words of conditions that have just begun.</summary>
    void ShowWords(Character character)
    {
        foreach (var word in StatusWords)
        {
            bool isIn = character.Status.IsValid(word);
            if (isIn == ((m_status & word) != 0)) continue;

            m_status ^= word;
            if (isIn && IsHere) FlyTexts.AddStatus(this, word);
        }
    }

    /// <summary>
    /// Shows what a new state of the fighter brings. A boss that rises again has fallen for only two steps, and several
    /// can pass before the next frame.
    /// </summary>
    public void FollowStep()
    {
        if (Fighter is not Character character) return;

        m_readySteps = UsableSkill == null ? 0 : m_readySteps + 1;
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

    void UpdateBarrier(Character character)
    {
        int life = character.Barrier.Life;
        if (life < m_barrierLife && IsHere) Play(BarrierHitEffect);
        m_barrierLife = life;
    }

    void UpdateStrength()
    {
        if (m_strengthTime <= 0f) return;

        m_strengthTime -= Clock.UnscaledFrameTime;
        if (m_strengthTime <= 0f && IsHere) Play(StrengthEffect, follows: true);
    }

    /// <summary>The place of a sign, seen from the fighter, in field units.</summary>
    public Vector2 GetMarkerOffset(Marker marker) => MarkerOf(Fighter, marker) * m_views.Battle.SizeRate;

    void Play(string effect, bool follows = false) =>
        m_views.Effects.Generate(effect, this, Marker.EffectDefault, follows);
}
