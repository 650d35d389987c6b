using kvo.content.art;
using kvo.content.builder;

namespace kvo.content.tests.art;

/// <summary>The game's own outlines, read once.</summary>
static class TestLook
{
    public static string Folder { get; } = Path.Combine(BuildFolders.UsualContent, "look");
    public static ArtLibrary Art { get; } = ArtLibrary.Read(Folder);
}
