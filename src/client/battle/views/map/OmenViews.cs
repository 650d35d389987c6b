namespace kvo.client.battle;

/// <summary>All arrows that tell of enemies to come.</summary>
sealed class OmenViews(BattleViews views)
{
    readonly SceneObject m_canvas = views.CreateCanvas("OmenData", SortLayer.Type.Omen);
    readonly List<OmenView> m_shown = [];
    readonly List<OmenView> m_spare = [];

    readonly Queue<(int Index, Vector2 Place, Vector2 AppearPlace)> m_coming = [];

    /// <summary>The templates of some kinds of omen. Enemies that come without an omen have kind 0.</summary>
    public static IEnumerable<string> PathsOf(IEnumerable<int> indexes) =>
        indexes.Where(static index => index > 0).Distinct().Select(PathOf);

    static string PathOf(int index) => $"Battle/Btl_Omen/Btl_Omen_{index}.prefab";

    public void Add(int index, Vector2 place, Vector2 appearPlace) => m_coming.Enqueue((index, place, appearPlace));

    void Show(int index, Vector2 place, Vector2 appearPlace)
    {
        var omen = m_spare.Find(spare => spare.Index == index);
        if (omen != null) m_spare.Remove(omen);
        else if (views.Store.Find(PathOf(index)) is { } template)
            omen = new OmenView(new MultiDrawObject(template, m_canvas), index);
        else return;

        omen.Begin(place, appearPlace);
        m_shown.Add(omen);
    }

    public void Update()
    {
        while (m_coming.TryDequeue(out var omen)) Show(omen.Index, omen.Place, omen.AppearPlace);
        for (int i = m_shown.Count - 1; i >= 0; i--)
        {
            m_shown[i].UpdatePosition();
            if (!m_shown[i].IsOver) continue;

            m_shown[i].End();
            m_spare.Add(m_shown[i]);
            m_shown.RemoveAt(i);
        }
    }
}
