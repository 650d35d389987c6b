using System.Numerics;
using System.Text.RegularExpressions;
using ExpandComponent;
using kvo.client.flow;
using kvo.client.quest;
using kvo.client.ui;
using kvo.engine.drawing;
using kvo.engine.driver;
using kvo.engine.input;
using kvo.engine.scene;
using kvo.engine.text;
using kvo.engine.ui;

namespace kvo.journeys;

/// <summary>
/// Touches every button that a player can reach, one after the other, and remembers where each one leads. When nothing
/// new is left on a screen, it goes on to the nearest one where something is. A button that changes nothing, and text
/// that can't be read, are faults. Grey buttons are touched, too, if they say why they are grey.
/// </summary>
sealed class Explorer(Driver driver)
{
    /// <summary>How many buttons of a list are touched. Its other rows do the same.</summary>
    const int RowsOfList = 2;

    /// <summary>Long enough for a page to open or to close, in seconds.</summary>
    const float Moment = 0.8f;
    const string Back = "Escape";
    const string Skip = "スキップ";

    /// <summary>How often in a row the way back may show nothing new. A long story takes several to leave.</summary>
    const int MostDeadEnds = 10;

    sealed record Place(string Name)
    {
        public HashSet<string> Untouched { get; } = [];

        /// <summary>The screen behind each button that was touched here.</summary>
        public Dictionary<string, string> Ways { get; } = [];
    }

    // Battles have their own tests. The first dot of a carousel belongs to the picture that is shown. Only a long press
    // describes the things in the bag. Items for a level may have been chosen already.
    static readonly string[] Avoided = ["出撃する", "Dots/Source", "Shelves/View/Content/Thing", "自動で選ぶ"];

    readonly Ear m_ear = Ear.Open();
    readonly Dictionary<string, Place> m_screens = [];
    (Place From, string Way)? m_last;

    /// <summary>The labels of the buttons that were met, by page and path.</summary>
    readonly Dictionary<string, HashSet<string>> m_met = [];

    public HashSet<string> Faults { get; } = [];
    public int Touched { get; private set; }

    public void Explore(int steps)
    {
        int deadEnds = 0;
        for (int i = 0; i < steps && deadEnds < MostDeadEnds; i++)
        {
            var buttons = FindButtons();
            var here = LookAround(buttons);
            // The last button may have led on while nothing could be touched.
            if (m_last is var (there, taken)) there.Ways[taken] = here.Name;
            if (here.Untouched.FirstOrDefault() is { } next)
            {
                deadEnds = 0;
                Try(here, next, buttons[next]);
            }
            else if (FindWay(here) is { } way)
            {
                if (way == Back || buttons.ContainsKey(way)) Follow(here, way, buttons.GetValueOrDefault(way));
                else here.Ways.Remove(way);
            }
            else
            {
                if (here.Ways.ContainsKey(Back)) deadEnds++;
                Follow(here, Back, null);
            }
        }
    }

    /// <summary>The buttons that a finger can press now, by path and label.</summary>
    Dictionary<string, Button> FindButtons()
    {
        Dictionary<string, Button> found = [];
        driver.WaitUntil(() =>
        {
            foreach (var button in SceneObject.FindAllAnywhere<Button>())
                if ((button.Interactable || button is ExpandButton { Refusal: not null })
                    && driver.Host.Pointers.HitAt(Driver.PlaceOf(button.Object))?.GetAbove<Button>() == button
                    && NameOf(button) is var name && !Array.Exists(Avoided, name.Contains))
                    found.TryAdd(name, button);
            return found.Count > 0;
        }, "something can be touched");
        return found;
    }

    /// <summary>Numbers are left out, because times and prices change.</summary>
    static string NameOf(Button button)
    {
        var labels = button.Object.GetAllBelow<TextLabel>(withInactive: false).Select(static label => label.Text);
        return Regex.Replace($"{button.Object.Path} {string.Join(' ', labels)}", "[0-9,:]+", "0");
    }

