using kvo.content.art.colours;
using kvo.engine.skeleton;
using SkiaSharp;

namespace kvo.content.art.figures;

/// <summary>
/// An enemy or a support unit that moves: a bone and a slot for each piece. The engine counts y upwards and angles to
/// the left.
/// </summary>
public sealed class EnemySkeleton
{
    const string Hurt = "hurt";

    readonly ArtLibrary m_art;
    readonly EnemyPlan m_plan;
    readonly SkeletonData m_data = new();
    readonly SkinData m_skin = new() { name = "Skin_0" };
    readonly FigurePictures m_pictures;
    readonly float m_shadowWidth;

    EnemySkeleton(ArtLibrary art, EnemyPlan plan)
    {
        m_art = art;
        m_plan = plan;
        m_pictures = new FigurePictures(art, ColorSet.Plain, plan.Name);
        m_data.skins.Add(m_skin);
        AddBone("root", -1, 0f, 0f);
        foreach (var piece in plan.Pieces) AddPiece(piece);
        var bounds = outlines.Outline.Join(plan.Draw(art, 1f, line: 3f).Select(layer => layer.Bounds));
        m_shadowWidth = bounds.Width * 0.68f;
        AddAnchors(bounds);
        AddPuffs(size: Math.Clamp(bounds.Width / 80f, 1f, 2.5f));
        var own = plan.Clips.Select(clip => clip.Name).ToHashSet();
        var shared = plan.IsSupport ? art.Poses.Support.Clips.Concat(art.Poses.Every.Clips) : art.Poses.Every.Clips;
        foreach (var clip in plan.Clips.Concat(shared.Where(clip => own.Add(clip.Name)))) Add(clip);
    }

    public static MovingFigure Build(ArtLibrary art, EnemyPlan plan)
    {
        var built = new EnemySkeleton(art, plan);
        return new MovingFigure(plan.Name, built.m_data, built.m_pictures.Jobs) { ShadowWidth = built.m_shadowWidth };
    }

    void AddPiece(EnemyPiece piece)
    {
        int slot = m_data.slots.Count;
        AddBone(piece.Name, 0, piece.Place.X, piece.Place.Y);
        m_data.bones[^1].angle = -piece.Turned;
        m_data.bones[^1].scaleX = piece.Scale;
        m_data.bones[^1].scaleY = MathF.Abs(piece.Scale);
        m_data.slots.Add(new SlotData { name = piece.Name, bone = m_data.bones.Count - 1, attachment = "own" });

        AddAttachment(slot, "own", piece.Part);
        foreach (var veil in m_plan.Clips.SelectMany(clip => clip.Keys).Select(key => key.Veil)
            .OfType<string>().Distinct())
            m_skin.attachments.Add(new AttachmentData
            {
                slot = slot, name = veil,
                picture = m_pictures.AddVeiled($"{piece.Name}.{veil}", veil, piece.Part)
            });
        if (!piece.Part.EndsWith(".foot", StringComparison.Ordinal) && HurtPart(piece) is { } hurt)
            AddAttachment(slot, Hurt, hurt);
    }

    /// <summary>The second form of a piece. The piece with the face has one for the moment of a hit.</summary>
    string? HurtPart(EnemyPiece piece)
    {
        var hurt = $"enemy.{m_plan.Name}.hurt";
        bool hasFace = piece.Part.EndsWith(".body", StringComparison.Ordinal)
            || piece.Part.EndsWith(".bug", StringComparison.Ordinal);
        return hasFace && m_art.Find(hurt) != null ? hurt : null;
    }

    void AddAttachment(int slot, string name, string part) =>
        m_skin.attachments.Add(new AttachmentData
        {
            slot = slot, name = name,
            picture = m_pictures.Add(part[(part.LastIndexOf('.') + 1)..], part)
        });

    /// <summary>
    /// Adds the bones that the game needs. Missiles start at the height of the face. The rules of a battle read these
    /// places, so they are whole pixels: the edges of a drawing may differ in their last digit between two machines.
    /// </summary>
    void AddAnchors(SKRect bounds)
    {
        float middle = MathF.Round(bounds.MidY);
        foreach (var name in new[] { "leg", "EF_Leg", "Token_E_Ground" }) AddBone(name, -1, 0f, 0f);
        foreach (var name in new[] { "Body", "EF_target", "Waist" }) AddBone(name, 0, 0f, middle);
        AddBone("Token_E_Float", -1, 0f, MathF.Round(bounds.Top) - 10f);
        AddBone("shot", 0, MathF.Round(bounds.Left * 0.8f), middle);
    }

    void AddPuffs(float size)
    {
        ReadOnlySpan<SKPoint> places = [new(-26f, -14f), new(24f, -10f), new(0f, -30f)];
        for (int i = 0; i < places.Length; i++)
        {
            AddBone($"puff{i + 1}", -1, places[i].X * size, places[i].Y * size);
            m_skin.attachments.Add(new AttachmentData
            {
                slot = m_data.slots.Count, name = "puff",
                picture = m_pictures.Add("puff", "fx.smoke"), scaleX = size, scaleY = size
            });
            m_data.slots.Add(new SlotData { name = $"puff{i + 1}", bone = m_data.bones.Count - 1 });
        }
    }

    void AddBone(string name, int parent, float x, float y) =>
        m_data.bones.Add(new BoneData { name = name, parent = parent, x = x, y = -y });

    void Add(EnemyClip clip)
    {
        m_data.motions.Add(new EnemyMotion(m_data, m_plan, clip).Build(clip.Name));
        // Bosses also use their walk and their attack as motions of a special action.
        if (clip.Name == "walk") m_data.motions.Add(new EnemyMotion(m_data, m_plan, clip).Build("sp_wait"));
        if (clip.Name == "attack") m_data.motions.Add(new EnemyMotion(m_data, m_plan, clip).Build("sp_attack"));
    }
}
