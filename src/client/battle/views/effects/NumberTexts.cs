namespace kvo.client.battle;

/// <summary>Numbers as texts. Small ones, which appear with every blow, are made only once.</summary>
static class NumberTexts
{
    const int Kept = 10_000;

    static readonly string?[] Texts = new string?[Kept];

    // Hot: every blow.
    public static string Of(int number) =>
        number is >= 0 and < Kept ? Texts[number] ??= Write(number) : Write(number);

    static string Write(int number) => number.ToString();
}
