namespace kvo.client.battle;

/// <summary>All missiles of the battle.</summary>
sealed class MissileViews(BattleViews views)
{
    /// <summary>In the table, this number means that the missile is drawn for the character who shoots it.</summary>
    const int OwnDrawing = 999999;

    readonly SceneObject m_canvas = views.CreateCanvas("Missile", SortLayer.Type.Missile);
    readonly List<MissileView> m_shown = [];
    readonly Dictionary<string, Stack<MissileView>> m_spare = [];

    /// <summary>The templates of the missiles that these characters usually shoot.</summary>
    public static IEnumerable<string> PathsOf(IEnumerable<CharacterDataBase> cast) =>
        from character in cast
        let row = character.Tables.MissileInfoTable.GetData(character.MissileIndex)
        where row != null
        select PathOf(row, character);

    public static string PathOf(cMissileData row, CharacterDataBase? shooter) =>
        row.drawIndex == OwnDrawing && shooter != null
            ? cCharacterResourcePath.GetMissileFolderPath(shooter.ResourceId, (int)shooter.SdCharaDrawIllust)
            : eGeneralGameObjectType.Missile.GetPrefabPath(row.drawIndex);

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

            view = new MissileView(new MultiDrawObject(template, m_canvas), path);
        }
        var effect = EffectOf(row);
        if (effect is { se: > 0 }) views.Sound(effect.se, effect.seRest);
        view.Begin(missile, SizeOf(row, effect) * views.Battle.SizeRate);
        m_shown.Add(view);
        return view;
    }

    /// <summary>
    /// A missile that several characters shoot may have a row in the effect table: its sound, and its size if the
    /// missile has none of its own.
    /// </summary>
    cEffectData? EffectOf(cMissileData row) =>
        row.drawIndex == OwnDrawing
            ? null : views.Battle.Setup.Tables.EffectInfoTable.GetDataFromEffectId(row.drawIndex);

    static float SizeOf(cMissileData row, cEffectData? effect) =>
        (row.drawSize == 100 && effect is { drawSize: > 0 } ? effect.drawSize : row.drawSize) / 100f;
}
