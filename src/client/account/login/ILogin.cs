using System.Collections;

namespace kvo.client.account;

/// <summary>One attempt to log in. It can be used once; each further attempt needs a new object.</summary>
public interface ILogin
{
    LoginState State { get; }

    /// <summary>Logs in. <see cref="State"/> has the result when the routine has ended.</summary>
    IEnumerator Start();
}
