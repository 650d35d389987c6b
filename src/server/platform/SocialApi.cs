/*
 * Answers social requests: Answer matches the method and the path's parts in one switch, and a
 * helper returns a status with a JSON text. Friends, ignored ids, inboxes, activities and notes
 * are read from and written to the Member objects, while the texts live in a dictionary of this
 * object and last as long as it does. Answer holds one lock around the whole switch, so the
 * helpers rely on it and take none themselves. Pictures only makes addresses; the images come from
 * Draw, which works without the lock and changes nothing.
 */
using System.Net;
using System.Text.Json;
using kvo.server.accounts;
using Microsoft.AspNetCore.Http;

namespace kvo.server.platform;

/// <summary>
/// What members see of each other: profiles, messages, activities, texts, pictures, and whom they ignore. Each also
/// has values of the game. Anything that doesn't exist is answered with 404.
/// </summary>
sealed class SocialApi(IReadOnlyList<Member> members, string gameId, TimeProvider clock)
{
    static readonly (int, string) Done = (StatusCodes.Status200OK, "{}");
    /// <summary>
    /// Also the reply when a caller is needed but unknown, and when a text belongs to somebody
    /// else, so neither can be told from a wrong path.
    /// </summary>
    static readonly (int, string) Missing = (StatusCodes.Status404NotFound, "{}");
    static readonly (int, string) NotForGuests = (StatusCodes.Status405MethodNotAllowed, "{}");

    /// <summary>The sizes of pictures by name.</summary>
    static readonly Dictionary<string, int> Sizes = new(StringComparer.OrdinalIgnoreCase)
    {
        ["small"] = 25,
        ["normal"] = 50,
        ["large"] = 100,
        ["huge"] = 200,
    };

    /// <summary>
    /// Guards m_texts and the collections of the members that requests change here.
    /// </summary>
    readonly Lock m_gate = new();
    readonly Dictionary<string, PlatformText> m_texts = [];

    /// <param name="caller">The id of the member who sends the request, or for whom the game sends it; empty when
    /// there is none.</param>
    /// <param name="path">The parts of the path below the social API's address.</param>
    public (int Status, string Reply) Answer(HttpRequest request, string caller, string[] path, string body)
    {
        var me = Find(caller);
        var query = request.Query;
        lock (m_gate)
        {
            // The order of the arms decides who may do what. Those before the null check need no
            // caller, those between it and the guest check are open to guests, and the rest are
            // for full members. A guest who posts to an unknown path therefore gets 405, a full
            // member 404.
            return (request.Method, path) switch
            {
                ("GET", ["people", var guid, "@self"]) => People(Find(guid == "@me" ? caller : guid), query),
                ("GET", ["people", var guid, "@friends", .. var rest]) =>
                    Friends(Find(guid == "@me" ? caller : guid), rest.FirstOrDefault(), query),
                ("GET", ["blocklist", var guid, "@all", .. var rest]) =>
                    Ignored(Find(guid == "@me" ? caller : guid), rest.FirstOrDefault(), query),
                ("GET", ["thumbnail", "@app", var ids]) => Pictures(ids.Split(','), request),
                ("GET", ["inspection", "@app", var ids]) => Json(ids.Split(',').Select(m_texts.GetValueOrDefault)
                    .Where(static text => text != null)),
                (_, _) when me == null => Missing,
                (_, ["appdata", "@me", "@self", "@app"]) => Notes(me, request.Method, body),
                ("DELETE", ["inspection", "@app", var ids]) => DeleteTexts(me, ids.Split(',')),
                (_, _) when me.IsGuest => NotForGuests,
                ("POST", ["messages", "@me", "@outbox"]) => Send(body),
                ("POST", ["activities", "@me", "@self", _]) => PostActivity(me, body),
                ("POST", ["inspection", "@app"]) => AddText(me, body),
                ("PUT", ["inspection", "@app", var id]) => ChangeText(me, id, body),
                _ => Missing,
            };
        }
    }

    /// <param name="path">The member, and the size of the picture.</param>
    public string? Draw(string[] path)
    {
        // Parts after the size are accepted, but only a single "fit" has an effect.
        if (path is not [var id, var size, .. var rest] || Find(id) is not { } member
            || !Sizes.TryGetValue(size, out int side))
            return null;

        // In the view box of 100 a radius of 50 just touches the edges and leaves the corners
        // empty. The corners are about 70.7 from the centre, so 70 fills practically the whole
        // square.
        int radius = rest is ["fit"] ? 50 : 70;
        // Encoded because a nickname may begin with a character such as "<", which would break the
        // SVG. The nickname needs at least one character, or the range throws.
        string letter = WebUtility.HtmlEncode(member.Nickname[..1]);
        return $"""
            <svg xmlns="http://www.w3.org/2000/svg" width="{side}" height="{side}" viewBox="0 0 100 100">
              <circle cx="50" cy="50" r="{radius}" fill="#F5B83D"/>
              <text x="50" y="66" font-size="44" text-anchor="middle">{letter}</text>
            </svg>
            """;
    }

    /// <summary>
    /// Here "entry" is a single object, not a list as in the other replies.
    /// </summary>
    static (int, string) People(Member? about, IQueryCollection query) =>
        about == null ? Missing : Write(new { entry = Shown(about, query) });

    /// <summary>All members here have the game.</summary>
    (int, string) Friends(Member? about, string? only, IQueryCollection query) =>
        about == null ? Missing : Page(members.Where(member => about.Friends.Contains(member.Id)
            && (only == null || member.Id == only) && (query["filterBy"] != "hasApp" || query["filterValue"] == "true"))
            .Select(member => Shown(member, query)), query);

