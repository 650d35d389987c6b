namespace kvo.client.flow;

/// <summary>Darkens everything but one button. Suzu stands beside it and explains what it is for.</summary>
public sealed class TutorialAttractCover : Component
{
    public const string TemplatePath = "UI/Common/TutorialAttractCover.prefab";

    const float FadeSeconds = 0.15f;

    /// <summary>
    /// The places of some texts, from the middle of the screen, so that they hide nothing important.
    /// </summary>
    static readonly Dictionary<eMessage, Vector2> Places = new()
    {
        [eMessage.TUTORIAL_QUEST_4_FOOTER] = new(77, -200),
        [eMessage.TUTORIAL_QUEST_4_ENTRANCE] = new(430, -20),
        [eMessage.TUTORIAL_QUEST_4_SELECT] = new(415, 70),
        [eMessage.TUTORIAL_QUEST_4_ENTER] = new(440, -65),
        [eMessage.TUTORIAL_QUEST_4_START] = new(140, -250),
        [eMessage.TUTORIAL_QUEST_4_CLEAR_BACK_HOME] = new(240, -200),
        [eMessage.TUTORIAL_GACHA_FOOTER] = new(240, -200),
        [eMessage.TUTORIAL_GACHA_SELECT] = new(420, -60),
        [eMessage.TUTORIAL_GACHA_START] = new(160, -5),
        [eMessage.TUTORIAL_GACHA_END] = new(-320, -120),
        [eMessage.TUTORIAL_DECK_FOOTER] = new(360, -200),
        [eMessage.TUTORIAL_DECK_SLOT] = new(420, 0),
        [eMessage.TUTORIAL_DECK_CHARACTER] = new(180, -100),
        [eMessage.TUTORIAL_DECK_ENTER] = new(-220, -100),
        [eMessage.TUTORIAL_QUEST_5_FOOTER] = new(77, -200),
        [eMessage.TUTORIAL_QUEST_5_ENTRANCE] = new(430, -20),
        [eMessage.TUTORIAL_QUEST_5_SELECT] = new(415, 70),
        [eMessage.TUTORIAL_QUEST_5_ENTER] = new(440, -65),
        [eMessage.TUTORIAL_QUEST_5_START] = new(140, -250),
    };

    [Template] FadeGroup m_fade = null!;
    [Template] TutorialButtonCover m_tutorialButtonCover = null!;
    [Template] SceneObject m_characterRoot = null!;
    [Template] TextLabel m_speechText = null!;
    bool m_isLeaving;

    public void Setup(SceneObject target) => m_tutorialButtonCover.Setup(target);

    /// <summary>Shows Suzu with a text, or neither if there is no text.</summary>
    public void SetupCharacter(eMessage message)
    {
        m_characterRoot.IsActive = message != eMessage.NONE;
        if (message == eMessage.NONE || cMessageExpand.GetMessage(message) is not { IsEnable: true } text) return;

        m_speechText.Text = text.message;
        m_characterRoot.Place.LocalPosition = new Vector3(Places[message], 0f);
    }

    public void OnCloseCharacter() => m_characterRoot.IsActive = false;

    /// <summary>Lets the screen brighten softly. From now on, touches pass through the cover.</summary>
    public void Leave()
    {
        m_isLeaving = true;
        m_fade.TakesTouches = false;
    }

    protected override void OnFrame()
    {
        float change = Clock.FrameTime / FadeSeconds;
        m_fade.Alpha = Math.Clamp(m_fade.Alpha + (m_isLeaving ? -change : change), 0f, 1f);
        if (m_isLeaving && m_fade.Alpha == 0f) Object.Destroy();
    }
}
