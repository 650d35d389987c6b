namespace kvo.battle.tests;

/// <summary>A stage whose viewer takes a random time for everything that is shown.</summary>
sealed class SlowViewer(int seed) : IBattleStage
{
    const int MostFrames = 20;

    sealed class Shown(SlowViewer viewer, int end) : IShown
    {
        public bool IsOver => viewer.m_frame >= end;
    }

    readonly Random m_random = new(seed);
    int m_frame, m_endOfCutIn;

    /// <summary>Call it after each step.</summary>
    public void NextFrame(GameSystem battle)
    {
        if (++m_frame >= m_endOfCutIn) battle.Resume();
    }

    IShown IBattleStage.Show(Presentation what) => new Shown(this, EndOfNext());

    void IBattleStage.CutIn(BattleObject supportUnit) => m_endOfCutIn = EndOfNext();

    int EndOfNext() => m_frame + m_random.Next(MostFrames);
}