    static Dictionary<string, object> Shown(Member member, IQueryCollection query)
    {
        // Without "fields" the whole profile is shown. Names that the profile doesn't have are
        // left out silently.
        string[] fields = query["fields"].ToString().Split(',', StringSplitOptions.RemoveEmptyEntries);
        return member.Profile.Where(field => fields.Length == 0 || fields.Contains(field.Key)).ToDictionary();
    }

    static (int, string) Ignored(Member? about, string? only, IQueryCollection query) =>
        about == null ? Missing : Page(about.Ignored.Where(id => only == null || id == only)
            .Select(id => new { id = about.Id, blocklistId = id }), query);

    /// <summary>Older requests use other names for the two settings.</summary>
    (int, string) Pictures(string[] ids, HttpRequest request)
    {
        string size = request.Query["size"].ToString();
        bool isFitted = request.Query["fit_small"] == "on" || request.Query["fitSmall"] == "on";
        string address = $"{request.Scheme}://{request.Host}{Platform.Folder}{Platform.PictureFolder}";
        // With "LARGE" and fitting this gives "/large/fit", the parts that Draw reads after the
        // id. The size isn't checked here; Draw returns null for an unknown one.
        string end = $"/{(size == "" ? "normal" : size.ToLowerInvariant())}{(isFitted ? "/fit" : "")}";
        return Json(ids.Where(id => Find(id) != null).Select(id => new { id, url = address + id + end }));
    }

    (int, string) Send(string body)
    {
        using var message = JsonDocument.Parse(body);
        string text = message.RootElement.GetProperty("body").GetString() ?? "";
        // Unknown recipients are skipped and the reply is still 200. Somebody who is listed twice
        // gets the text twice.
        foreach (var recipient in message.RootElement.GetProperty("recipients").EnumerateArray())
            Find(recipient.GetString())?.Inbox.Add(text);
        return Done;
    }

    static (int, string) PostActivity(Member me, string body)
    {
        using var activity = JsonDocument.Parse(body);
        me.Activities.Add(activity.RootElement.GetProperty("title").GetString() ?? "");
        return Done;
    }

    static (int, string) Notes(Member me, string method, string body)
    {
        // Deleting clears all notes and then goes on into the branch for reading, so it answers
        // with an empty list.
        if (method == "DELETE") me.Notes.Clear();
        if (method is "GET" or "DELETE")
            return Json(me.Notes.Select(static note => new { key = note.Key, value = note.Value }));

        // Any other method stores one note, and an existing key gets the new value.
        using var note = JsonDocument.Parse(body);
        string key = note.RootElement.GetProperty("key").GetString() ?? "";
        string value = note.RootElement.GetProperty("value").GetString() ?? "";
        me.Notes[key] = value;
        return Json([new { key, value }]);
    }

    (int, string) AddText(Member me, string body)
    {
        string now = Now(), id = RandomText.Secret();
        // The assignment yields the new record, so the reply tells the client the id that it needs
        // for later changes. Both times are equal at first.
        return Json([m_texts[id] = new PlatformText(id, gameId, me.Id, me.Id, Words(body), now, now)]);
    }

    (int, string) ChangeText(Member me, string id, string body)
    {
        // Also false for an unknown id, so the lookup below always finds its text.
        if (!IsOwn(me, id)) return Missing;

        m_texts[id] = m_texts[id] with { data = Words(body), mtime = Now() };
        return Done;
    }

    (int, string) DeleteTexts(Member me, string[] ids)
    {
        // All ids are checked before the first removal: one foreign or unknown id means that
        // nothing is deleted.
        if (!ids.All(id => IsOwn(me, id))) return Missing;

        foreach (string id in ids) m_texts.Remove(id);
        return Done;
    }

    bool IsOwn(Member me, string id) => m_texts.GetValueOrDefault(id)?.authorId == me.Id;

    string Now() => clock.GetUtcNow().ToString("yyyy-MM-ddTHH:mm:ss");

    static string Words(string body)
    {
        using var text = JsonDocument.Parse(body);
        return text.RootElement.GetProperty("data").GetString() ?? "";
    }

    Member? Find(string? id) => members.FirstOrDefault(member => member.Id == id);

    /// <summary>
    /// Cuts one page out of the entries. With five entries, startIndex=4 and count=3 it returns one
    /// entry, totalResults 5 and itemsPerPage 3, which is the requested count and not the number
    /// returned.
    /// </summary>
    static (int, string) Page<T>(IEnumerable<T> entries, IQueryCollection query)
    {
        var all = entries.ToList();
        int start = Number("startIndex") ?? 0, count = Number("count") ?? all.Count;
        return Write(new
        {
            entry = all.Skip(start).Take(count), totalResults = all.Count, itemsPerPage = count,
            startIndex = start
        });

        // Null for a missing or unreadable number, so that the defaults apply. Negative numbers
        // become 0, so count=-1 gives an empty page.
        int? Number(string name) => int.TryParse(query[name], out int number) ? Math.Max(number, 0) : null;
    }

    static (int, string) Json<T>(IEnumerable<T> entry) => Write(new { entry });
    /// <summary>
    /// Serializing also runs the lazy queries inside the reply, which therefore happens while
    /// Answer still holds the lock.
    /// </summary>
    static (int, string) Write(object reply) => (StatusCodes.Status200OK, JsonSerializer.Serialize(reply));
}

/// <summary>A text of a member. Texts aren't checked here, so each is approved at once.</summary>
sealed record PlatformText(string textId, string appId, string authorId, string ownerId, string data, string ctime,
    string mtime)
{
    const int Completed = 1;

    /// <summary>
    /// A property because the serializer skips fields by default. The names in this record appear
    /// unchanged in the JSON.
    /// </summary>
    public int status => Completed;
}
