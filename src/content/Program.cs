using kvo.content.art.sheets;
using kvo.content.sound;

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

Console.WriteLine("Kvo: the content builder has nothing to build yet.");
return 1;
