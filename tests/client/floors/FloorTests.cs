using static kvo.client.ui.WindowStateManager;

namespace kvo.client.tests.floors;

/// <summary>
/// The client's floors: a file may use what lies on its own floor and below. The screens are on the highest floor and
/// know each other only by the commands that lead to them, and scenes by their <c>.Entry.cs</c>. References are read
/// from the built program, and those to constants from the sources.
/// </summary>
/// <remarks>
/// Red? Move the file to the floor where it belongs, or let the one above hand down what is needed, as
/// <c>GameStart</c> does.
/// </remarks>
public sealed class FloorTests
{
    const string Sources = "src/client/";

    /// <summary>
    /// From the lowest to the highest. "flow" holds what all screens share, and leads from one to another.
    /// </summary>
    static readonly string[] Floors = ["base", "ui", "player", "net", "flow"];
    static readonly string[] Screens =
        ["home", "units", "quest", "shop", "gacha", "friends", "events", "account", "battle"];

    [Fact]
    public void Code_uses_only_its_own_floor_and_lower_ones_and_screens_only_the_commands_of_others()
    {
        var client = typeof(SceneChanger).Assembly;
        var complaints = References.Of(client.Location)
            .Where(static use => use.User.Contains(Sources) && use.Used.Contains(Sources))
            .Select(use => (User: PlaceOf(use.User), Used: PlaceOf(use.Used), use.Type))
            .Where(use => !IsAllowed(use.User, use.Used, client.GetType(use.Type)!))
            .Select(static use => $"{use.User} uses {use.Type.Split('.')[^1]} of {use.Used}")
            .Distinct().Order().ToArray();

        Assert.True(complaints.Length == 0, string.Join('\n', complaints));
    }

    [Theory]
    [InlineData("player/UserData.cs", "base/loading/GeneralResourceLoader.cs", typeof(GeneralResourceLoader), true)]
    [InlineData("base/loading/GeneralResourceLoader.cs", "ui/pages/WindowPage.cs", typeof(WindowPage), false)]
    [InlineData("net/frontdoor/ServerAccessManager.cs", "flow/header/cHeader.cs", typeof(cHeader), false)]
    [InlineData("shop/Page.cs", "shop/ShopStateController.cs", typeof(ShopStateController), true)]
    [InlineData("quest/Page.cs", "shop/ShopStateController.cs", typeof(ShopStateController), false)]
    [InlineData("quest/Page.cs", "shop/ShopStateController.cs", typeof(ShopStateController.StateCmd), true)]
    [InlineData("flow/header/cFooter.cs", "units/UnitStateController.cs", typeof(UnitStateController.MainState), true)]
    [InlineData("quest/Page.cs", "battle/GameScene.Entry.cs", typeof(GameScene), true)]
    [InlineData("quest/Page.cs", "battle/GameScene.cs", typeof(GameScene), false)]
    [InlineData("ui/pages/WindowPage.cs", "units/UnitStateController.cs", typeof(UnitStateController.StateCmd), false)]
    public void A_floor_may_use_itself_and_lower_floors(string user, string used, Type type, bool isAllowed) =>
        Assert.Equal(isAllowed, IsAllowed(user, used, type));

    [Fact]
    public void Every_kind_of_reference_between_files_is_found()
    {
        var uses = References.Of(typeof(FloorTests).Assembly.Location)
            .Where(static use => Path.GetFileName(use.User) == "Probe.cs"
                && Path.GetFileName(use.Used) == "ProbeTargets.cs")
            .Select(static use => use.Type.Split('.')[^1]);

        Assert.Equal(["Base", "Called", "Cast", "Caught", "Constants", "Field", "Generic`1", "InGeneric", "InLambda",
            "Kind", "Local", "Parameter", "Shape"], uses.Distinct().Order());
    }

    static bool IsAllowed(string user, string used, Type type)
    {
        string from = RoomOf(user), to = RoomOf(used);
        return from == to || FloorOf(to) < FloorOf(from) || FloorOf(from) >= FloorOf("flow")
            && (IsCommand(type) || used.EndsWith(".Entry.cs", StringComparison.Ordinal));
    }

    /// <summary>Whether the type is a command that leads to a screen.</summary>
    static bool IsCommand(Type type) =>
        type.IsSubclassOf(typeof(SceneStateCmd)) || type is { IsEnum: true, IsNested: true };

    static int FloorOf(string room)
    {
        int floor = Array.IndexOf(Floors, room);
        if (floor < 0) Assert.Contains(room, Screens);
        return floor < 0 ? Floors.Length : floor;
    }

    static string RoomOf(string place) => place.Split('/')[0];
    static string PlaceOf(string file) =>
        file[(file.LastIndexOf(Sources, StringComparison.Ordinal) + Sources.Length)..];
}
