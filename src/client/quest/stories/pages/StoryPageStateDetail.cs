/*
 * Connects the look buttons, the tabs and the figure of one unit's profile. Setup prepares the
 * background and voice buttons at once, but leaves the looks until the page starts to open.
 * Choosing a look then drives the rest: OnSelectSkin replaces the figure and text and returns to
 * the profile tab.
 */
namespace kvo.client.quest;

/// <summary>
/// The profile of a unit: its looks, its description, and its voice.
/// <para><c>.Voices.cs</c> holds the voice.</para>
/// </summary>
public sealed partial class StoryPageStateDetail : StoryPageStateBase<StoryPageStateDetailData>
{
    /// <summary>
    /// These numbers are also positions in m_viewDatas.
    /// </summary>
    const int ProfileTab = 0, VoiceTab = 1;

    [Template] cToggleButtonGroup m_toggleButtonGroup = null!;

    /// <summary>What each tab shows.</summary>
    [Template] SceneObject[] m_viewDatas = [];
    [Template] TextLabel m_profileText = null!;
    [Template] ScrollView m_profileScrollRect = null!;
    [Template] StoryPageUnitSkinToggleButtonGroup m_unitSkinToggleButtonGroup = null!;
    [Template] ToastFastObject m_fastToast = null!;
    [Template] ImageView m_place = null!;

    /// <summary>The backgrounds of the figure, by the number of the unit's attribute.</summary>
    [Template] Sprite[] m_places = [];

    public override void Setup(StoryPageStateDetailData data)
    {
        base.Setup(data);
        m_fastToast.Init();
        // Attribute ids count from 1, so id 1 takes element 0. An id without a picture gives null
        // instead of an exception.
        m_place.Sprite = m_places.ElementAtOrDefault(data.PlayerData.Attribute.Id - 1);
        m_toggleButtonGroup.SetPressEvent(OnTabSelect);
        SetupVoiceTab();
        // This setup selects a look itself and so calls OnSelectSkin, which brings the first
        // figure and text.
        AddStartOpenFunction(() => m_unitSkinToggleButtonGroup.Setup(data, OnSelectSkin, OnSelectUnavailableSkin));
        AddStartCloseFunction(StopVoice);
    }

    public void OnShowStandingFullPictureButton() =>
        WindowPageManager.Instance.OpenDialog<StandingFullPicturePage>("UI/Story/Story_StandingFullPicture.prefab",
            page => page.Setup(StandResourceId), onlyOnce: true);

    void OnTabSelect(int id)
    {
        for (int i = 0; i < m_viewDatas.Length; i++) m_viewDatas[i].IsActive = i == id;
    }

    void OnSelectSkin(int index)
    {
        // Comes first, so that the voice button and the face are reset while the old figure is
        // still there.
        StopVoice();
        var skin = StateData.Skins[index];
        SetupStandUnit(skin.ResourceId, StateData.PlayerData.IconDrawIllust);
        m_profileText.Text = skin.Profile;
        m_profileScrollRect.VerticalPosition = 1f;
        m_toggleButtonGroup.Select(ProfileTab);
        OnTabSelect(ProfileTab);
    }

    void OnSelectUnavailableSkin(int index) =>
        m_fastToast.PlayToast(cMessageExpand.GetText(eMessage.TOAST_14, StateData.Skins[index].Name));
}
