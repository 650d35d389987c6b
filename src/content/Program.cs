using kvo.content.art.sheets;
using kvo.content.builder;
using kvo.content.sound;
using kvo.content.tables;

if (args is ["art", "sheet", var name, var file, var look])
{
    ArtSheets.Draw(name, file, look);
    return 0;
}

if (args is ["sound", var sound, var wave, var sounds])
{
    Console.WriteLine(SoundPreview.Write(sound, wave, sounds));
    return 0;
}

if (args is ["tables", var content]) return TableCheck.Run(content);

if (args is ["build", var output]) return BuildCommand.Run(new BuildFolders(BuildFolders.UsualContent, output, BuildFolders.UsualCache));

Console.Error.WriteLine("""
    build OUTPUT                       all content, only what changed
    tables FOLDER                      checks the tables
    art sheet NAME FILE.png LOOK       a sheet of pictures
    sound NAME FILE.wav SOUNDS         one sound
    """);
return 1;
