using kvo.content;
using kvo.engine.driver;
using kvo.engine.loop;
using kvo.engine.scene;
using kvo.engine.templates;
using kvo.window;
using kvo.window.text;

namespace kvo.app.workshop;

/// <summary>"--shot NAME FILE.png": a picture of a single screen, without a display.</summary>
static class Shot
{
    /// <summary>The number of frames that opening animations need at most.</summary>
    const int Frames = 30;

    /// <param name="wish">A template's name. "+Path" after it shows an object that is hidden at first.</param>
    public static int Take(string wish, string file)
    {
        var (name, shown) = wish.Split('+') switch { [var first, .. var rest] => (first, rest), _ => (wish, []) };
        using var host = new GameHost { TextShaper = new TextShaper() };
        try
        {
            if (new WorkshopAssets(isSilent: true).FindTemplate(name) is not { } template)
            {
                Console.Error.WriteLine($"No template is called \"{name}\"; "
                    + $"there are {string.Join(", ", WorkshopAssets.TemplateNames.Order())}");
                return 1;
            }
            var screen = Stage.Show(template);
            foreach (var path in shown) SwitchOn(screen, "/" + path);
        }
        catch (Exception faults) when (faults is TemplateException or ContentException or FormatException)
        {
            Console.Error.WriteLine(faults.Message);
            return 1;
        }
        for (int i = 0; i < Frames; i++) host.Frame();
        using var studio = new Studio(host);
        studio.TakePicture(file);
        foreach (string fault in new Driver(host).FindFaults()) Console.Error.WriteLine(fault);
        return 0;
    }

    /// <summary>
    /// Shows an object by the end of its path, because some templates are rearranged when they are created.
    /// </summary>
    static void SwitchOn(SceneObject screen, string path)
    {
        if (screen.Path.EndsWith(path, StringComparison.Ordinal)) screen.IsActive = true;
        foreach (var child in screen.Children) SwitchOn(child, path);
    }
}
