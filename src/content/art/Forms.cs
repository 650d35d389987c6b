namespace kvo.content.art;

/// <summary>The forms between which recipes, faces, moods and coats choose: the names of parts, by field.</summary>
static class Forms
{
    static readonly Dictionary<string, string> Families = new()
    {
        ["hairForm"] = "hairFront.",
        ["eyes"] = "eyes.",
        ["mouth"] = "mouth.",
        ["brow"] = "brow.",
        ["coat"] = "body.",
        ["weapon"] = "weapon.",
        ["headwear"] = "headwear.",
        ["neck"] = "neck.",
        ["back"] = "back.",
        ["hand"] = "stand.hand.",
        ["foot"] = "stand.foot.",
    };

    /// <summary>Reports forms for which there is no drawing, with those that exist.</summary>
    public static IEnumerable<string> Unknown(IEnumerable<KeyValuePair<string, string>> chosen, ArtLibrary art)
    {
        foreach (var (field, form) in chosen)
            if (Families.TryGetValue(field, out string? family) && art.Find(family + form) == null)
            {
                var known = art.Parts.Select(part => part.Name)
                    .Where(name => name.StartsWith(family, StringComparison.Ordinal))
                    .Select(name => name[family.Length..]);
                yield return $"{field} is \"{form}\"; expected {string.Join(", ", known)}";
            }
    }
}
