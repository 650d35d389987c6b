namespace kvo.client.battle;

/// <summary>Warnings before special actions: where they will hit, and whom they aim at.</summary>
sealed class SpecialActionViews(BattleViews views)
{
    readonly List<RangeView> m_ranges = [];
    readonly List<BattleObject> m_noticed = [];

    public bool IsNoticed(BattleObject fighter) => m_noticed.Contains(fighter);

    // Hot: every unit and enemy, every frame.
    public void Update()
    {
        m_noticed.Clear();
        int used = Show(views.Battle.EnemyManager.GetBattleObjects(), 0);
        used = Show(views.Battle.PlayerManager.GetBattleObjects(), used);
        for (; used < m_ranges.Count; used++) m_ranges[used].Hide();
    }

    /// <param name="used">How many views are in use already.</param>
    /// <returns>How many are in use then.</returns>
    int Show<T>(IReadOnlyList<T> characters, int used) where T : Character
    {
        for (int i = 0; i < characters.Count; i++)
        {
            var action = characters[i].SpecialAction;
            if (action.NoticedTarget is { } target) m_noticed.Add(target);
            for (int j = 0; j < action.OmenRanges.Count; j++)
            {
                if (used == m_ranges.Count)
                    m_ranges.Add(new RangeView(views, SortLayer.GetDepth(SortLayer.Type.SpecialActionOmen)));
                m_ranges[used++].Show(action.OmenRanges[j], eRangeStyle.SpecialActionRange);
            }
        }
        return used;
    }
}
