namespace kvo.content.sound;

/// <summary>
/// Reads the texts of the sound folder line by line. "#" at the start of a line or after a space begins a comment.
/// Errors are collected with file and line, so that they can be corrected in one go.
/// </summary>
sealed class SheetReader(string folder, List<string> faults)
{
    public void Read(string file, Action<Words> take)
    {
        int number = 0;
        foreach (var line in File.ReadLines(Path.Combine(folder, file)))
        {
            number++;
            int remark = line.StartsWith('#') ? 0 : line.IndexOf(" #", StringComparison.Ordinal);
            var text = (remark < 0 ? line : line[..remark]).Trim();
            if (text.Length == 0) continue;

            try { take(new Words(text)); }
            catch (FormatException error) { faults.Add($"{file}:{number}: {error.Message}"); }
        }
    }
}
