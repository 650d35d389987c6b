/*
 * Sets fields by reflection from the lines of a template. Fill splits a line into name and value,
 * and Value chooses between a list, a single value and a record in the lines below; records lead
 * back to Fill, so nesting has no fixed depth. Readers of single values throw a FormatException,
 * which the nearest Fill reports with its line number. That field then keeps its old value, and
 * the remaining lines are still read.
 */
using System.Collections;
using System.Reflection;
using kvo.engine.timelines;

namespace kvo.engine.templates;

/// <summary>
/// Fills the template fields of a component from text. A value stands behind "="; a record or a list may also stand
/// in the lines below, one field or one "- " entry a line.
/// </summary>
sealed class FieldFiller(SceneObject top, ComponentTypes types, ITemplateAssets assets, Action<int, string> report)
{
    /// <summary>Finds a template field by its name, private ones of base classes too.</summary>
    public static FieldInfo? Find(Type type, string name) =>
        Array.Find(TreeCopier.FieldsOf(type), field => field.Name == name);

    /// <summary>
    /// The text is passed apart from the line because several fields can share one line. The line
    /// gives the number for reports and the lines below.
    /// </summary>
    public void Fill(object target, TemplateLine line, string text)
    {
        int arrow = text.IndexOf(" -> ", StringComparison.Ordinal);
        // An arrow is looked for first, since a binding may hold "=" itself: "m_click ->
        // A:Menu.Show(a=b)" has the name m_click.
        int equals = arrow < 0 ? text.IndexOf('=') : arrow;
        var name = (equals < 0 ? text : text[..equals]).Trim();
        var value = equals < 0 ? null : text[(equals + 1)..].Trim();
        if (Find(target.GetType(), name) is not { } field)
        {
            report(line.Number, $"{target.GetType().Name} has no template field {name}");
            return;
        }
        // The event object must already be in the field. It is bound in place, and the field
        // itself isn't set.
        if (arrow >= 0 && field.GetValue(target) is { } bound && EventBinder.IsEvent(bound))
        {
            EventBinder.Bind(top, bound, line, text[(arrow + 4)..].Trim(), report);
            return;
        }
        // Value throws before SetValue runs, so a fault leaves the field alone. The message
        // continues the name, as in: m_size is "a"; expected 2 numbers.
        try { field.SetValue(target, Value(field.FieldType, value, line, field.GetValue(target))); }
        catch (FormatException error) { report(line.Number, $"{name} is {error.Message}"); }
    }

    /// <summary>
    /// A null text means that the line had no "=", so the value stands in the lines below.
    /// </summary>
    object? Value(Type type, string? text, TemplateLine line, object? old)
    {
        if (ElementType(type) is { } element)
        {
            // Brackets hold a list together where commas already separate the fields of an entry.
            var entries = text == null ? Below(element, line)
                : TextList.Split(text is ['(', .., ')'] && ElementIsPlain(element) ? text[1..^1] : text)
                    .ConvertAll(entry => Single(element, entry, line));
            // An ease shapes the motion that begins at its key. Nothing follows the last key, so
            // the whole list is refused.
            if (entries is [.., Key { Ease: not Ease.Linear } last])
                throw Wrong($"{last.Ease}", "it at the key where the motion begins, not at the last one");

            return ToList(type, element, entries);
        }
        if (text != null) return Single(type, text, line);

        // A record that is already there is filled further, so fields that no line names keep
        // their values. A struct is changed in its box, which Fill then writes back to the field.
        object record = old ?? Activator.CreateInstance(type, nonPublic: true)!;
        foreach (var below in line.Below) Fill(record, below, below.Text);
        return record;
    }

    /// <summary>
    /// A line without "- " is reported and skipped. A plain entry that can't be read throws
    /// instead, and so gives up the whole list.
    /// </summary>
    List<object?> Below(Type element, TemplateLine line)
    {
        var entries = new List<object?>();
        foreach (var below in line.Below)
        {
            if (!below.Text.StartsWith("- ", StringComparison.Ordinal))
            {
                report(below.Number, $"\"{below.Text}\" is no entry; expected one that begins with \"- \"");
                continue;
            }
            // An entry whose class can't be made comes back as null and is added too, so later
            // entries keep their positions.
            entries.Add(Entry(element, below, below.Text[2..].Trim()));
        }
        return entries;
    }

