using System.Collections;

namespace kvo.client.player;

/// <summary>Shows one unit. The template's timeline decides when each part of it appears.</summary>
public sealed partial class WindowPageUnitAcquisition
{
    const float SkipSpeed = 100f;
    const int FigureOrder = CanvasOrder.UnitDetailTop + 1;
    const int FadeSteps = 9, FlashSteps = 3;

    [Template] ImageDrawObject m_fadeImageDrawObject = null!;

    readonly List<SceneObject> m_createObject = [];
    SceneObject? m_characterSpritePrefab;
    cGachaEvent? m_event;
    PlayerData m_nowPlayerData = null!;
    int m_orderInLayer;

    // Called by the timeline.

    /// <summary>Shows the unit's full picture, without its costume.</summary>
    public void PlayUnit()
    {
        if (!Life.IsAlive(m_event) || m_characterSpritePrefab == null) return;

        var place = AddNode("NodeB", AddNode("NodeA", m_event.Object, 1.8f, -120f), 0.85f, 40f);
        var character = m_characterSpritePrefab.Copy(place);
        var picture = character.GetBelow<StandingPicture>()!;
        picture.Setup(m_nowPlayerData.OriginResourceId, CharacterType.DrawIllust.Normal, CanvasOrder.PageFigure);
        m_createObject.Add(character);
        CanvasCoverManager.Instance.StartRoutine(picture.CreateObject(
            static figure => figure?.SetOrderInLayer(FigureOrder), cUnitOffsetDataTable.Type.Gacha));
    }

    public void PlayBg() => m_event?.PlayBg();
    public void PlayParticle() => m_event?.PlayParticle();
    public void PlayBgParticle() => m_event?.PlayBgParticle();
    public void PlayFade() => FadeFromWhite(FadeSteps);
    public void PlayFlash() => FadeFromWhite(FlashSteps);

    public void EndAnimation()
    {
        m_isSkipFirstPhase = false;
        m_isEventPlaying = false;
    }

    IEnumerator LoadCharacterTemplate()
    {
        yield return GeneralResourceLoader.Instance.LoadAssetAsync<SceneObject>(
            eAcquisitionMotionPrefabData.Action_Character_Skeleton.GetPrefabPath(rarity: null), template =>
                m_characterSpritePrefab = template);
    }

    IEnumerator PrepareStage(PlayerData unit, bool isNew)
    {
        m_nowPlayerData = unit;
        m_createObject.Clear();
        m_event = null;
        yield return GeneralResourceLoader.Instance.LoadAssetAsync<SceneObject>(
            eAcquisitionMotionPrefabData.Action_Gacha_C.GetPrefabPath(unit.RarityData), template =>
                m_event = template?.Copy(Object).Get<cGachaEvent>());
        if (m_event == null) yield break;

        m_event.Object.SiblingIndex = 0;
        m_event.Object.IsActive = true;
        m_createObject.Add(m_event.Object);
        yield return m_event.Setup(unit, m_orderInLayer, isNew);
    }

    void ClearStage()
    {
        foreach (var made in m_createObject) made.Destroy();
        m_createObject.Clear();
    }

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
