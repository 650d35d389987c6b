namespace kvo.client.battle;

/// <summary>All arrows that tell of enemies to come.</summary>
sealed class OmenViews(BattleViews views) : ReusedViews<string, OmenView>
{
    readonly SceneObject m_canvas = views.CreateCanvas("OmenData", SortLayer.Type.Omen);
    readonly Queue<(int Index, Vector2 Place, Vector2 AppearPlace)> m_coming = [];

    /// <summary>The templates of some kinds of omen. Enemies that come without an omen have kind 0.</summary>
    public static IEnumerable<string> PathsOf(IEnumerable<int> indexes) =>
        indexes.Where(static index => index > 0).Distinct().Select(PathOf);

    static string PathOf(int index) => $"Battle/Btl_Omen/Btl_Omen_{index}.prefab";

    /// <summary>
    /// Shows that an enemy is about to come. Omens of the very first enemies are kept until their pictures have loaded.
    /// </summary>
    public void Add(int index, Vector2 place, Vector2 appearPlace) => m_coming.Enqueue((index, place, appearPlace));

    public override void Update()
    {
        while (m_coming.TryDequeue(out var omen)) Add(PathOf(omen.Index))?.Begin(omen.Place, omen.AppearPlace);
        base.Update();
    }

    protected override OmenView? Create(string path) =>
        views.Store.Copy(path, m_canvas) is { } drawing ? new(drawing) : null;
}
