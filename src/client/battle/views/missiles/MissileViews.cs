namespace kvo.client.battle;

/// <summary>Everything that flies.</summary>
sealed class MissileViews(BattleViews views)
{
    /// <summary>The missile is drawn for the character who shoots it.</summary>
    const int OwnDrawing = 999999;

    readonly SceneObject m_canvas = views.CreateCanvas("Missile", SortLayer.Type.Missile);
    readonly List<MissileView> m_shown = [];
    readonly Dictionary<string, Stack<MissileView>> m_spare = [];
    readonly Dictionary<int, string> m_paths = [];

    /// <summary>What those people shoot, and what bosses add to that.</summary>
    public IEnumerable<string> PathsOf(IEnumerable<CharacterDataBase> cast, bool hasBoss)
    {
        foreach (var one in cast)
            if (one.Tables.MissileInfoTable.GetData(one.MissileIndex) is { } row) yield return PathOf(row, one);
        if (!hasBoss) yield break;

        var special = MasterData.Table<cMissileDataTable>(MasterDataTables.FILE_NAME_SPECIAL_MISSILE_DATA);
        foreach (var row in special.table) yield return PathOf(row, null);
    }

    // Hot: every missile, every frame.
    public void Update()
    {
        var missiles = views.Battle.MissileManager.Missiles;
        for (int i = 0; i < missiles.Count; i++)
        {
            if (missiles[i].GetState() == Missile.State.Lost) continue;
            if ((Find(missiles[i]) ?? Begin(missiles[i])) is { } view) view.SeenInFrame = Clock.Frame;
        }

        int kept = 0;
        for (int i = 0; i < m_shown.Count; i++)
        {
            var view = m_shown[i];
            if (view.SeenInFrame != Clock.Frame) view.Land();
            view.Update();
            if (view.Missile != null || view.IsFinishing)
            {
                m_shown[kept++] = view;
                continue;
            }
            view.End();
            m_spare[view.Path].Push(view);
        }
        m_shown.RemoveRange(kept, m_shown.Count - kept);
    }

    MissileView? Find(Missile missile)
    {
        foreach (var view in m_shown)
            if (view.Missile == missile && view.Number == missile.Number) return view;
        return null;
    }

    MissileView? Begin(Missile missile)
    {
        var row = missile.Row;
        string path = PathOf(row, missile.Attacker?.Data);
        if (!m_spare.TryGetValue(path, out var spare)) m_spare[path] = spare = [];
        if (!spare.TryPop(out var view))
        {
            if (views.Store.Find(path) is not { } template) return null;

            view = new MissileView(new Piece(template, m_canvas), path);
        }
        view.Begin(missile, row.drawSize / 100f * views.Battle.SizeRate);
        m_shown.Add(view);
        return view;
    }

    string PathOf(cMissileData row, CharacterDataBase? shooter)
    {
        if (row.drawIndex == OwnDrawing && shooter != null)
            return cCharacterResourcePath.GetMissileFolderPath(shooter.ResourceId, (int)shooter.SdCharaDrawIllust);

        if (!m_paths.TryGetValue(row.drawIndex, out var path))
            m_paths[row.drawIndex] = path = eGeneralGameObjectType.Missile.GetPrefabPath(row.drawIndex);
        return path;
    }
}