    /// <summary>
    /// Reads an entry such as "- m_id = 1, m_label = A:TextLabel", with further fields below; with "ClassName" in front
    /// where the list holds several classes.
    /// </summary>
    object? Entry(Type element, TemplateLine line, string text)
    {
        if (!IsRecord(element)) return Single(element, text, line);

        // Both are passed by reference: a class name in front narrows the element type and is cut
        // from the text, so that only fields remain.
        var record = NewRecord(ref element, ref text, line);
        if (record == null) return null;

        if (text.Length > 0)
            foreach (var field in TextList.Split(text)) Fill(record, new TemplateLine(line.Number, 0, field), field);
        foreach (var below in line.Below) Fill(record, below, below.Text);
        return record;
    }

    /// <summary>
    /// Makes the object for an entry, or reports and returns null. With "Fade, m_time = 2" it looks
    /// for a class Fade and leaves "m_time = 2" as the text.
    /// </summary>
    object? NewRecord(ref Type element, ref string text, TemplateLine line)
    {
        int end = text.IndexOfAny([' ', ',', '=']);
        var first = end < 0 ? text : text[..end];
        // The first word is a class name only if it can't be a field: it has no "m_" in front, and
        // the element type has no template field of that name.
        if (first.Length > 0 && !first.StartsWith("m_", StringComparison.Ordinal) && Find(element, first) == null)
        {
            // A lambda can't capture a ref parameter, hence the copy.
            var wanted = element;
            // The element type's own assembly is searched first, then those of the component
            // classes. The first class with this plain name that fits wins.
            var derived = wanted.Assembly.GetTypes()
                .Concat(types.All.Select(static type => type.Assembly).Distinct()
                    .SelectMany(static assembly => assembly.GetTypes()))
                .FirstOrDefault(type => type.Name == first && type.IsAssignableTo(wanted) && !type.IsAbstract);
            if (derived == null)
            {
                report(line.Number, $"no kind of {wanted.Name} is called {first}");
                return null;
            }
            element = derived;
            text = text[first.Length..].TrimStart(' ', ',');
        }
        if (!element.IsAbstract) return Activator.CreateInstance(element, nonPublic: true);

        report(line.Number, $"an entry says first which kind of {element.Name} it is");
        return null;
    }

    /// <summary>
    /// The order of the tests matters: bool is primitive but has its own words, and whatever is
    /// left near the end is looked up as an asset unless it is a record.
    /// </summary>
    object? Single(Type type, string text, TemplateLine line)
    {
        // A nullable number is read like the plain one, so "none" gives null for reference types
        // only. In quotes, "none" is an ordinary text.
        if (Nullable.GetUnderlyingType(type) is { } inner) type = inner;
        if (text == "none" && !type.IsValueType) return null;
        if (type == typeof(string))
            return TextList.IsWhole(text)
                ? TextList.Unquote(text) : throw Wrong(text, "one text, whose quotes end with it");
        if (type == typeof(bool))
            return text switch
            {
                "true" or "yes" => true,
                "false" or "no" => false,
                _ => throw Wrong(text, "yes or no")
            };
        if (type.IsEnum)
            return char.IsLetter(text.FirstOrDefault()) && Enum.TryParse(type, text.Replace('|', ','), out var named)
                ? named : throw Wrong(text, string.Join(", ", Enum.GetNames(type).Take(12)));
        if (type.IsPrimitive) return Number(type, text);
        if (type == typeof(Color)) return Color.Parse(text);
        if (type == typeof(Vector2))
            return Numbers(text, 2) is [var x, var y] ? new Vector2(x, y) : throw Wrong(text, "two numbers");
        if (type == typeof(Vector3))
            return Numbers(text, 3) is [var x3, var y3, var z3]
                ? new Vector3(x3, y3, z3) : throw Wrong(text, "three numbers");
        if (type == typeof(Rect))
            return Numbers(text, 4) is [var x4, var y4, var w, var h]
                ? new Rect(x4, y4, w, h) : throw Wrong(text, "four numbers");
        if (type == typeof(SceneObject)) return Object(text);
        if (type == typeof(Placement)) return Object(text).Place;
        if (type.IsAssignableTo(typeof(Component)) || type.IsInterface) return FindComponent(type, text);
        if (type.IsValueType && type.GetMethod("Parse", [typeof(string)]) is { } parse) return Parsed(parse, text);
        if (type.IsAssignableTo(typeof(IAsset)) || !IsRecord(type))
            return assets.FindAsset(type, TextList.Unquote(text))
                ?? throw Wrong(text, $"the path of a {type.Name} that exists");

