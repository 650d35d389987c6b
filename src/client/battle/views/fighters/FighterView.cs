namespace kvo.client.battle;

/// <summary>
/// A fighter as it is drawn. This file holds its place and depth, the others its figure, its gauges, the signs
/// around it, and where it can be touched. When a fighter has left, the next one with the same figure uses its view.
/// </summary>
sealed partial class FighterView : IReusedView
{
    /// <summary>How much nearer flying fighters are drawn than those on the ground.</summary>
    const float FlyingDepth = 10f;

    /// <summary>How many steps a fallen boss stays before it fades.</summary>
    const int BossSteps = 150;
    const int FadeSteps = 15;

    /// <summary>The height of a usual figure, in field units.</summary>
    const float UsualHeight = 0.9f;

    readonly BattleViews m_views;
    readonly SceneObject m_root;

    /// <summary>Holds what rises and sinks with the fighter's body.</summary>
    readonly SceneObject m_floating;
    Glide m_glide;
    CharacterDataBase m_data = null!;

    /// <summary>The step in which the fighter left the battle; 0 while it takes part.</summary>
    long m_goneStep;

    public FighterView(BattleViews views, SceneObject canvas, SceneObject? figure, bool isEnemy, bool isCarried)
    {
        m_views = views;
        (IsEnemy, IsCarried) = (isEnemy, isCarried);
        m_motionEvents = new(views);
        m_root = new SceneObject("Fighter", canvas) { IsActive = false };
        m_floating = new SceneObject("Floating", m_root);
        CreateFigure(figure);
        CreateBars();
        CreateTouch();
    }

    public BattleObject Fighter { get; private set; } = null!;

    /// <summary>Whether it fights on the enemies' side.</summary>
    public bool IsEnemy { get; }

    /// <summary>Whether it is a token that clings to another fighter.</summary>
    public bool IsCarried { get; }

    /// <summary>Where the fighter is drawn, in field units.</summary>
    public Vector2 Place { get; private set; }

    /// <summary>How far its body is above that place.</summary>
    public Vector2 Floating { get; private set; }

    /// <summary>Its depth in the scene; smaller is nearer.</summary>
    public float Depth { get; private set; }

    /// <summary>How much higher texts begin over figures that are larger than usual.</summary>
    public Vector2 TextOffset { get; private set; }

    public FlyTextQueue Texts { get; } = new();

    /// <summary>Whether the fighter still is the character as which it came. It may change into another one.</summary>
    public bool IsUpToDate => Fighter.Data == m_data;

    /// <summary>
    /// Whether the fighter has just come, and not only changed into another character. At the highest speed, several
    /// steps pass before it is seen.
    /// </summary>
    bool IsNew => Fighter.ExistenceTime <= GameScene.GameMaxSpeed;

    public void Begin(BattleObject fighter)
    {
        (Fighter, m_data) = (fighter, fighter.Data);
        m_goneStep = 0;
        m_glide.Begin(fighter.GetPosition());
        Texts.Clear();
        float height = MarkerOf(fighter, cCharacterUIOffsetDataTable.Type.OverheadDefault).Y;
        TextOffset = new(0f, MathF.Max(0f, height - UsualHeight));
        float size = m_views.Battle.SizeRate;
        m_root.Place.LocalScale = new Vector3(size, size, 1f);
        m_root.IsActive = true;
        // Effects may need its place before the next frame.
        UpdatePlace();
        BeginFigure();
        BeginBars();
        BeginSigns();
        m_touch.Object.Name = $"{fighter.GetType().Name}_{fighter.AppIndex}";
    }

    // Hot: every fighter, every frame.
    public bool Update()
    {
        if ((Fighter.IsLost || !IsUpToDate) && !IsStillShown()) return false;

        UpdatePlace();
        UpdateFigure();
        UpdateBars();
        UpdateSigns();
        UpdateTouch();
        Texts.Update(m_views.Texts, this);
        return true;
    }

