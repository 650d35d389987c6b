/*
 * Prepares and starts the background layers behind a unit's presentation. Setup is a coroutine
 * that waits for the parameter view before it creates the two timelines and the particles from
 * their templates, so it has to run to its end before the Play methods are used. Until then the
 * timelines are null, and PlayBg and PlayBgParticle do nothing.
 */
using System.Collections;

namespace kvo.client.player;

/// <summary>The background of a new unit's presentation. Each rarity has its own.</summary>
public sealed class cGachaEvent : Component
{
    [Template] cUnitParamView? m_param = null;
    [Template] SceneObject? m_actionBaseTimelineDirectorObject = null;
    [Template] SceneObject? m_backParticleDrawObject = null;
    [Template] SceneObject? m_backColorTimelineDirectorObject = null;

    /// <summary>Shown for units that are new to the player.</summary>
    [Template] SceneObject? m_newMark = null;
    TimelineDrawObject? m_background;
    ParticleDrawObject? m_particles;
    TimelineDrawObject? m_colors;

    public IEnumerator Setup(PlayerData unitData, int orderInLayer, bool isNew)
    {
        m_newMark?.IsActive = isNew;
        if (m_param != null) yield return m_param.Setup(unitData, orderInLayer);

        m_background = TimelineDrawObject.Create(m_actionBaseTimelineDirectorObject);
        m_particles = ParticleDrawObject.Create(m_backParticleDrawObject);
        m_colors = TimelineDrawObject.Create(m_backColorTimelineDirectorObject);
    }

    public void PlayBg() => Play(m_background);
    /// <summary>
    /// Despite its name this starts the colour timeline; the particles are turned on by
    /// PlayParticle.
    /// </summary>
    public void PlayBgParticle() => Play(m_colors);
    public void PlayParticle() => cObjUtl.SetActiveExpand(m_particles, true);

    static void Play(TimelineDrawObject? drawn)
    {
        if (drawn == null) return;

        drawn.Object.IsActive = true;
        drawn.Play();
    }
}
