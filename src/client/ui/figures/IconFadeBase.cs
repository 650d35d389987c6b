namespace kvo.client.ui;

/// <summary>Values on an icon that share one place. If there are several, they are shown in turn.</summary>
public abstract class IconFadeBase : Component
{
    /// <summary>One of the values that share the place.</summary>
    public class IconObjectFadeBase
    {
        FadeGroup m_base = null!;

        public FadeGroup Obj => m_base;

        /// <summary>Whether the value is shown.</summary>
        public bool Status { get; set; }
    }

    /// <summary>Counts up whenever the next value has its turn; null as long as no timeline changes them.</summary>
    int? m_turn;
    float m_alpha;

    /// <summary>The values that are shown at present.</summary>
    public abstract List<IconObjectFadeBase> GetFadeObjects();

    public void Show(int turn, float alpha)
    {
        (m_turn, m_alpha) = (turn, alpha);
        ShowInTurn();
    }

    /// <summary>Hides the values that don't have their turn.</summary>
    protected void ShowInTurn()
    {
        if (m_turn is not { } turn) return;

        var entries = GetFadeObjects();
        for (int i = 0; i < entries.Count; i++)
        {
            entries[i].Obj.Object.IsActive = i == turn % entries.Count;
            entries[i].Obj.Alpha = entries.Count < 2 ? 1f : m_alpha;
        }
    }
}