        // Braces make a new record, whereas lines below a field without "=" fill the present one.
        return text is ['{', .., '}']
            ? Entry(type, line, text[1..^1].Trim()) : throw Wrong(text, $"the fields of a {type.Name} in braces");
    }

    /// <summary>
    /// An object of this template goes before another template with the same path.
    /// </summary>
    SceneObject Object(string text)
    {
        var path = TextList.Unquote(text);
        if (TemplateReader.FindObject(top, path, out _) is { } found) return found;
        // The field gets the whole template, to copy it later.
        return assets.FindTemplate(path) ?? throw Wrong(text, "an object of this template or another template's path");
    }

    object FindComponent(Type type, string text)
    {
        var target = TemplateReader.FindObject(top, text, out var className);
        if (target == null && assets.FindTemplate(text) is { } other) target = other;
        if (target == null) throw Wrong(text, $"a {type.Name} of this template");

        // A class name has to be that of the component's own class here. The name of a base class
        // finds nothing, unlike in EventBinder.
        foreach (var component in target.Components)
            if (type.IsInstanceOfType(component) && (className == null || component.GetType().Name == className))
                return component;
        throw Wrong(text, $"an object with a {type.Name}");
    }

    /// <summary>
    /// Reflection wraps what Parse throws. The FormatException is taken out again, because Fill
    /// catches only that.
    /// </summary>
    static object? Parsed(MethodInfo parse, string text)
    {
        try { return parse.Invoke(null, [text]); }
        catch (TargetInvocationException error) when (error.InnerException is FormatException fault) { throw fault; }
    }

    /// <summary>Whether the text of an entry never begins with a bracket of its own.</summary>
    static bool ElementIsPlain(Type element) =>
        element != typeof(Vector2) && element != typeof(Vector3) && element != typeof(Rect);

    /// <summary>
    /// Numbers outside the type's range are faults like any other: 300 for a byte overflows and is
    /// reported, not cut off.
    /// </summary>
    static object Number(Type type, string text)
    {
        try { return Convert.ChangeType(text, type); }
        catch (Exception error) when (error is FormatException or OverflowException)
        {
            throw Wrong(text, $"a number ({type.Name})");
        }
    }

    /// <summary>
    /// Brackets are optional: "(1, 2)" and "1, 2" both give 1 and 2. Another count than the wanted
    /// one throws.
    /// </summary>
    static float[] Numbers(string text, int count)
    {
        var parts = text.Trim('(', ')').Split(',', StringSplitOptions.TrimEntries);
        if (parts.Length != count) throw Wrong(text, $"{count} numbers");

        return Array.ConvertAll(parts, static part => (float)Number(typeof(float), part));
    }

    /// <summary>
    /// Quotes at the ends are removed first, so that a quoted text isn't shown with two pairs.
    /// </summary>
    static FormatException Wrong(string text, string expected) => new($"\"{text.Trim('"')}\"; expected {expected}");

    /// <summary>Whether a template names the fields of such a value. Small values are written as a whole.</summary>
    internal static bool IsRecord(Type type) =>
        type.IsClass && type != typeof(string) && type != typeof(SceneObject) && type != typeof(Placement)
            && !type.IsAssignableTo(typeof(Component)) && !type.IsAssignableTo(typeof(IAsset));

    /// <summary>
    /// Null means that the type isn't read as a list; arrays and List are the two kinds that are.
    /// </summary>
    static Type? ElementType(Type type) =>
        type.IsArray ? type.GetElementType()
        : type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>)
        ? type.GetGenericArguments()[0] : null;

    /// <summary>
    /// The result is a new collection that replaces the one in the field, so entries from before
    /// don't remain.
    /// </summary>
    static object ToList(Type type, Type element, List<object?> entries)
    {
        if (type.IsArray)
        {
            var array = Array.CreateInstance(element, entries.Count);
            for (int i = 0; i < entries.Count; i++) array.SetValue(entries[i], i);
            return array;
        }
        var list = (IList)Activator.CreateInstance(type)!;
        foreach (var entry in entries) list.Add(entry);
        return list;
    }
}
