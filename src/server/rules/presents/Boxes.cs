/*
 * Builds the two lists that the present rules cut into pages. Waiting turns unexpired presents
 * into messages, and Opened writes each archived present as JSON text through Write. Both are lazy
 * queries, so they read the player's state only when they are enumerated.
 */
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;
using kvo.api;
using kvo.server.players;

namespace kvo.server.rules.presents;

/// <summary>The present box and the list of received presents, newest first.</summary>
static class Boxes
{
    public const string Main = "main";

    /// <summary>
    /// The default encoder writes letters outside ASCII as escapes; this one keeps them as they
    /// are.
    /// </summary>
    static readonly JsonSerializerOptions Readable = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    /// <summary>
    /// Reverse gives newest first only while Presents is kept in order of arrival. Expired presents
    /// are skipped here, not removed.
    /// </summary>
    public static IEnumerable<MessageItem> Waiting(this Call call) =>
        call.Player.Presents.Where(present => !call.IsOver(present.ExpiresAt)).Reverse().Select(present =>
            new MessageItem(Main, present.No, present.Message, new ResourceOrder(present.Rid, present.Count),
                present.Tags, present.ReceivedAt, present.ExpiresAt));

    /// <summary>
    /// Presents with the same opening time are ordered by number, the higher one first.
    /// </summary>
    public static IEnumerable<MessageArchive> Opened(this Call call) =>
        call.Player.OpenedPresents
            .OrderByDescending(present => present.OpenedAt).ThenByDescending(present => present.No)
            .Select(present => new MessageArchive(0, Write(present), present.OpenedAt, 0));

    /// <summary>The keys have the spelling that clients read.</summary>
    static string Write(Present present) => new JsonObject
    {
        ["inbox"] = Main,
        ["no"] = present.No,
        ["message"] = present.Message,
        ["reward"] = new JsonObject { ["rid"] = present.Rid, ["val"] = present.Count },
        ["tags"] = new JsonArray([.. present.Tags.Select(tag => (JsonNode)tag)]),
        ["recevie_at"] = present.ReceivedAt,
        ["open_at"] = present.OpenedAt,
        ["expire_at"] = present.ExpiresAt,
    }.ToJsonString(Readable);
}
