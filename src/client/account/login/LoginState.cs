/*
 * Names the stages of a login; StoreLogin starts only from CanStart.
 */
namespace kvo.client.account;

public enum LoginState { CanStart = 0, Running = 1, Success = 2, Failure = 3 }
