/*
 * Builds a tree of scene objects from indented lines in two passes. The first goes down the lines,
 * makes or finds objects and adds components at once, but only queues the work on fields and
 * events in m_fillings. The second runs that queue in the order of the lines, when m_top is set
 * and names anywhere in the tree can be found. Faults go to Report and reading continues where it
 * can. A reader holds the state of one text, so the static Read makes a new one for each call.
 */
namespace kvo.engine.templates;

/// <summary>
/// Turns the text of a template into scene objects that can be copied. The tree is built first, then fields and events
/// are filled, because they may refer to anything in it. The format is described in <c>docs/templates.md</c>.
/// </summary>
public sealed class TemplateReader
{
    readonly string m_file;
    readonly ComponentTypes m_types;
    readonly ITemplateAssets m_assets;
    readonly List<TemplateError> m_errors = [];
    /// <summary>
    /// Filled while the tree is built and run once afterwards. A filling must not add another,
    /// because the list can't change while it is gone through.
    /// </summary>
    readonly List<Action> m_fillings = [];
    SceneObject m_top = null!;

    TemplateReader(string file, ComponentTypes types, ITemplateAssets assets)
    {
        m_file = file;
        m_types = types;
        m_assets = assets;
    }

    /// <summary>
    /// Reads the template in a text. All errors are reported together in a <see cref="TemplateException"/>.
    /// </summary>
    public static SceneObject Read(string file, string text, ComponentTypes types, ITemplateAssets assets)
    {
        var reader = new TemplateReader(file, types, assets);
        var top = reader.Read(text);
        // The top is null only after a fault was reported, so without errors it is there.
        return reader.m_errors.Count == 0 ? top! : throw new TemplateException(reader.m_errors);
    }

    SceneObject? Read(string text)
    {
        var lines = TemplateLine.Read(text, Report);
        if (lines.Count != 1)
        {
            Report(lines.Count == 0 ? 1 : lines[1].Number, $"holds {lines.Count} top objects; expected one");
            return null;
        }
        // Places are written for the whole screen, so the tree is built inside an object of that size.
        var screen = SceneObject.NewTemplate("Screen");
        screen.Place.HasRect = true;
        screen.Place.SizeDelta = new Vector2(1280f, 720f);
        m_top = ReadObject(lines[0], screen, isTop: true)!;
        if (m_top == null) return null;

        // The fillings read m_top when they run, not when they are queued, so it has to be set
        // before this. The top leaves the screen object only after the last of them.
        foreach (var fill in m_fillings) fill();
        m_top.SetParent(null);
        return m_top;
    }

    void Report(int line, string message) => m_errors.Add(new TemplateError(m_file, line, message));

    // The tree

    SceneObject? ReadObject(TemplateLine line, SceneObject parent, bool isTop = false)
    {
        if (!ObjectHead.TryRead(line.Text, out var head, out var fault))
        {
            Report(line.Number, fault);
            return null;
        }
        // An existing object is looked up from the parent, for instance inside a part that was
        // just copied; any other is made new. Make reports its own faults, so only the failed
        // search is reported below.
        var made = head.IsExisting ? parent.Find(head.Name) : Make(line, head, parent);
        if (made == null)
        {
            if (head.IsExisting) Report(line.Number, $"\"{head.Name}\" isn't there to be changed");
            return null;
        }
        head.Place(made, isTop);
        // Lines below are read after their object has its parent and place. When the object fails,
        // they are skipped, and so are their faults.
        foreach (var below in line.Below) ReadBelow(below, made);
        return made;
    }

    SceneObject? Make(TemplateLine line, ObjectHead head, SceneObject parent)
    {
        SceneObject made;
        if (head.Part == null) made = SceneObject.NewTemplate(head.Name);
        else if (m_assets.FindTemplate(head.Part) is { } part)
        {
            // The name and the parent are set on a copy, not on the template that the assets gave.
            made = part.CopyAsTemplate();
            made.Name = head.Name;
        }
        else
        {
            Report(line.Number, $"the part \"{head.Part}\" doesn't exist");
            return null;
        }
        made.SetParent(parent);
        return made;
    }

    void ReadBelow(TemplateLine line, SceneObject owner)
    {
        // A component is added now, so that fillings queued earlier can find it too. What is
        // neither component, event nor field counts as an object.
        if (line.Text.StartsWith("+ ", StringComparison.Ordinal)) ReadComponent(line, owner);
        else if (line.Text.Contains(" -> ")) m_fillings.Add(() => BindEvent(line, owner));
        else if (FieldName(line.Text) is { } name) m_fillings.Add(() => ChangeField(line, owner, name));
        else ReadObject(line, owner);
    }

