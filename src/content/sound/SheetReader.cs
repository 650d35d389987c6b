namespace kvo.content.sound;

/// <summary>
/// Reads the texts of the sound folder line by line. "#" at the start of a line or after a space begins a comment.
/// </summary>
sealed class SheetReader(string folder, ContentErrors errors)
{
    public void Read(string file, Action<ContentPlace, Words> take)
    {
        int number = 0;
        foreach (var line in File.ReadLines(Path.Combine(folder, file)))
        {
            var place = new ContentPlace($"sound/{file}", ++number);
            int remark = line.StartsWith('#') ? 0 : line.IndexOf(" #", StringComparison.Ordinal);
            var text = (remark < 0 ? line : line[..remark]).Trim();
            if (text.Length > 0) errors.Try(place, () => take(place, new Words(text)));
        }
    }
}
