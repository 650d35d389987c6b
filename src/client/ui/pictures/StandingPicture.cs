using System.Collections;

namespace kvo.client.ui;

public enum eStandPictureAnimType { None = 0, In = 1, Out = 2 }

/// <summary>
/// A character's full figure on a page. <see cref="Show"/> fades the previous one out and the new one in. <see
/// cref="Setup"/>, <see cref="DestroyObject"/> and <see cref="CreateCharacter"/> are its steps, for those who have to
/// wait for them.
/// </summary>
public sealed class StandingPicture : Component
{
    public const string DefaultAnimationName = "Emt1_Nor";

    /// <summary>The object that plays the fade.</summary>
    [Template] TimelinePlayer m_sdFadeAnimation = null!;
    [Template] cTimelineSkeletonFadeProxyRegister m_sdFadeColorSetter = null!;
    [Template] SceneObject m_characterBasePosObject = null!;
    [Template] cUnitOffsetDataTable.Type m_offsetType = cUnitOffsetDataTable.Type.None;

    /// <summary>The motion with which the figure appears.</summary>
    [Template] string m_motion = DefaultAnimationName;
    GeneralDrawObject? m_character;
    int m_orderInLayer;
    Action? m_onDestroyAction;

    /// <summary>Whether the figure is fading out.</summary>
    bool m_isGoing;

    // Figures are numbered as they are requested. One that arrives after a later one, or after it was to be removed,
    // isn't wanted any more.
    int m_lastRequest;
    int m_lastUnwanted;

    public int ResourceId { get; set; }
    public CharacterType.DrawIllust IllustType { get; set; } = CharacterType.DrawIllust.None;

    /// <summary>
    /// Shows a figure in place of the previous one. If it stands there already, it stays, as pages show their figure
    /// again whenever they come back to the front.
    /// </summary>
    /// <param name="orderInLayer">Usually the figure lies behind everything on its page.</param>
    public void Show(int resourceId, CharacterType.DrawIllust drawType = CharacterType.DrawIllust.Normal,
        int orderInLayer = CanvasOrder.PageFigure)
    {
        if (m_character != null && !m_isGoing
            && (ResourceId, IllustType, m_orderInLayer) == (resourceId, drawType, orderInLayer))
            return;

        DestroyObject(() =>
        {
            // The page may have begun to close while the previous figure faded out.
            if (Object.GetAbove<WindowPage>() is { IsStartClosing: true }) return;

            Setup(resourceId, drawType, orderInLayer);
            CreateCharacter();
        });
    }

    /// <summary>Chooses the figure. Nothing is loaded yet, and the previous figure stays.</summary>
    public void Setup(int resourceId, CharacterType.DrawIllust drawType, int orderInLayer)
    {
        ResourceId = resourceId;
        IllustType = drawType;
        m_orderInLayer = orderInLayer;
    }

    /// <summary>
    /// Loads the figure and shows it, also while this object is hidden. If there is no such figure, or another one has
    /// been chosen meanwhile, the callback gets null.
    /// </summary>
    public Routine? CreateCharacter(eStandPictureAnimType animType = eStandPictureAnimType.In,
        Action<GeneralDrawObject?>? callBack = null) =>
        CanvasCoverManager.Instance.StartRoutine(CreateCharacterAsync(animType, callBack));

    public IEnumerator CreateCharacterAsync(eStandPictureAnimType animType, Action<GeneralDrawObject?>? callBack)
    {
        int request = ++m_lastRequest;
        GeneralDrawObject? made = null;
        yield return CreateObject(figure => made = figure);
        bool isWanted = request > m_lastUnwanted;
        if (!isWanted) made?.Object.Destroy();
        else if (made != null)
        {
            m_lastUnwanted = request;
            Exchange(made);
        }
        callBack?.Invoke(isWanted ? made : null);
    }

