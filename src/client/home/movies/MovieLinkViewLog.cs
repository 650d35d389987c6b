/*
 * Binds the shared ViewLog to the save kind for films.
 */
namespace kvo.client.home;

public sealed class MovieLinkViewLog() : ViewLog(cSaveUtl.SaveKind.ViewMovieIds)
{
    public static MovieLinkViewLog Load() => new();
}
