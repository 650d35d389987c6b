/*
 * Tests how cards of units are linked into classes and how a card shapes its figure on the screen.
 * The base class loads five unit cards, and the tests query them through GameDataFactory.
 */
using kvo.engine.drawing;
using static kvo.client.tests.player.SmallWorld;

namespace kvo.client.tests.player;

/// <summary>
/// Cards 1, 2 and 3 form a chain that ends with the next id 0, while 4 and 5 point at each other.
/// </summary>
public sealed class CardTests() : PlayerTest(
    [.. Tables, Unit(Class(1, 2)), Unit(Class(2, 3)), Unit(Class(3, 0)), Unit(Class(4, 5)), Unit(Class(5, 4))])
{
    static cUnitCard Class(int id, int next)
    {
        var card = Card(id);
        card.nextId = next;
        return card;
    }

    [Fact]
    public void The_earlier_and_later_cards_of_a_unit_are_found()
    {
        var factory = GameDataFactory.Instance;
        Assert.Equal([2, 1], factory.GetBeforeClassIds(3));
        // Card 1 has no earlier card, so the list passed in comes back with only its own 9.
        Assert.Equal([9], factory.GetBeforeClassIds(1, [9]));
        Assert.Equal([2, 3], factory.GetAfterClassIds(1));
        Assert.Empty(factory.GetAfterClassIds(3));
        // Cards that form a ring end after one round.
        Assert.Equal([5, 4], factory.GetAfterClassIds(4));

        Assert.Equal(3, factory.GetUnitCard(3, eBattleObjectType.Player)!.familyId);
        Assert.Null(factory.GetUnitCard(3, eBattleObjectType.Enemy));
    }

    [Fact]
    public void A_figure_has_the_size_and_the_direction_of_its_card()
    {
        var card = GameDataFactory.Instance.GetUnitCard(1, eBattleObjectType.Player)!;
        card.drawSize = 150;
        card.lookReversed = true;
        var body = new SceneObject("Figure");
        SpriteView[] parts =
            [.. ((string[])["0", "1", "body"]).Select(name => new SceneObject(name, body).Add<SpriteView>())];
        var figure = GeneralDrawObject.CreateGeneral(body);

        cFigureFactoryExpand.SetupDrawCharacter(GameDataFactory.Instance.CreatePlayerData(1)!, figure,
            isIncrement: false);
        // A size of 150 gives the scale 1.5, and the reversed look turns the sign of x only.
        Assert.Equal(new Vector3(-1.5f, 1.5f, 0f), figure.Place.LocalScale);
        Assert.Equal([0, 0, 0], parts.Select(static part => part.Order));

        cFigureFactoryExpand.AdjustOrderInLayer(figure, 1920, isIncrement: true);
        // Added to the base 1920, part "0" gets 1, and "1" and "body" get 2 each.
        Assert.Equal([1921, 1922, 1922], parts.Select(static part => part.Order));
    }
}
