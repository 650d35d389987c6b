using kvo.content.art.sheets;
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

Console.WriteLine("Kvo: the content builder has nothing to build yet.");
return 1;