    /// <summary>Only loads a figure and puts it in its place.</summary>
    /// <param name="type">None for the template's own type.</param>
    public IEnumerator CreateObject(Action<GeneralDrawObject?>? callBack,
        cUnitOffsetDataTable.Type type = cUnitOffsetDataTable.Type.None)
    {
        if (type == cUnitOffsetDataTable.Type.None) type = m_offsetType;
        if (type == cUnitOffsetDataTable.Type.None) type = cUnitOffsetDataTable.Type.StandingPicture;
        var (resourceId, illustType) = (ResourceId, IllustType);
        GeneralDrawObject? made = null;
        yield return GeneralResourceLoader.Instance.LoadAssetAsync<SceneObject>(
            cCharacterResourcePath.GetPosePath(resourceId, (int)illustType), template =>
        {
            if (template == null || !Life.IsAlive(m_characterBasePosObject)) return;

            made = SkeletonDrawObject.Create(template.Copy(m_characterBasePosObject));
            GameDataFactory.Instance.SetCharacterOffset(resourceId, (int)illustType, type, made!.Place);
        });
        callBack?.Invoke(made);
    }

    public void PlayFadeAnimation() => Fade(Color.White.WithAlpha(0f), Color.White);

    /// <summary>
    /// Fades the figure out, or removes it at once if it isn't visible. A figure that is fading out already goes on
    /// with that, so that it also goes when the player turns from unit to unit quickly.
    /// </summary>
    public void DestroyObject(Action? callback = null)
    {
        m_onDestroyAction = callback;
        if (m_isGoing) return;

        if (m_character != null && IsEffective)
        {
            Fade(Color.White, Color.White.WithAlpha(0f), isLast: true);
            return;
        }
        m_lastUnwanted = m_lastRequest;
        DeleteCharacter();
        CallDestroyAction();
    }

    /// <summary>
    /// Removes the figure. Ends when it has gone, and also when a later removal or a new figure has taken over, because
    /// these don't call back.
    /// </summary>
    public IEnumerator DestroyObjectAsync()
    {
        bool hasGone = false;
        Action end = () => hasGone = true;
        DestroyObject(end);
        while (!hasGone && m_onDestroyAction == end) yield return null;
    }

    public void DeleteCharacter()
    {
        if (Life.IsAlive(m_character)) m_character.Object.Destroy();
        m_character = null;
    }

    /// <summary>Shows the figure only inside of masks from now on.</summary>
    public void SetupMask() => (m_character as SkeletonDrawObject)?.SetMask(MaskUse.Inside);

    /// <summary>Changes the face to the one that belongs to a line of speech.</summary>
    public void ChangeNextAnimation(int voiceId)
    {
        if (m_character is SkeletonDrawObject figure)
            figure.ChangeAnimation(GameDataFactory.Instance.GetEmoteData(ResourceId).data.Find(
                entry => entry.voice_id == voiceId)?.emote ?? DefaultAnimationName, loop: true, instant: true);
    }

    /// <summary>Changes the order of the present figure only.</summary>
    public void SetOrderinLayer(int orderInLayer) => m_character?.SetOrderInLayer(orderInLayer);

    /// <summary>
    /// A figure that is fading out goes at once when its page is hidden. It would come back with the page otherwise,
    /// because fades stand still meanwhile.
    /// </summary>
    protected override void OnDisable()
    {
        if (m_isGoing) m_sdFadeAnimation.Stop();
    }

    void Exchange(GeneralDrawObject made)
    {
        DeleteCharacter();
        m_onDestroyAction = null;
        m_character = made;
        made.SetOrderInLayer(m_orderInLayer);
        made.ChangeAnimation(m_motion, loop: true, instant: true);
        cTimelineUtl.Bind(m_sdFadeAnimation, m_sdFadeColorSetter.TrackName, made.Object);
        PlayFadeAnimation();
    }

    /// <summary>Starts a fade. The callback of an earlier one is dropped.</summary>
    void Fade(Color start, Color end, bool isLast = false)
    {
        m_sdFadeAnimation.Stopped -= OnFadedOut;
        m_sdFadeAnimation.Stop();
        m_sdFadeColorSetter.SetData(start, end);
        m_isGoing = isLast;
        if (isLast) m_sdFadeAnimation.Stopped += OnFadedOut;
        m_sdFadeAnimation.Play();
    }

    void OnFadedOut(TimelinePlayer player)
    {
        m_sdFadeAnimation.Stopped -= OnFadedOut;
        m_isGoing = false;
        DeleteCharacter();
        CallDestroyAction();
    }

    void CallDestroyAction()
    {
        var action = m_onDestroyAction;
        m_onDestroyAction = null;
        action?.Invoke();
    }
}
