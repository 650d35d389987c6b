using kvo.engine.loop;
using kvo.engine.templates;
using kvo.window;
using kvo.window.text;

namespace kvo.app.workshop;

/// <summary>"--shot NAME FILE.png": one screen on its own, without a display and without hands.</summary>
static class Shot
{
    /// <summary>So long opening motions take at most.</summary>
    const int Frames = 30;

    public static int Take(string name, string file)
    {
        using var host = new GameHost { TextShaper = new TextShaper() };
        try
        {
            if (new WorkshopAssets(isSilent: true).FindTemplate(name) is not { } template)
            {
                Console.Error.WriteLine($"No template is called \"{name}\"; there are {string.Join(", ", WorkshopAssets.TemplateNames.Order())}");
                return 1;
            }
            Stage.Show(template);
        }
        catch (TemplateException faults)
        {
            Console.Error.WriteLine(faults.Message);
            return 1;
        }
        for (int i = 0; i < Frames; i++) host.Frame();
        using var studio = new Studio(host);
        studio.TakePicture(file);
        return 0;
    }
}
