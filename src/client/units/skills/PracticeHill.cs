/*
 * Shows a unit's figure in an endless loop of attack and rest. Setup loads the figure and a
 * callback stores it, while the routine from OnEnable keeps its own time and plays on whatever
 * figure is there.
 */
using System.Collections;

namespace kvo.client.units;

/// <summary>Shows a unit that tries its skills on a straw target, again and again.</summary>
public sealed class PracticeHill : Component
{
    const float SecondsBetween = 2f;

    /// <summary>Holds the figure.</summary>
    [Template] SceneObject m_unitView = null!;

    /// <summary>Shakes the straw target.</summary>
    [Template] TimelinePlayer m_hit = null!;

    GeneralDrawObject? m_figure;
    int m_unitId;

    public void Setup(PlayerData unit, int orderInLayer)
    {
        // For the same unit nothing is loaded again, so a new orderInLayer alone has no effect.
        if (m_unitId == unit.Id) return;

        m_unitId = unit.Id;
        foreach (var old in m_unitView.Children.ToArray()) old.Destroy();
        GameDataFactory.Instance.LoadPlayerUnitSDAsyncToUI(
            unit.Id, m_unitView, orderInLayer, figure => m_figure = figure);
    }

    protected override void OnEnable() => StartRoutine(Practise());

    IEnumerator Practise()
    {
        while (true)
        {
            yield return Wait.Seconds(SecondsBetween / 2f);
            Play(CharacterState.Type.Attacking, loop: false);
            m_hit.Play();
            yield return Wait.Seconds(SecondsBetween / 2f);
            Play(CharacterState.Type.Wait, loop: true);
        }
    }

    void Play(CharacterState.Type state, bool loop)
    {
        // The figure is null until loading ends, and destroyed while the next unit's loads; such
        // beats are skipped.
        if (Life.IsAlive(m_figure)) m_figure.ChangeAnimation(CharacterState.GetData(state).animName, loop);
    }
}
