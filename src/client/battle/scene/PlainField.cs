/*
 * Mirrors the battle's state into skeleton figures under the field and changes nothing in the
 * battle itself. Each update walks the objects of the three managers, creates a figure at first
 * sight, and copies place, size, opacity and pose onto it. Figures whose object is in none of the
 * lists any more are destroyed. The ground is loaded separately, as a routine.
 */
using System.Collections;

namespace kvo.client.battle;

/// <summary>The ground and the figures of a battle, and nothing else: it stands in until <see cref="BattleViews"/> draws them.</summary>
sealed class PlainField(GameSystem battle, SceneObject field)
{
    readonly Dictionary<BattleObject, SkeletonView> m_figures = [];

    public IEnumerator LoadGround()
    {
        int id = battle.Setup.Stage.Layout.GroundId;
        yield return GeneralResourceLoader.Instance.LoadAssetAsync<Sprite>($"MapGround/mapGround_{id}/ground_{id}.png", picture =>
        {
            var ground = new SceneObject("Ground", field);
            SortLayer.SetDepth(ground, SortLayer.Type.BackGround);
            ground.Add<SpriteView>().Sprite = picture;
        });
    }

    public void Update()
    {
        foreach (var one in All) Show(one);
        foreach (var (gone, figure) in m_figures.Where(entry => !All.Contains(entry.Key)).ToList())
        {
            figure.Object.Destroy();
            m_figures.Remove(gone);
        }
    }

    /// <summary>
    /// Lost objects count too, so a figure stays until its object has left both lists of its
    /// manager.
    /// </summary>
    IEnumerable<BattleObject> All =>
    [
        .. battle.PlayerManager.GetBattleObjects(), .. battle.PlayerManager.LostObjects,
        .. battle.EnemyManager.GetBattleObjects(), .. battle.EnemyManager.LostObjects,
        .. battle.TokenManager.GetBattleObjects(), .. battle.TokenManager.LostObjects,
    ];

    void Show(BattleObject one)
    {
        if (!m_figures.TryGetValue(one, out var figure)) m_figures[one] = figure = Create(one);

        var place = one.GetPosition() + one.FloatingPosition;
        float scale = one.Data.DrawSize / 100f;
        // Depth follows the position without the floating part, so a figure that rises keeps its
        // place in the drawing order.
        figure.Place.LocalPosition = new Vector3(place, SortLayer.GetDepth(SortLayer.Type.Character) + one.GetPosition().Y * Global.DepthY);
        // A DrawSize of 150 gives a scale of 1.5, and -1.5 across when mirrored.
        figure.Place.LocalScale = new Vector3(one.InGameObjectData.IsMirrored ? -scale : scale, scale, 1f);
        figure.Color = Color.White.WithAlpha(one.InGameObjectData.Alpha);

        var clock = one.InGameObjectData.GetInGameObjectEvent();
        if (clock.Motion is not { } motion) return;

        // The motion is set only when it changes; its time then comes from the battle's clock, as
        // the figure's own speed is zero.
        if (figure.Current?.Motion != motion) figure.SetMotion(motion.name, isLoop: false);
        figure.Current!.Time = clock.TrackTime;
        figure.Advance(0f);
    }

    SkeletonView Create(BattleObject one)
    {
        var shown = new SceneObject(one.Data.Name, field);
        var figure = shown.Add<SkeletonView>();
        figure.Data = battle.Setup.Figures.Find(one.Data);
        figure.Speed = 0f;
        return figure;
    }
}