    public void End()
    {
        EndSigns();
        m_root.IsActive = m_touch.Object.IsActive = false;
        (Fighter, m_data) = (null!, null!);
    }

    /// <summary>
    /// Whether the fighter is still shown although it has left the battle: fallen bosses for a while, some others for
    /// good.
    /// </summary>
    bool IsStillShown()
    {
        var leaving = Fighter.InGameObjectData.Leaving;
        if (leaving == InGameObjectData.DestroyType.Dont) return true;
        if (leaving != InGameObjectData.DestroyType.Boss) return false;

        if (m_goneStep == 0) m_goneStep = Clock.Step;
        return Clock.Step - m_goneStep < BossSteps + FadeSteps;
    }

    void UpdatePlace()
    {
        var offset = Vector2.Zero;
        float ownDepth = 0f;
        if (Fighter is Enemy enemy)
        {
            offset = enemy.DrawOffset;
            ownDepth = enemy.Data.DrawOrder + ((EnemyData)enemy.Data).UiOffset.Y * 0.5f * Global.DepthY;
        }
        else if (Fighter is EnchantToken token)
        {
            // However high it hangs, it is drawn just behind its carrier, and its shadow lies on the ground.
            offset = GetEnchantOffset(token);
            ownDepth = BehindFigure - offset.Y * Global.DepthY;
            m_shadow?.Place.LocalPosition = new Vector3(0f, -offset.Y / m_views.Battle.SizeRate, 1f);
        }
        else if (Fighter is FieldToken)
        {
            // A support unit is called into the middle of others, who would hide it.
            ownDepth = SortLayer.GetDepth(SortLayer.Type.FieldToken) - SortLayer.GetDepth(SortLayer.Type.Character);
        }

        // Only walking is smoothed. A token that changes sides with its carrier would swing too far in slow motion.
        Place = m_glide.Follow(Fighter.GetPosition()) + offset;
        Floating = Fighter.FloatingPosition;
        var flier = Fighter is EnchantToken carried ? carried.EnchantTarget : Fighter;
        float height = flier.FloatingPosition.Y;
        float depth = (Place.Y + height) * Global.DepthY + ownDepth;
        if (flier is Character { IsMoveFly: true } || height > 0f) depth -= FlyingDepth;
        m_root.Place.LocalPosition = new Vector3(Place, depth);
        m_floating.Place.LocalPosition = new Vector3(Floating / m_views.Battle.SizeRate, 0f);
        Depth = m_root.Place.WorldZ;
    }

    /// <summary>
    /// Places a token beside the fighter that it clings to, and on the other side when that one turns round.
    /// </summary>
    static Vector2 GetEnchantOffset(EnchantToken token)
    {
        var (record, owner) = (token.TokenData, token.EnchantTarget);
        var bone = record.EnchantBone switch
        {
            eBoneType.Leg => MarkerOf(owner, cCharacterUIOffsetDataTable.Type.TokenLeg),
            eBoneType.EnchantGround => MarkerOf(owner, cCharacterUIOffsetDataTable.Type.TokenGround),
            eBoneType.EnchantFly => MarkerOf(owner, cCharacterUIOffsetDataTable.Type.TokenFly),
            _ => Vector2.Zero,
        };
        if (record.EnchantBone == eBoneType.Leg) bone += owner.GetBonePosition(eBoneType.Leg);
        float x = record.OffsetX + (record.OffsetX < 0f ? -bone.X : bone.X);
        return new Vector2(owner.IsLookAtRight ? x : -x, record.OffsetY + bone.Y) * token.Battle.SizeRate;
    }

    /// <summary>The place of a kind of sign on this fighter, on a map of usual size.</summary>
    static Vector2 MarkerOf(BattleObject fighter, cCharacterUIOffsetDataTable.Type type)
    {
        var factory = GameDataFactory.Instance;
        var place = fighter is Enemy
            ? factory.GetEnemyUIOffsetPosition(fighter.Data.Id, type)
            : factory.GetUnitUIOffsetPosition(fighter.Data.Id, type);
        return new Vector2(place.X, place.Y);
    }
}
