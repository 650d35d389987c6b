using kvo.app.gallery;
using kvo.engine.loop;
using kvo.window;
using kvo.window.text;

if (args is ["--shot", _, var file])
{
    Log.Written += (level, text) => Console.Error.WriteLine($"{level}: {text}");
    using var host = new GameHost { TextShaper = new TextShaper() };
    Gallery.Build();
    for (int i = 0; i < 30; i++) host.Frame();
    using var studio = new Studio();
    using var picture = File.Create(file);
    studio.TakePicture(host, picture);
    return 0;
}
Console.WriteLine("Kvo: the game is not built yet.");
return 0;
