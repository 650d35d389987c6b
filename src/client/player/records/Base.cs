/*
 * Reads the saved user id once, at construction; without one it's empty.
 */
namespace ServerData;

public abstract class Base
{
    public string playerId = cSaveUtl.Load(cSaveUtl.SaveKind.UserId, "") ?? "";
}
