namespace kvo.api.protection;

/// <summary>A secret that turns back into text only where it is used.</summary>
public interface ISecretString
{
    string Restore();
}
