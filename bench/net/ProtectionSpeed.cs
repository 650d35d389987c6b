using System.Security.Cryptography;
using kvo.api;
using kvo.api.protection;

namespace kvo.bench.net;

/// <summary>
/// How much of a frame a protected call needs when it is sent and when its reply arrives. Most of that is the
/// calculation of a new key for each body.
/// </summary>
sealed class ProtectionSpeed : Measurement
{
    const string Password = "kdfp of the login";
    static readonly ProtectionSettings Settings = new();

    public override IEnumerable<Result> Run()
    {
        var cipher = new AesCrypt(new SecretString(Password), Settings);
        byte[] request = KvoSerializer.Serialize(new KvoGetItemListRequest(100));
        byte[] items = KvoSerializer.Serialize(new GetItemListResponse200Data(
            [.. Enumerable.Range(1, 100).Select(static id => new ItemStack($"item.equip.{id}", id))], "next"));
        // Two replies take turns, because the latest key is remembered and those of another server are always new.
        byte[][] answers = [cipher.Encrypt(items), cipher.Encrypt(items)];
        int read = 0;

        yield return new("protecting a request", Fastest(() => cipher.Encrypt(request)) * 1000, "ms", Most: 6);
        yield return new("protecting a request, its key being 1", Ratio(() => cipher.Encrypt(request), DeriveKey),
            "", Most: 1.5);
        yield return new("reading a page of items, its key being 1",
            Ratio(() => KvoSerializer.Deserialize<GetItemListResponse200Data>(cipher.Decrypt(answers[read++ % 2])),
                DeriveKey),
            "", Most: 1.5);
    }

    static void DeriveKey() =>
        Rfc2898DeriveBytes.Pbkdf2(Password, new byte[Settings.AesSaltBytes], Settings.AesKeyRounds,
            HashAlgorithmName.SHA1, Settings.AesKeyBits / 8);
}
