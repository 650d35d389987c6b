/*
 * Checks how TemplateReader turns indented text into scene objects, and how TemplateChecker finds
 * fields left empty. The test class is itself the source of assets: a template stored in m_parts
 * can be used by its path in a later one, so parts have to be read first. The small components
 * below provide fields of many kinds, and Types finds them by their names in this assembly.
 */
using kvo.engine.numbers;
using kvo.engine.templates;
using kvo.engine.timelines;

namespace kvo.engine.tests.templates;

public sealed class TemplateReaderTests : GameTest, ITemplateAssets
{
    enum eRow { None, Cost, Level }

    sealed class Row
    {
        public eRow type;
        public Sign? label;
    }

    /// <summary>
    /// The sign may not be null, unlike the label of Row, so the checker demands it in every door.
    /// </summary>
    sealed class Door
    {
        public int number;
        public Sign sign = null!;
    }

    sealed class Sign : Component
    {
        [Template] public string m_text = "";
        [Template] public BoundEvent m_click = new();
    }

    sealed class Panel : Component
    {
        [Template] public Sign m_title = null!;
        /// <summary>
        /// This field may be null, and the checker does not list it when it is empty.
        /// </summary>
        [Template] Sign? m_extra = null;
        [Template] public Sign[] m_all = [];
        [Template] public List<Row> m_rows = [];
        [Template] List<Door> m_doors = [];
        [Template] public List<Key> m_keys = [];
        [Template] public Color m_color;
        public int Shifts;

        void OnShift(int by) => Shifts += by;
        public bool HasExtra => m_extra != null;
    }

    static readonly ComponentTypes Types = new(typeof(TemplateReaderTests).Assembly);
    readonly Dictionary<string, SceneObject> m_parts = [];

    /// <summary>
    /// An unknown path gives null, which the reader reports as an error at the line that uses it.
    /// </summary>
    public SceneObject? FindTemplate(string path) => m_parts.GetValueOrDefault(path);
    public object? FindAsset(Type type, string path) => null;

    const string Popup = """
        Popup 640x360                    # a remark, "quoted" or not
          + Panel
            m_title = Window/Title:Sign
            m_all = Window/Title, Ok
            m_color = #FF0000
            m_rows
              - type = Cost, label = Ok:Sign
              - type = Level
            m_keys
              - 0:1 OutQuad
              - 8:2
          Window
            Title 200x40 at 20,10
              + Sign
                m_text = "A, \"b\"\nc  # d"
          Ok = kit/button 100x50 at 520,290 anchor right bottom
            Label.m_text = はい
            click -> :Panel.OnShift(-1)
        """;

    [Fact]
    public void A_template_is_read_to_a_tree_of_objects_with_components_and_events()
    {
        m_parts["kit/button"] = TemplateReader.Read("button", """
            button 80x40
              + Sign
              Label 60x20 at 10,10
                + Sign
            """, Types, this);

        // The checks run on a copy. They hold only if references between objects, and the targets
        // of events, lead to the copied objects and not to those of the template.
        var popup = TemplateReader.Read("popup", Popup, Types, this).Copy();
        var panel = popup.Get<Panel>()!;
        // The line "click ->" in the template filled m_click of the button. Invoking it calls the
        // private OnShift with -1 on the panel of the root.
        panel.m_all[1].m_click.Invoke();

        Assert.Equal("A, \"b\"\nc  # d", panel.m_title.m_text);
        Assert.Equal([eRow.Cost, eRow.Level], panel.m_rows.Select(static row => row.type));
        // Two fields that name the same object, once with ":Sign" and once without, get the same
        // component.
        Assert.Same(panel.m_all[1], panel.m_rows[0].label);
        Assert.Equal([new Key(0f, 1f, Ease.OutQuad), new Key(8f, 2f)], panel.m_keys);
        Assert.Equal(-1, panel.Shifts);
        Assert.Equal("はい", popup.Find<Sign>("Ok/Label")!.m_text);
        // The upper left corner of a 640x360 window is at -320, 180 from its middle.
        Assert.Equal(new Vector3(-320 + 20 + 100, 180 - 10 - 20, 0), popup.Find("Window/Title")!.Place.Position);
        // The anchor at the lower right changes what the place is tied to, not where it is:
        // 520,290 still counts from the upper left corner, giving 250, -135 for the middle.
        Assert.Equal(new Vector3(520 + 50 - 320, 180 - 290 - 25, 0), popup.Find("Ok")!.Place.Position);
        Assert.Equal(Vector2.UnitX, popup.Find("Ok")!.Place.AnchorMin);
    }

    [Fact]
    public void A_line_that_changes_an_object_of_a_part_keeps_the_rest_of_it()
    {
        m_parts["tower"] = TemplateReader.Read("tower", """
            tower world 0,0,0
              Flag world 1,2,3
            """, Types, this);
        var flag = TemplateReader.Read("castle", """
            castle world 0,0,0
              Tower = tower world 0,0,0
                > Flag off
            """, Types, this).Find("Tower/Flag")!;
        // The line "> Flag off" carries neither size nor position. It may only switch the object
        // off and must not give it a rectangle or move it to zero.
        Assert.False(flag.IsActive || flag.Place.HasRect);
        Assert.Equal(new Vector3(1f, 2f, 3f), flag.Place.LocalPosition);
    }

    [Fact]
    public void All_errors_of_a_template_are_reported_together_with_their_lines()
    {
        var error = Assert.Throws<TemplateException>(() => TemplateReader.Read("bad", """
            Popup 640x360 sideways
              + Panel
            """, Types, this));
        // Only the unknown word is reported. The empty m_title of the panel is no error of
        // reading; that is left to the checker.
        Assert.Equal(["bad:1"], error.Errors.Select(static fault => $"{fault.File}:{fault.Line}"));

        error = Assert.Throws<TemplateException>(() => TemplateReader.Read("bad", """
            Popup 640x360
              + Panel
                m_title = Nowhere:Sign
                m_rows
                  - type = Weight
                m_unknown = 1
              + Nothing
              Ok = kit/none
              A
                + Sign
                click -> :Panel.OnShift(x)
                click -> :Panel.Missing()
              B
                + Sign
                  m_text = "はい" "いいえ"
                +
                + Panel
                  m_rows = {type = 2}
                  m_keys = 0:1 OutQuad, 8:2 BackOut
            """, Types, this));
        // The numbers are not sorted. Errors in the tree of objects and components come first (7,
        // 8, 16), then those in values and events, since a field may name an object that stands
        // further down and the tree has to be complete before that.
        Assert.Equal([7, 8, 16, 3, 5, 6, 11, 12, 15, 18, 19], error.Errors.Select(static fault => fault.Line));
        Assert.Contains("type is \"Weight\"; expected None, Cost, Level", error.Message);
    }

    [Fact]
    public void The_checker_names_required_fields_that_stay_empty()
    {
        var template = TemplateReader.Read("popup", """
            Popup
              + Panel
                m_doors
                  - number = 1, sign = A:Sign
                  - number = 2
              A
                + Sign
            """, Types, this);
        // Entries of a list are counted from 1 here, so m_doors[2] is the second door, the one
        // without a sign. The empty lists and the empty m_text of the sign are not reported.
        Assert.Equal(["/Popup: Panel.m_title is empty; expected a Sign",
            "/Popup: Panel.m_doors[2].sign is empty; expected a Sign"],
            TemplateChecker.FindEmptyFields(template));
    }
}
