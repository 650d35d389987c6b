using kvo.app.workshop;
using kvo.engine.loop;
using kvo.window;
using kvo.window.text;

Log.Written += (level, text) => Console.Error.WriteLine($"{level}: {text}");
if (args is ["--shot", var name, var file]) return Shot.Take(name, file);

using var host = new GameHost(new HostOptions { IsHeadless = false }) { TextShaper = new TextShaper() };
// The game's first scene isn't built yet.
Stage.Show(new WorkshopAssets().FindTemplate("Unfinished")!);
using var window = new DesktopWindow(host, "Kvo");
window.Run();
return 0;
