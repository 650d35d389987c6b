/*
 * Runs the content build and reports its summary on standard output, or a content fault's message
 * on standard error.
 */
using kvo.content.art.outlines;
using kvo.content.tables;

namespace kvo.content.builder;

/// <summary>A build from the command line.</summary>
static class BuildCommand
{
    /// <returns>0 if everything fits.</returns>
    public static int Run(BuildFolders folders)
    {
        try
        {
            // Content that is already up to date returns a line too, so 0 doesn't prove that
            // anything was built.
            Console.WriteLine(ContentBuild.Run(folders));
            return 0;
        }
        catch (Exception faults) when (faults is TableException or OutlineException or FormatException)
        {
            Console.Error.WriteLine(faults.Message);
            return 1;
        }
    }
}
