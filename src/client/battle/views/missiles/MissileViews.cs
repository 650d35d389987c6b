namespace kvo.client.battle;

/// <summary>All missiles of the battle.</summary>
sealed class MissileViews(BattleViews views) : ReusedViews<string, MissileView>
{
    /// <summary>In the table, this number means that the missile is drawn for the character who shoots it.</summary>
    const int OwnDrawing = 999999;

    readonly SceneObject m_canvas = views.CreateCanvas("Missile", SortLayer.Type.Missile);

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

    // Hot: every missile, every step.
    /// <summary>
    /// Shows missiles that were shot in this step. Lightning strikes at once, and is over before the next frame at the
    /// highest speed.
    /// </summary>
    public void AddNew()
    {
        var missiles = views.Battle.MissileManager.Missiles;
        for (int i = 0; i < missiles.Count; i++)
            if (missiles[i].GetState() != Missile.State.Lost && !IsShown(missiles[i])) Begin(missiles[i]);
    }

    public override void Update()
    {
        // Nothing flies any more after the fight, and would hang in the air.
        m_canvas.IsActive = !views.IsFightOver;
        base.Update();
    }

    protected override MissileView? Create(string path) =>
        views.Store.Copy(path, m_canvas) is { } drawing ? new(drawing) : null;

    bool IsShown(Missile missile)
    {
        foreach (var view in All)
            if (view.Shows(missile)) return true;
        return false;
    }

    void Begin(Missile missile)
    {
        var row = missile.Row;
        if (Add(PathOf(row, missile.Attacker?.Data)) is not { } view) return;

        var effect = EffectOf(row);
        if (effect is { se: > 0 }) views.Sound(effect.se, effect.seRest);
        view.Begin(missile, SizeOf(row, effect) * views.Battle.SizeRate);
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