    /// <summary>
    /// The field that a line names, such as "Label.m_text" in "Label.m_text = ..."; null when the line describes an
    /// object.
    /// </summary>
    static string? FieldName(string text)
    {
        int equals = text.IndexOf('=');
        var left = (equals < 0 ? text : text[..equals]).Trim();
        int dot = left.LastIndexOf('.');
        // "Label.m_text = x" gives "Label.m_text", because a lowercase letter follows the last dot
        // and no space stands before the equals sign. "Row.Title" gives null and is read as an
        // object. In ".m_text" the path is empty, which means the owner itself.
        return dot >= 0 && dot + 1 < left.Length && left.IndexOf(' ') < 0 && char.IsAsciiLetterLower(left[dot + 1])
            ? left : null;
    }

    void ReadComponent(TemplateLine line, SceneObject owner)
    {
        // There is at least one word: the line was trimmed at its end, so something other than a
        // space follows the "+ ".
        var words = line.Text[2..].Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (m_types.Find(words[0]) is not { } type)
        {
            Report(line.Number, m_types.IsDouble(words[0])
                ? $"two components are called {words[0]}; expected the full name"
                : $"no component is called {words[0]}");
            return;
        }
        var component = owner.Add(type);
        foreach (var word in words.Skip(1))
        {
            if (word == "off") component.Enabled = false;
            else Report(line.Number, $"\"{word}\" says nothing about a component; expected off");
        }
        // Each line below a component is a field of it and needs no path. The component is
        // captured, so no search by name happens later.
        m_fillings.Add(() =>
        {
            foreach (var field in line.Below) FillField(component, field, field.Text);
        });
    }

    // Fields and events

    void ChangeField(TemplateLine line, SceneObject owner, string name)
    {
        int dot = name.LastIndexOf('.');
        var place = name[..dot];
        var field = name[(dot + 1)..];
        // "Title:TextLabel.m_size" gives the place "Title:TextLabel" and the field "m_size"; the
        // class name then limits the search to components of exactly that type. Without a class,
        // the first component that has the field is taken.
        if (FindObject(owner, place, out var className) is not { } target)
        {
            Report(line.Number, $"\"{place}\" isn't there");
            return;
        }
        foreach (var component in target.Components)
            if ((className == null || component.GetType().Name == className)
                && FieldFiller.Find(component.GetType(), field) != null)
            {
                // The name stands at the start of the line, so the dot has the same index in both,
                // and the filler gets "m_size = ..." without the path, just as for a line below a
                // component.
                FillField(component, line, line.Text[(dot + 1)..]);
                return;
            }
        Report(line.Number, $"no component of \"{target.Name}\" has a template field {field}");
    }

    void FillField(Component component, TemplateLine line, string text) =>
        new FieldFiller(m_top, m_types, m_assets, Report).Fill(component, line, text);

    void BindEvent(TemplateLine line, SceneObject owner)
    {
        var (left, right) = Split(line.Text, " -> ");
        int dot = left.LastIndexOf('.');
        var eventName = left[(dot + 1)..];
        // Without a dot the whole left side is the event's name and the owner is its source. So
        // the source can be null only when there is a dot, which the message below relies on.
        var source = dot < 0 ? owner : FindObject(owner, left[..dot], out _);
        if (source == null)
        {
            Report(line.Number, $"\"{left[..dot]}\" isn't there");
            return;
        }
        // For "clicked", each component is asked for a field "m_clicked" first and then for
        // "clicked". The first value that is an event wins, in the order of the components.
        var bound = source.Components
            .Select(component => (FieldFiller.Find(component.GetType(), "m_" + eventName)
                ?? FieldFiller.Find(component.GetType(), eventName))?.GetValue(component))
            .FirstOrDefault(EventBinder.IsEvent);
        if (bound == null)
        {
            Report(line.Number, $"nothing on \"{source.Name}\" has an event {eventName}");
            return;
        }
        EventBinder.Bind(m_top, bound, line, right, Report);
    }

    /// <summary>
    /// Finds the object that "Path:Class" names, seen from another; an empty path is the object itself.
    /// </summary>
    internal static SceneObject? FindObject(SceneObject from, string place, out string? className)
    {
        int colon = place.IndexOf(':');
        className = colon < 0 ? null : place[(colon + 1)..];
        var path = colon < 0 ? place : place[..colon];
        return path is "" or "." ? from : from.Find(path);
    }

    static (string Left, string Right) Split(string text, string by)
    {
        // The separator must occur in the text, or the slice throws; BindEvent is queued only for
        // lines that contain it. The first one counts, so "a -> b -> c" gives "a" and "b -> c".
        int place = text.IndexOf(by, StringComparison.Ordinal);
        return (text[..place].Trim(), text[(place + by.Length)..].Trim());
    }
}
