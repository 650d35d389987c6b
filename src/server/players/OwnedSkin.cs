/*
 * Names a skin by its card and number, which together form its key in PlayerState.
 */
namespace kvo.server.players;

public sealed class OwnedSkin
{
    public int Card;
    public int Skin;
}
