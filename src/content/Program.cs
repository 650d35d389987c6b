/*
 * Runs one command of the content builder, chosen by the words and the number of the arguments. A
 * finished command returns 0; faults in the content and unknown commands write to the error stream
 * and return 1.
 */
using kvo.content;
using kvo.content.art;
using kvo.content.art.sheets;
using kvo.content.builder;
using kvo.content.sound;
using kvo.content.tables;

try
{
    switch (args)
    {
        case ["build", var output]:
            Console.WriteLine(
                ContentBuild.Run(new BuildFolders(BuildFolders.UsualContent, output, BuildFolders.UsualCache)));
            return 0;
        case ["tables", var content]:
            Console.WriteLine($"{GameTables.Build(content).Count} assets are right");
            return 0;
        case ["art", "sheet", var name, var file, var look]:
            ArtSheets.Draw(name, file, look);
            return 0;
        case ["art", "icon", var file, var look]:
            WindowIcon.Draw(file, look);
            return 0;
        case ["sound", var sound, var file, var sounds]:
            Console.WriteLine(SoundPreview.Write(sound, file, sounds));
            return 0;
    }
}
catch (Exception faults) when (faults is ContentException or FormatException)
{
    // Only the message is printed, since it already names the faults. Other exceptions, such as a
    // full disk, aren't caught here.
    Console.Error.WriteLine(faults.Message);
    return 1;
}

// Each case returns, so this is reached only if none matched, for example "build" without a
// folder.
Console.Error.WriteLine("""
    build OUTPUT                       all content, only what changed
    tables FOLDER                      checks the tables
    art sheet NAME FILE.png LOOK       a sheet of pictures
    art icon FILE.bmp LOOK             the icon of the window
    sound NAME FILE.wav SOUNDS         one sound
    """);
return 1;
