/*
 * Compares what the game tables ask for with what the art library can supply. Both tests read the
 * sheets from the content folder, list the pictures or figures made from them, and stop at the
 * first sign of a content error before comparing names. The second test then reads each figure's
 * template in the engine and looks at the motion it starts with. OnlyAsset gives the template
 * reader just the assets of the one figure under test.
 */
using kvo.content.art.assets;
using kvo.content.tables;
using kvo.engine.drawing;
using kvo.engine.loop;
using kvo.engine.scene;
using kvo.engine.skeleton;
using kvo.engine.templates;

namespace kvo.content.tests.art;

public sealed class AssetPicturesTests
{
    [Fact]
    public void Every_picture_that_the_tables_need_is_drawn()
    {
        var errors = new ContentErrors();
        // The tables lie one level above the "look" folder.
        var folder = Path.GetDirectoryName(TestLook.Folder)!;
        var pictures =
            AssetPictures.List(folder, TestLook.Art, GameTables.ReadSheets(folder, TestLook.Art, errors), errors);
        // Errors are only gathered while listing. Throwing here shows the real cause instead of a
        // list of missing names.
        errors.ThrowIfAny();

        var names = pictures.Select(asset => asset.Picture.Name).ToHashSet();
        string[] asked =
        [
            "Character/ch_30001/icon_30001_0/icon_30001_0.png", "Icon/Icon_Job/Icon_Job_101.png",
            "Icon/Icon_Type/Icon_Type_5.png",
            "Icon/Wallet/point_gold", "Icon/Wallet/wallet_point_gold", "Icon/Equipment/eq_101",
            "AnnounceImage/Main/announce_00001.png",
            "Icon/Icon_Face/Icon_Face_Frame_SSR_Deck.png",
        ];
        // Only this direction is checked; pictures beyond the sample are allowed.
        Assert.Empty(asked.Except(names));
    }

    [Fact]
    public void Every_effect_and_missile_of_the_tables_has_a_template_with_its_figure()
    {
        var errors = new ContentErrors();
        var folder = Path.GetDirectoryName(TestLook.Folder)!;
        var book = GameTables.ReadSheets(folder, TestLook.Art, errors);
        var figures = AssetFigures.List(folder, TestLook.Art, book, errors);
        errors.ThrowIfAny();

        var names = figures.Select(figure => Path.GetFileNameWithoutExtension(figure.Path)).ToHashSet();
        // A row may leave its effect blank, hence the added empty name.
        Assert.Empty(book["skills/effect"].Rows.Select(effect => effect["effect"]).Except([.. names, ""]));

        // Effect 999999 is drawn separately for each unit that uses it, in all its costumes.
        var skills = book["skills/talent"].Rows.Where(static talent => talent["param"].Split('/').Contains("999999"))
            .Select(static talent => talent["ownerId"]).ToHashSet();
        var strikers = book["units"].Rows.Where(unit =>
            new[] { "skillId1", "skillId2", "skillId3", "specialSkill" }.Any(place => skills.Contains(unit[place])))
            .ToList();
        // Without a striker the check below would pass with nothing compared.
        Assert.NotEmpty(strikers);
        // A lookup gives an empty sequence for a unit without costumes, so such a unit is still
        // checked with its own resource.
        var costumes = book["units/unit_skin"].Rows.ToLookup(
            static skin => skin["unit_card_id"], static skin => skin["resource_id"]);
        Assert.Empty(strikers.SelectMany(unit => costumes[unit["id"]].Append(unit["resource"]))
            .Select(static resource => $"particle_{resource}_0").Except(names));

        using var host = new GameHost();
        var types = new ComponentTypes(typeof(SkeletonView).Assembly);
        foreach (var figure in figures)
        {
            var template = TemplateReader.Read(figure.Path, figure.Template, types, new OnlyAsset(figure));
            // Current is read from a copy, which shows that the first motion is already set when a
            // template is copied.
            Assert.Equal(figure.Figure.FirstMotion, template.Copy().Get<SkeletonView>()!.Current!.Name);
        }
    }

    /// <summary>
    /// Answers only for the figure's own skeleton and the shadow. Any other path gives null, so a
    /// template can't lean on assets of another figure unnoticed.
    /// </summary>
    sealed class OnlyAsset(FigureAsset figure) : ITemplateAssets
    {
        public SceneObject? FindTemplate(string path) => null;
        public object? FindAsset(Type type, string path) => path == figure.SkeletonPath ? figure.Figure.Skeleton
            : path == "shadow" ? new Sprite(path, new Texture(path, 60, 10), 0, 0, 60, 10) : null;
    }
}