    Place LookAround(Dictionary<string, Button> buttons)
    {
        string name = NameOfScreen();
        if (!m_screens.TryGetValue(name, out var screen)) m_screens[name] = screen = new(name);
        screen.Untouched.IntersectWith(buttons.Keys);
        foreach (var (label, button) in buttons)
        {
            string place = $"{NameOfPages()} {button.Object.Path}";
            if (!m_met.TryGetValue(place, out var met)) m_met[place] = met = [];
            if (met.Count < RowsOfList && met.Add(label)) screen.Untouched.Add(label);
        }
        return screen;
    }

    void Try(Place here, string name, Button button)
    {
        foreach (var screen in m_screens.Values) screen.Untouched.Remove(name);
        Touched++;
        bool isChosen = IsChosen(button);
        var earlier = Shown();
        driver.Wait(0.2f);
        var before = Shown();
        m_ear.Heard.Clear();
        Follow(here, name, button);
        var after = Shown();
        // What moves by itself says nothing about the button.
        bool hasChanged = before.Keys.Concat(after.Keys).Any(graphic =>
            !Equals(before.GetValueOrDefault(graphic), after.GetValueOrDefault(graphic))
            && Equals(before.GetValueOrDefault(graphic), earlier.GetValueOrDefault(graphic)));
        if (!hasChanged && !isChosen && !m_ear.HearsVoice) Faults.Add($"{here.Name}: {name} does nothing");
        Faults.UnionWith(driver.FindFaults());
        if (NameOfScreen() != here.Name) return;

        foreach (var toast in SceneObject.FindAllAnywhere<ToastObject>().Where(static toast => !toast.IsStopped))
            Faults.UnionWith(driver.FindTextsBehind(toast.Object));
    }

    /// <summary>
    /// Whether the button stands for what is shown already, or says by itself that it can't be chosen.
    /// </summary>
    static bool IsChosen(Button button) =>
        button.Get<cToggleButtonBase>() is { ButtonState: true }
        || button.Get<cIconBase>() is { Data.Selectable: false }
        || button.Object.Parent?.Find("Chosen") is { IsEffective: true }
        || button.Object.GetAllBelow<ImageView>(withInactive: false).Any(
            static part => part.Sprite?.Name == "kit.chosen");

    void Follow(Place here, string way, Button? button)
    {
        if (button != null) driver.Tap(Driver.PlaceOf(button.Object));
        // In a story, Escape only opens the log.
        else if (driver.CanTouch(Skip)) driver.Tap(Skip);
        else driver.Press(Key.Escape);
        driver.Wait(Moment);
        m_last = (here, way);
    }

    /// <summary>The first step towards the nearest screen with something new.</summary>
    string? FindWay(Place from)
    {
        var next = new Queue<(Place At, string? First)>([(from, null)]);
        var seen = new HashSet<Place> { from };
        while (next.TryDequeue(out var step))
        {
            if (step.At.Untouched.Count > 0) return step.First;

            foreach (var (way, to) in step.At.Ways)
                if (m_screens.TryGetValue(to, out var behind) && seen.Add(behind))
                    next.Enqueue((behind, step.First ?? way));
        }
        return null;
    }

    string NameOfPages() => SceneObject.FindAnywhere<AdvScene>() != null
        // A story has windows of its own, which aren't pages.
        ? driver.Host.Pointers.HitAt(new Vector2(Screen.Width, Screen.Height) / 2f)?.Path ?? ""
        : string.Join(' ', SceneObject.FindAllAnywhere<WindowPage>().Select(static page => page.Name)
            .Prepend(SceneObject.FindAnywhere<WindowStateController>()?.Name
                ?? SceneChanger.Instance.GetNowScene().Name));

    /// <summary>Pages have other buttons on each of their tabs.</summary>
    string NameOfScreen() => string.Join(' ', SceneObject.FindAllAnywhere<cToggleButtonBase>()
        .Where(static toggle => toggle.ButtonState).Select(static toggle => toggle.Name).Prepend(NameOfPages()));

    /// <summary>What each text and picture on the screen shows, and where.</summary>
    Dictionary<Graphic, object> Shown() => driver.Host.Drawing.ListBackToFront().OfType<Graphic>().ToDictionary(
        static graphic => graphic, static graphic => (object)((graphic as TextLabel)?.Text,
            (graphic as ImageView)?.Sprite, (graphic as ImageView)?.FillAmount,
            Vector2.Round(new(graphic.Place.Position.X * 20f, graphic.Place.Position.Y * 20f))));
}
