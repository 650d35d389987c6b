using kvo.app.gallery;
using kvo.engine.loop;
using kvo.window;
using kvo.window.text;

Log.Written += (level, text) => Console.Error.WriteLine($"{level}: {text}");
bool isShot = args is ["--shot", _, _];
using var host = new GameHost(new HostOptions { IsHeadless = isShot }) { TextShaper = new TextShaper() };
Gallery.Build();
if (isShot)
{
    for (int i = 0; i < 30; i++) host.Frame();
    using var studio = new Studio(host);
    studio.TakePicture(args[2]);
    return 0;
}
using var window = new DesktopWindow(host, "Kvo");
window.Run();
return 0;
