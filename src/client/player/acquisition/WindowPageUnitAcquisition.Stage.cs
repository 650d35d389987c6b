/*
 * Builds the stage for one unit at a time and reveals it on the timeline's cues.
 * LoadCharacterTemplate has to run before the first PrepareStage, which loads the background for
 * the unit's rarity and hangs the hidden figure below it. The timeline then calls the Play
 * methods, and EndAnimation clears the flag on which the presentation waits. ClearStage removes
 * the background together with the figure.
 */
using System.Collections;

namespace kvo.client.player;

/// <summary>Shows one unit. The template's timeline decides when each part of it appears.</summary>
public sealed partial class WindowPageUnitAcquisition
{
    const int FigureOrder = CanvasOrder.UnitDetailTop + 1;
    const int FadeSteps = 9, FlashSteps = 3;

    [Template] ImageDrawObject m_fadeImageDrawObject = null!;

    SceneObject? m_characterSpritePrefab;
    cGachaEvent? m_event;
    SceneObject? m_character;
    int m_orderInLayer;

    // Called by the timeline.

    public void PlayUnit()
    {
        // The field may still hold the figure of an earlier, destroyed stage, or nothing if a
        // template didn't load.
        if (Life.IsAlive(m_character)) m_character.IsActive = true;
    }

    public void PlayBg() => m_event?.PlayBg();
    public void PlayParticle() => m_event?.PlayParticle();
    public void PlayBgParticle() => m_event?.PlayBgParticle();
    public void PlayFade() => FadeFromWhite(FadeSteps);
    public void PlayFlash() => FadeFromWhite(FlashSteps);

    public void EndAnimation() => m_isEventPlaying = false;

    IEnumerator LoadCharacterTemplate()
    {
        yield return GeneralResourceLoader.Instance.LoadAssetAsync<SceneObject>(
            eAcquisitionMotionPrefabData.Action_Character_Skeleton.GetPrefabPath(rarity: null), template =>
                m_characterSpritePrefab = template);
    }

    IEnumerator PrepareStage(PlayerData unit, bool isNew)
    {
        // Cleared first, so that after a failed load the timeline's cues don't reach the previous
        // unit's stage.
        m_event = null;
        yield return GeneralResourceLoader.Instance.LoadAssetAsync<SceneObject>(
            eAcquisitionMotionPrefabData.Action_Gacha_C.GetPrefabPath(unit.RarityData), template =>
                m_event = template?.Copy(Object).Get<cGachaEvent>());
        // Without a stage the unit is still presented, but has neither background nor figure.
        if (m_event == null) yield break;

        m_event.Object.SiblingIndex = 0;
        m_event.Object.IsActive = true;
        yield return m_event.Setup(unit, m_orderInLayer, isNew);
        yield return PrepareCharacter(unit, m_event.Object);
    }

    /// <summary>
    /// Loads the unit's full picture, without its costume. It stays hidden until its moment comes, which would be over
    /// where the disk is slow.
    /// </summary>
    IEnumerator PrepareCharacter(PlayerData unit, SceneObject stage)
    {
        if (m_characterSpritePrefab == null) yield break;

        // The nodes' scales multiply to 1.8 × 0.85 = 1.53. The inner offset is scaled too, so the
        // figure sits at -120 + 1.8 × 40 = -48.
        m_character = AddNode("NodeB", AddNode("NodeA", stage, 1.8f, -120f), 0.85f, 40f);
        m_character.IsActive = false;
        var picture = m_characterSpritePrefab.Copy(m_character).GetBelow<StandingPicture>()!;
        picture.Setup(unit.OriginResourceId, CharacterType.DrawIllust.Normal, CanvasOrder.PageFigure);
        yield return picture.CreateObject(
            static figure => figure?.SetOrderInLayer(FigureOrder), cUnitOffsetDataTable.Type.Gacha);
    }

    void ClearStage()
    {
        if (Life.IsAlive(m_event)) m_event.Object.Destroy();
    }

    /// <summary>
    /// Starts from opaque white, the colour in which the previous unit was covered, so the change
    /// of stages stays hidden.
    /// </summary>
    void FadeFromWhite(int steps) =>
        m_fadeImageDrawObject.StartFade(Color.White, Color.White.WithAlpha(0f), steps, 1, null);

    static SceneObject AddNode(string name, SceneObject parent, float scale, float y)
    {
        var node = new SceneObject(name, parent);
        node.Place.HasRect = true;
        node.Place.LocalScale = new Vector3(scale, scale, 1f);
        node.Place.LocalPosition = new Vector3(0f, y, 0f);
        return node;
    }
}
