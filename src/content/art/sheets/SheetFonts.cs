using System.Collections.Concurrent;
using SkiaSharp;

namespace kvo.content.art.sheets;

/// <summary>The game's font for the labels of sheets. Without it sheets have no labels.</summary>
static class SheetFonts
{
    static readonly string[] Folders = ["/usr/share/fonts", "/usr/local/share/fonts"];
    static readonly ConcurrentDictionary<string, SKTypeface?> Found = new();

    public static SKTypeface? Find(string weight) => Found.GetOrAdd(weight, static weight => Folders
        .Where(Directory.Exists)
        .SelectMany(folder => Directory.EnumerateFiles(folder, $"Mplus1-{weight}.otf", SearchOption.AllDirectories))
        .Select(file => SKTypeface.FromFile(file))
        .FirstOrDefault());
}
