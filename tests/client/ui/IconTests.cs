/*
 * Tests the cells that show icons, from choosing a template to greying out, late pictures, counts
 * and alternating texts. The constructor stores and preloads small templates, and each test then
 * shows Cell and passes a Record to cIconBase.Setup. The cell makes or reuses a body of the
 * record's kind, which the test gets through GetIcon. Record supplies just the kind and the
 * picture, and leaves everything else empty.
 */
using Filter;
using kvo.engine.text;
using kvo.engine.ui;

namespace kvo.client.tests.ui;

public sealed class IconTests : UiTest
{
    sealed class Record(eIconType type, string picture = "") : cIconKeysData(type)
    {
        public override string? BackPath => null;
        public override string IconPath => picture;
        public override string? FramePath => null;
        public override string? EffectPath => null;
        public override string IconName => "";
        public override int RarityId => 0;
        public override string GetIconName() => "";
        public override long GetPossNum() => 0;
        public override long GetMaxPossNum() => 0;
        public override string GetText() => "";
        /// <summary>
        /// Two records are equal only if they are the same object, so a new Record always counts as
        /// different data, even with the same kind and picture.
        /// </summary>
        public override bool Equals(cIconKeysData? data) => ReferenceEquals(this, data);
        public override IComparable GetComparison(eSortType sortType) => 0;
    }

    /// <summary>
    /// The footer has entries for Count, Cost and Skip only, and all three start switched off. A
    /// test can therefore tell which of them the icon has switched on. Only Cost has a label.
    /// </summary>
    const string ItemIcon = """
        Item 128x128
          + ItemIcon
            m_icon = Pictures:cIcon
            m_option = Option
            m_face = Face:cIconFaceItem
          Pictures 128x128
            + cIcon
              m_image = Pictures/Image:ImageView
            Image 128x128
              + ImageView
                m_color = #FF8040
          Face 128x128
            + cIconFaceItem
              m_footer
                - m_type = Count, m_base = Face/Count:FadeGroup, m_text = Face/Count/Text:TextLabel
                - m_type = Cost, m_base = Face/Cost:FadeGroup, m_text = Face/Cost/Text:TextLabel
                  m_label = Face/Cost/Label:TextLabel
                - m_type = Skip, m_base = Face/Skip:FadeGroup
            Count off
              + FadeGroup
              Text
                + TextLabel
            Cost off
              + FadeGroup
              Text
                + TextLabel
              Label
                + TextLabel
            Skip off
              + FadeGroup
          Option
        """;

    const string Remove = "Remove 128x128\n  + RemoveIcon\n    m_option = .\n  + ImageView\n    m_color = #808080";

    const string Cell = """
        Cell 128x128 at 100,100
          + cIconBase
            m_baseObject = Base
            m_selectedFrame = Frame
          + ImageView
            m_color = #00000000
          + Button
          click -> :cIconBase.OnIconClick()
          Base 128x128
          Frame 10x10 off
        """;

    public IconTests()
    {
        // The path decides the template, and the order of the checks matters: whatever contains
        // neither "Item" nor "Check" gets the Remove template, including any path added later.
        Store(static (path, writer) => writer.AddTemplate(path,
            path.Contains("Item") ? ItemIcon : path.Contains("Check") ? "Part\n  Check off" : Remove),
            "UI/Icon/ItemIcon.prefab", "UI/Icon/RemoveIcon.prefab", "UI/Icon/Icon_Parts_Check.prefab");
        // The templates have to be loaded before a test calls Setup, so the iterator is run to its
        // end here.
        Run(Preload());

        static System.Collections.IEnumerator Preload()
        {
            var loader = GeneralResourceLoader.Instance;
            yield return loader.PreLoadAsset<SummonIcon>("UI/Icon/ItemIcon.prefab");
            yield return loader.PreLoadAsset<SummonIcon>("UI/Icon/RemoveIcon.prefab");
            yield return loader.PreLoadAsset<SceneObject>("UI/Icon/Icon_Parts_Check.prefab");
        }
    }

    [Theory]
    [InlineData(eIconType.None, "", false)]
    [InlineData((eIconType)20, "", false)]
    [InlineData(eIconType.Player, "UI/Icon/PlayerIcon.prefab", false)]
    [InlineData(eIconType.ShopIcon, "UI/Icon/ItemIcon.prefab", false)]
    [InlineData(eIconType.Npc, "UI/Icon/NpcListIcon.prefab", false)]
    [InlineData(eIconType.Enemy, "UI/Icon/EnemyIcon.prefab", true)]
    public void Each_kind_of_icon_has_its_template(eIconType type, string template, bool isUnit) =>
        Assert.Equal((template, isUnit), (type.GetPrefabName(), type.IsUnit()));

    [Fact]
    public void A_cell_creates_one_icon_for_each_kind_and_reuses_it()
    {
        var cell = Show<cIconBase>(Cell);
        var order = new List<string>();
        // The result tells whether a new body was made. The callback runs before the body has its
        // record, which is why the first entry is "empty".
        Assert.True(cell.Setup(new Record(eIconType.PossItem), null,
            icon => order.Add($"{icon.Data?.IconType.ToString() ?? "empty"}")));
        Assert.True(cell.Setup(new Record(eIconType.Remove)));
        // The body of the first Setup is still there, switched off, so it is reused and the result
        // is false.
        Assert.False(cell.Setup(new Record(eIconType.PossItem) { Selected = true }, null,
            icon => order.Add($"{icon.Data?.IconType}")));
        Assert.Equal(["empty", "PossItem"], order);
        var bodies = cell.Object.GetAllBelow<SummonIcon>();
        Assert.Equal([true, false], bodies.Select(static body => body.Object.IsActive));
        Assert.Same(bodies[0], cell.GetIcon());
        var frame = cell.Object.Find("Frame")!;
        // Selecting switches the frame on and stretches it from 10x10 to the size of the icon. It
        // stays behind Base in the order of children, and so is drawn over it.
        Assert.Equal((true, new Vector2(128, 128), 1), (frame.IsActive, frame.Place.Size, frame.SiblingIndex));
    }

