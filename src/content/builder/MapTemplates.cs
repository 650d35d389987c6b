using kvo.content.art.maps;
using kvo.content.tables.sheets;

namespace kvo.content.builder;

/// <summary>Creates the templates of battle grounds and of the things on them.</summary>
static class MapTemplates
{
    /// <summary>The drawing order of grounds. They lie below flat things, and those below all figures.</summary>
    const int GroundOrder = -2;

    public static IEnumerable<TemplateText> Of(SheetBook book) =>
    [
        .. book["stages/layouts"].Rows.DistinctBy(static layout => layout["m_groundId"])
            .Select(static layout => Picture(layout.Place, layout["m_groundId"], $"ground_{layout["m_groundId"]}",
                $"ground_{layout["m_groundId"]}", GroundOrder)),
        .. book["stages/pictures"].Rows.Select(static thing => Picture(thing.Place, thing["m_groundId"],
            $"mapobj_{thing["m_objId"].PadLeft(3, '0')}", $"obj_{thing["m_groundId"]}_{thing["m_objId"]}", 0,
            thing["tint"])),
    ];

    static TemplateText Picture(
        ContentPlace place, string ground, string name, string picture, int order, string tint = Land.White)
    {
        string folder = $"MapGround/mapGround_{ground}";
        string path = $"{folder}/{name}.prefab";
        return new TemplateText(path, place, $"""
            {name} world 0,0,0
              + SpriteView
                m_sprite = {folder}/{picture}.png
                m_order = {order}
                m_color = {tint}
            """, IsMade: true);
    }
}
