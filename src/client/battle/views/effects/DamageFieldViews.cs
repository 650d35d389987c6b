namespace kvo.client.battle;

/// <summary>Areas of the ground that burn or heal, shown for as long as they do.</summary>
sealed class DamageFieldViews(BattleViews views)
{
    /// <summary>How many seconds an area takes to fade out.</summary>
    const float FadeSeconds = 0.2f;

    sealed class Shown(MultiDrawObject drawing, string path)
    {
        public string Path => path;
        public DamageField? Field { get; private set; }

        public void Begin(DamageField field, float size)
        {
            Field = field;
            drawing.Alpha = 1f;
            drawing.Place.LocalPosition = new Vector3(field.Position, 0f);
            drawing.Place.LocalScale = drawing.Scale * new Vector3(size, size, 1f);
            drawing.Play();
        }

        /// <summary>Fades the area out. False when it can't be seen any more.</summary>
        public bool Fade()
        {
            Field = null;
            drawing.Alpha = MathF.Max(0f, drawing.Alpha - Clock.FrameTime / FadeSeconds);
            if (drawing.Alpha > 0f) return true;

            drawing.Show(false);
            return false;
        }
    }

    // An area lies on the ground, so those who stand on it are drawn in front of it.
    readonly SceneObject m_canvas = views.CreateCanvas("DamageField", SortLayer.Type.SpecialActionOmen);
    readonly List<Shown> m_shown = [];
    readonly Dictionary<string, Stack<Shown>> m_spare = [];

    // Hot: every field, every frame.
    public void Update()
    {
        var fields = views.Battle.DamageFieldManager.DamageFields;
        for (int i = 0; i < fields.Count; i++)
            if (fields[i].GetState() != DamageField.State.Lost && !IsShown(fields[i])) Begin(fields[i]);

        int kept = 0;
        for (int i = 0; i < m_shown.Count; i++)
        {
            var shown = m_shown[i];
            bool isThere = shown.Field is { } field && field.GetState() != DamageField.State.Lost;
            if (isThere || shown.Fade()) m_shown[kept++] = shown;
            else m_spare[shown.Path].Push(shown);
        }
        m_shown.RemoveRange(kept, m_shown.Count - kept);
    }

    bool IsShown(DamageField field)
    {
        foreach (var shown in m_shown)
            if (shown.Field == field) return true;
        return false;
    }

    void Begin(DamageField field)
    {
        if (views.Battle.Setup.Tables.EffectInfoTable.GetData(field.Row.fieldEffect) is not { } row) return;

        string path = ParticleResourceLoader.PathOf(row, by: null);
        if (!m_spare.TryGetValue(path, out var spare)) m_spare[path] = spare = [];
        if (!spare.TryPop(out var shown))
        {
            if (views.Store.Find(path) is not { } template) return;

            shown = new Shown(new MultiDrawObject(template, m_canvas), path);
        }
        shown.Begin(field, views.Battle.SizeRate * (row.drawSize > 0 ? row.drawSize / 100f : 1f));
        m_shown.Add(shown);
    }
}
