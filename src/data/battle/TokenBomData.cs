namespace kvo.database;

/// <summary>How a support unit comes onto the field.</summary>
public sealed class TokenBomData : cTokenData;
