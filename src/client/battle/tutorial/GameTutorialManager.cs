using System.Collections;

namespace kvo.client.battle;

/// <summary>
/// Two of the first battles stop until the player has done what they teach: send a unit onto the road, and call a
/// support unit. Everything but the needed icon is dark meanwhile.
/// </summary>
/// <param name="emptyHand">Ends the choice of a unit and takes one out of the player's hand.</param>
sealed class GameTutorialManager(QuestData quest, bool isReplay, Action emptyHand)
{
    /// <summary>
    /// The steps of a lesson: it is due, begins with the next step of the battle, waits for the player, and ends one
    /// step later.
    /// </summary>
    enum Step
    {
        None,
        UnitPlacementBefore,
        UnitPlacementBegins,
        UnitPlacementWaits,
        BomBefore,
        BomBegins,
        BomWaits,
        LessonEnds,

        /// <summary>A battle of the tutorial without a lesson, or after its lesson.</summary>
        Tutorial,
    }

    const string CoverPath = "UI/Common/TutorialButtonCover.prefab";
    const string ArrowPath = "UI/Common/Common_TutorialArrow.prefab";
    const int UnitPlacementQuest = 10000, LastQuest = 10006, BomQuest = 10005;

    readonly List<SceneObject> m_arrows = [];
    Step m_step = FirstStep(quest, isReplay);
    GameSystem? m_battle;
    TutorialButtonCover? m_cover;
    DragExample? m_example;
    SceneObject? m_arrowTemplate;

    /// <summary>The circles on the road.</summary>
    IEnumerable<SummonPoint> Road => m_battle!.SummonPointManager.Points.Where(
        static point => point is { SummonPointType: eSummonPointType.Near, IsHide: false, IsSealed: false });

    /// <summary>Whether no page lies in front of the battle.</summary>
    bool IsInFront => m_battle is { IsSuspended: false };

    public bool IsSetStep => m_step != Step.None;

    /// <summary>The button that fires skills automatically is hidden in the very first battle.</summary>
    public bool HidesAutoSkill => quest.Id == UnitPlacementQuest && IsSetStep;

    /// <summary>
    /// The lesson uses the quest's own support unit, so the player's support unit isn't taken along.
    /// </summary>
    public bool BringsSupportUnit => m_step == Step.BomBefore;

    /// <summary>No unit can be sent before the lesson has explained how.</summary>
    public bool LocksIcons => m_step is Step.UnitPlacementBefore or Step.UnitPlacementBegins;

    /// <summary>The battle stands still until the player sends a unit.</summary>
    public bool IsWaiting => m_step is Step.UnitPlacementWaits or Step.BomWaits;

    /// <summary>Whether the lesson covers the battle, and no page lies in front of both.</summary>
    public bool IsCovered => IsInFront && m_cover?.Object.IsActive == true;

    public IEnumerator Load(GameSystem battle, SceneObject canvas)
    {
        m_battle = battle;
        if (!IsSetStep) yield break;

        yield return GeneralResourceLoader.Instance.LoadAssetAsync<SceneObject>(CoverPath, template =>
        {
            m_cover = template?.Copy(canvas).GetBelow<TutorialButtonCover>(withInactive: true);
            m_cover?.Object.IsActive = false;
            m_example = m_cover?.Object.GetBelow<DragExample>();
        });
        if (LocksIcons)
            yield return GeneralResourceLoader.Instance.LoadAssetAsync<SceneObject>(ArrowPath,
                template => m_arrowTemplate = template);
    }

    /// <summary>Darkens the buttons because an event of the battle asks for it.</summary>
    /// <param name="cover">The part that stays bright; null removes the cover.</param>
    public void CoverButtons(TutorialCover? cover)
    {
        if (cover == TutorialCover.StandbyUnitPlayer2 && m_step == Step.UnitPlacementBefore)
            m_step = Step.UnitPlacementBegins;
        else if (cover == null) m_cover?.Object.IsActive = false;
        else Cover(cover.Value);
    }

