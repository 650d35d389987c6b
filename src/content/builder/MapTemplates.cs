using kvo.content.tables.sheets;

namespace kvo.content.builder;

/// <summary>The grounds of the maps and what stands on them, under the paths that the game looks up: each shows its picture.</summary>
static class MapTemplates
{
    public static IEnumerable<TemplateText> Of(SheetBook book) =>
        book["stages/layouts"].Rows.Select(static layout => layout["m_groundId"]).Distinct().Select(static ground => Of(ground, $"ground_{ground}", $"ground_{ground}"))
            .Concat(book["stages/pictures"].Rows.Select(static thing => Of(thing["m_groundId"], $"mapobj_{thing["m_objId"].PadLeft(3, '0')}", $"obj_{thing["m_groundId"]}_{thing["m_objId"]}")));

    static TemplateText Of(string ground, string name, string picture)
    {
        string folder = $"MapGround/mapGround_{ground}";
        return new($"{folder}/{name}.prefab", $"{folder}/{name}", $"{name} world 0,0,0\n  + SpriteView\n    m_sprite = {folder}/{picture}.png\n");
    }
}
