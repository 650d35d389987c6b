using kvo.content.art.sheets;

if (args is ["art", "sheet", var name, var file, var look])
{
    ArtSheets.Draw(name, file, look);
    return 0;
}

Console.WriteLine("Kvo: the content builder has nothing to build yet.");
return 1;
