namespace kvo.client.battle;

/// <summary>Areas of the ground that burn or heal, shown for as long as they do.</summary>
sealed class DamageFieldViews(BattleViews views) : ReusedViews<string, DamageFieldViews.Shown>
{
    /// <summary>How many seconds an area takes to fade out.</summary>
    const float FadeSeconds = 0.2f;

    internal sealed class Shown(MultiDrawObject drawing) : IReusedView
    {
        public DamageField Field { get; private set; } = null!;

        public void Begin(DamageField field, float size)
        {
            Field = field;
            drawing.Alpha = 1f;
            drawing.Place.LocalPosition = new Vector3(field.Position, 0f);
            drawing.Place.LocalScale = drawing.Scale * new Vector3(size, size, 1f);
            drawing.Play();
        }

        public bool Update()
        {
            if (Field.GetState() == DamageField.State.Lost)
                drawing.Alpha = MathF.Max(0f, drawing.Alpha - Clock.FrameTime / FadeSeconds);
            return drawing.Alpha > 0f;
        }

        public void End() => drawing.Show(false);
    }

    // An area lies on the ground, so those who stand on it are drawn in front of it.
    readonly SceneObject m_canvas = views.CreateCanvas("DamageField", SortLayer.Type.SpecialActionOmen);

    // Hot: every field, every frame.
    public override void Update()
    {
        var fields = views.Battle.DamageFieldManager.DamageFields;
        for (int i = 0; i < fields.Count; i++)
            if (fields[i].GetState() != DamageField.State.Lost && !IsShown(fields[i])) Begin(fields[i]);
        base.Update();
    }

    protected override Shown? Create(string path) =>
        views.Store.Copy(path, m_canvas) is { } drawing ? new(drawing) : null;

    bool IsShown(DamageField field)
    {
        foreach (var shown in All)
            if (shown.Field == field) return true;
        return false;
    }

    void Begin(DamageField field)
    {
        if (views.Battle.Setup.Tables.EffectInfoTable.GetData(field.Row.fieldEffect) is { } row)
            Add(ParticleResourceLoader.PathOf(row, by: null))?
                .Begin(field, views.Battle.SizeRate * (row.drawSize > 0 ? row.drawSize / 100f : 1f));
    }
}