    public void OnHelpClosed()
    {
        if (m_step == Step.BomBefore) m_step = Step.BomBegins;
    }

    /// <summary>Called before each step of the battle.</summary>
    public void ActFixedUpdate()
    {
        switch (m_step)
        {
            case Step.UnitPlacementBegins:
                Wait(TutorialCover.StandbyUnitPlayer2, Step.UnitPlacementWaits);
                PointAtRoad();
                break;
            case Step.BomBegins when IsBomReady():
                Wait(TutorialCover.Bom, Step.BomWaits);
                break;
            case Step.LessonEnds:
                m_cover?.Object.IsActive = false;
                foreach (var arrow in m_arrows) arrow.Destroy();
                m_arrows.Clear();
                m_step = Step.Tutorial;
                break;
        }
    }

    /// <summary>
    /// While the player drags a unit, the field is bright and only the rings of the arrows stay, because everything
    /// else would cover the unit. The lesson also steps aside while a page is open, because nobody could close a page
    /// below the cover.
    /// </summary>
    public void ActUpdate(bool isGrasping)
    {
        if (IsWaiting) m_cover?.Object.IsActive = IsInFront && !isGrasping;
        foreach (var arrow in m_arrows)
        {
            arrow.IsActive = IsInFront;
            arrow.Find("Sign")?.IsActive = IsWaiting && !isGrasping;
        }
    }

    /// <summary>A unit is about to be sent. Time has to go on, or it couldn't appear.</summary>
    public void OnSending()
    {
        if (!IsWaiting) return;

        m_battle!.Loop.IsTimeStopped = false;
        m_step = Step.LessonEnds;
    }

    /// <summary>Battles teach something only until the player has won them once.</summary>
    static Step FirstStep(QuestData quest, bool isReplay) => quest.Id switch
    {
        _ when quest.IsClear || isReplay => Step.None,
        UnitPlacementQuest => Step.UnitPlacementBefore,
        BomQuest => Step.BomBefore,
        > UnitPlacementQuest and <= LastQuest => Step.Tutorial,
        _ => Step.None,
    };

    /// <summary>
    /// Whether the support unit can be called. The lesson waits for that before it stops the time, as the support unit
    /// wouldn't recharge while time stands still.
    /// </summary>
    bool IsBomReady() => m_battle!.PlayerManager.StandbyPlayerController.StandbyDataList
        .Any(static waiting => waiting.Data.IsBom && waiting.IsReady());

    void Wait(TutorialCover cover, Step next)
    {
        // The lesson needs the icons, which make room for what is told about a unit that is chosen or in the hand.
        emptyHand();
        m_battle!.Loop.IsTimeStopped = true;
        Cover(cover);
        m_step = next;
        if (cover.GetPlace() is { } place && Road.ToList() is { Count: > 0 } road)
            m_example?.Show(place.Center, PlaceOf(road[road.Count / 2]));
    }

    void Cover(TutorialCover cover)
    {
        if (m_cover == null) return;

        m_cover.Object.IsActive = cover.GetPlace() != null;
        if (cover.GetPlace() is { } place) m_cover.SetupLocalRect(place, viewMask: cover != TutorialCover.All);
        else Log.Error($"coverID is not found: {cover}");
    }

    void PointAtRoad()
    {
        if (m_arrowTemplate == null || m_cover == null) return;

        foreach (var point in Road)
        {
            var arrow = m_arrowTemplate.Copy(m_cover.Object.Parent!);
            arrow.Place.LocalPosition = new Vector3(PlaceOf(point), 0f);
            m_arrows.Add(arrow);
        }
    }

    /// <summary>Where a circle is seen, from the middle of the screen.</summary>
    static Vector2 PlaceOf(SummonPoint point) => Camera.Main!.ToCanvas(point.GetPosition());
}
