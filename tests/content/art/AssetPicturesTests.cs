using kvo.content.art.assets;
using kvo.content.tables;

namespace kvo.tests.content.art;

public sealed class AssetPicturesTests
{
    [Fact]
    public void Each_picture_that_the_tables_ask_for_is_drawn()
    {
        var errors = new TableErrors();
        var folder = Path.GetDirectoryName(TestLook.Folder)!;
        var pictures = AssetPictures.List(folder, TestLook.Art, GameTables.ReadSheets(folder, errors), errors);
        errors.ThrowIfAny();

        var names = pictures.Select(picture => picture.Name).ToHashSet();
        string[] asked =
        [
            "Character/ch_30001/icon_30001_0/icon_30001_0.png", "Icon/Icon_Job/Icon_Job_101.png", "Icon/Icon_Type/Icon_Type_5.png",
            "Icon/Wallet/point_gold", "Icon/Wallet/wallet_point_gold", "Icon/Equipment/eq_101", "AnnounceImage/Main/announce_00001.png",
            "Icon/Icon_Face/Icon_Face_Frame_SSR_Deck.png",
        ];
        Assert.Empty(asked.Except(names));
    }
}
