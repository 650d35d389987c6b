using kvo.app;
using kvo.app.workshop;
using kvo.engine.loop;
using kvo.engine.system;
using kvo.window;

Log.Written += (level, text) => Console.Error.WriteLine($"{level}: {text}");
if (args is ["--shot", var name, var file]) return Shot.Take(name, file);

using var game = new LocalGame(new HostOptions { IsHeadless = false, DataFolder = Application.DataFolder });
// The game's first scene isn't built yet.
Stage.Show(new WorkshopAssets().FindTemplate("Unfinished")!);
using var window = new DesktopWindow(game.Host, "Kvo");
window.Run();
return 0;
