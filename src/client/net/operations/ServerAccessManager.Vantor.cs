using ServerData;

namespace kvo.client.net;

/// <summary>Accounts of another store, which don't exist on this platform.</summary>
public sealed partial class ServerAccessManager
{
    public static Routine? VantorLogin(Action<ResponseDataBase>? onSuccess, Action<Exception>? onError)
    {
        onError?.Invoke(new PlatformNotSupportedException("VANTORログインに対応してないプラットフォームです。"));
        return null;
    }

    public static Routine? GetVantorNickname() =>
        throw new PlatformNotSupportedException("VANTORニックネームが存在しないラットフォームです。");
}
