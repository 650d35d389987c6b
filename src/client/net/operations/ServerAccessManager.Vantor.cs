using ServerData;

namespace kvo.client.net;

/// <summary>Another store has accounts of its own. They don't exist on this platform.</summary>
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
