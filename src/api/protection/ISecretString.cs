namespace kvo.api.protection;

/// <summary>A secret that is only turned into text where it is needed.</summary>
public interface ISecretString
{
    string Restore();
}
