using System.Collections;

namespace kvo.client.account;

/// <summary>One attempt to sign in. It runs once; the next attempt is a new object.</summary>
public interface ILogin
{
    LoginState State { get; }

    /// <summary>Signs in. Read <see cref="State"/> when the routine has ended.</summary>
    IEnumerator Start();
}