    [Fact]
    public void Icons_that_can_not_be_chosen_are_grey_and_ignore_touches()
    {
        var cell = Show<cIconBase>(Cell);
        int chosen = 0;
        cell.OnIconSelectAction = _ => chosen++;
        cell.Setup(new Record(eIconType.Remove) { Selectable = false });
        var face = cell.GetIcon()!.Get<ImageView>()!;
        // The template's #808080 is about 0.5, and greying out halves it to 0.25.
        Assert.Equal(0.25f, face.Color.R, 0.01f);
        Tap(PlaceOf(cell));
        Assert.Equal(0, chosen);
        // A body that is added later has to be grey as well.
        cell.Setup(new Record(eIconType.PossItem) { Selectable = false });
        // The item's picture has a red part of FF, so half of it is 0.5. Without the greying of
        // new bodies it would be 1.
        Assert.Equal(0.5f, cell.GetIcon()!.Object.GetBelow<ImageView>()!.Color.R, 0.01f);
        cell.Setup(new Record(eIconType.Remove));
        // The reused Remove body is back at its own 0.5, so the greying is undone and doesn't add
        // up.
        Assert.Equal(0.5f, face.Color.R, 0.01f);
        Tap(PlaceOf(cell));
        Assert.Equal(1, chosen);
    }

    [Fact]
    public void A_picture_that_loads_too_late_does_not_replace_a_newer_one()
    {
        StorePictures("Icon/Test/first.png", "Icon/Test/second.png");
        var cell = Show<cIconBase>(Cell);
        cell.Setup(new Record(eIconType.PossItem, "Icon/Test/first.png"));
        // Both records use the same body, and no frame passes between the calls, so the first
        // picture is still outstanding when the second is requested.
        cell.Setup(new Record(eIconType.PossItem, "Icon/Test/second.png"));
        Frames(10);
        var image = cell.Object.FindBelow("Image")!.Get<ImageView>()!;
        Assert.Equal(("second", 1f), (image.Sprite!.Name, image.Color.A));
    }

    [Fact]
    public void The_icon_of_an_item_can_show_counts_and_marks()
    {
        var cell = Show<cIconBase>(Cell);
        cell.Setup(new Record(eIconType.PossItem));
        var icon = (ItemIcon)cell.GetIcon()!;
        // The full name is needed because the constant ItemIcon of this class hides the type in an
        // expression. In the casts, where only a type can stand, the short name works.
        icon.SetItemCount(eItemIconFaceType.Count, kvo.client.ui.ItemIcon.CountFormat.CountFour, 3, 10);
        // Three billion is more than an int can hold, so this also checks that counts stay long on
        // the way to the text.
        icon.SetItemCount(eItemIconFaceType.Cost, kvo.client.ui.ItemIcon.CountFormat.Count, 3_000_000_000, 0);
        var face = icon.Object.Find("Face")!;
        Assert.Equal(("3/10", "3000000000"),
            (face.Find<TextLabel>("Count/Text")!.Text, face.Find<TextLabel>("Cost/Text")!.Text));
        Assert.False(face.Find("Cost/Label")!.IsActive);
        // The template has no footer entry for Complete. The mark must not fall back on another
        // entry such as Skip.
        icon.SetItemMark(eItemIconFaceType.Complete);
        Assert.False(face.Find("Skip")!.IsActive);

        icon.ShowCheckMark(true);
        // The part is created once and kept: asking again returns the same object instead of
        // stacking a second check mark.
        Assert.Same(icon.GetParts(eIconParts.Check), icon.GetParts(eIconParts.Check));
        Assert.True(icon.GetParts(eIconParts.Check).Find("Check")!.IsActive);
    }

    [Fact]
    public void Texts_in_the_same_place_of_an_icon_alternate()
    {
        var cell = Show<cIconBase>(Cell);
        var fade = new SceneObject("Fade").Add<cTimelineIconPartsFadeController>();
        fade.OnGraphStart();
        // The controller is handed over before the counts are set, so that both texts take part in
        // the alternation.
        cell.Setup(new Record(eIconType.PossItem), fade);
        var icon = (ItemIcon)cell.GetIcon()!;
        var face = icon.Object.Find("Face")!;
        foreach (var kind in (eItemIconFaceType[])[eItemIconFaceType.Count, eItemIconFaceType.Cost])
            icon.SetItemCount(kind, kvo.client.ui.ItemIcon.CountFormat.Count, 1, 0);
        // While the first text has its turn, the 0.5 given here becomes its alpha, and the other
        // text is switched off entirely.
        fade.PrepareFrame(0f, 1f, 0.5f);
        Assert.Equal((true, false, 0.5f),
            (face.Find("Count")!.IsActive, face.Find("Cost")!.IsActive, face.Find<FadeGroup>("Count")!.Alpha));
        // Each pause passes the turn to the next text. With two texts, the second pause comes back
        // to Count.
        fade.OnBehaviourPause(0f, 1f);
        Assert.Equal((false, true), (face.Find("Count")!.IsActive, face.Find("Cost")!.IsActive));
        fade.OnBehaviourPause(0f, 1f);
        Assert.True(face.Find("Count")!.IsActive);
    }
}
