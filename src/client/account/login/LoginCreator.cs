/*
 * Chooses the login class; each call returns a new, unused object.
 */
namespace kvo.client.account;

public static class LoginCreator
{
    public static ILogin Create() => new StoreLogin();
}
