/*
 * Checks the order in which the gallery lists pictures and movies, using two small tables whose
 * rows are deliberately not in the expected order. Hidden rows must be missing, although they have
 * the latest date.
 */
using kvo.client.tests.player;

namespace kvo.client.tests.home;

public sealed class GalleryTests() : PlayerTest(
    Table(MasterDataTables.FILE_NAME_GALLERY_DATA, new cGalleryDataTable
    {
        table =
        [
            Picture(4, "2024-01-01", "snow", 2), Picture(5, "2024-01-01", "snow", 1), Picture(3, "2024-02-01", "ice"),
            Picture(2, "2024-02-01", "fire"),
            Picture(1, "2024-03-01", "hidden", isHidden: true),
        ],
    }),
    Table(MasterDataTables.FILE_NAME_MOVIE_LINK_DATA, new cMovieLinkDataTable
    {
        table =
        [
            new() { id = 1, post_date = "2024-01-01" }, new() { id = 2, post_date = "2024-02-01" },
            new() { id = 3, post_date = "2024-02-01" },
            new() { id = 4, post_date = "2024-03-01", is_normal_hide = true },
        ],
    }))
{
    // "fire" and "ice" share a day but form two groups, since their headings differ. Within
    // "snow", picture 5 comes before 4 by its sort order; where day and order are equal, the lower
    // id comes first, as with movies 2 and 3.
    [Fact]
    public void The_gallery_begins_with_the_latest_day()
    {
        GalleryDataBase.Instance.Init();
        Assert.Equal(["fire", "ice", "snow"], GalleryDataBase.Instance.GetDateGroupedDataList()
            .Select(static group => group.HeaderTitle));
        Assert.Equal([2, 3, 5, 4], GalleryDataBase.Instance.GetIdList());

        MovieLinkDataBase.Instance.Init();
        Assert.Equal([2, 3, 1], MovieLinkDataBase.Instance.GetIdList());
    }

    static cGalleryData Picture(int id, string date, string heading, int order = 0, bool isHidden = false) =>
        new() { id = id, date = date, header_title = heading, sort_order = order, is_normal_hide = isHidden };
}
