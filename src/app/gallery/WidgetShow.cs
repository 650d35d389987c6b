/*
 * Gives each widget fixed sample values on the first frame, while OnCreate makes sure that the
 * loader and the sound manager exist. Banners, pages and list rows come from template objects, and
 * the list builds its rows through two callbacks.
 */
using kvo.client;
using kvo.client.ui;
using kvo.engine.scene;
using kvo.engine.text;

namespace kvo.app.gallery;

/// <summary>Gives the gallery's widgets something to show, as a page of the game would.</summary>
sealed class WidgetShow : Component
{
    const int Entries = 1000;

    [Template] cToggleButtonGroup m_tabs = null!;
    [Template] cToggleButton[] m_choices = [];
    [Template] cCounter m_counter = null!;
    [Template] TextLabel m_count = null!;
    [Template] NumBadgeView[] m_badges = [];
    [Template] CostView m_gold = null!;
    [Template] CostViewDivWithSlider m_stamina = null!;
    [Template] cSoundVolumeChanger m_volume = null!;
    [Template] EffectiveComponent m_grey = null!;
    [Template] ScrollObject m_banners = null!;
    [Template] SceneObject m_banner = null!;
    [Template] Carousel m_pages = null!;
    [Template] SceneObject m_page = null!;
    [Template] cPoolingScroll m_list = null!;
    [Template] SceneObject m_entry = null!;

    protected override void OnCreate()
    {
        // This object plays the sounds of buttons.
        if (!GeneralResourceLoader.Exists) new SceneObject("GeneralResourceLoader").Add<GeneralResourceLoader>();
        if (!SoundManager.Exists) new SceneObject("SoundManager").Add<SoundManager>();
    }

    protected override void OnFirstFrame()
    {
        m_tabs.Select(1);
        m_choices[0].Setup(true, 0);
        m_choices[^1].SetEnable(false);
        // The callback is set before Setup, so a count reported during Setup would reach the label
        // too.
        m_counter.OnCountAction = count => cTextUtl.SetText(m_count, count);
        m_counter.Setup(9990, 0, 99999);
        m_badges[0].Setup(3);
        m_badges[1].Setup(100);
        m_gold.SetCost(128400);
        m_stamina.SetCost(0, 86, 120);
        m_volume.Setup(cSoundVolumeSaveData.GetDefaultData(), null);
        m_grey.SetEffective(false);
        // The index is raised by one for the label, so index 0 reads "おしらせ 1".
        m_banners.Setup(m_banner, 5, 0,
            static (index, slot) => slot.Find<TextLabel>("Label")!.Text = $"おしらせ {index + 1}", null);
        m_banners.SetAutoScrollInterval(true, 3f);
        // The query is lazy: the three pages are copied only when the carousel goes through it,
        // and a second pass would copy them again.
        m_pages.Setup(Enumerable.Range(0, 3).Select(_ => Shown(m_page.Copy())));
        // This only makes an empty row inside the list's content; the number arrives through
        // SetupContentFunc.
        m_list.ContentCreateFunc = () => Shown(m_entry.Copy(m_list.GetContent())).Get<WidgetEntry>()!;
        // The casts hold because the function above creates only WidgetEntry rows and the records
        // below are all of type Entry.
        m_list.SetupContentFunc = static (cell, entry) => ((WidgetEntry)cell).Setup((WidgetEntry.Entry)entry);
        m_list.Setup(Enumerable.Range(1, Entries).Select(static number => new WidgetEntry.Entry(number)));
    }

    /// <summary>
    /// Returns the same object, so a copy can be switched on in the middle of an expression.
    /// </summary>
    static SceneObject Shown(SceneObject copy)
    {
        copy.IsActive = true;
        return copy;
    }
}
