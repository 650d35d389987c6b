namespace kvo.engine.text;

/// <summary>
/// Decides where a line can end. Between Japanese letters that is possible nearly everywhere, inside of western words
/// and numbers nowhere. Closing marks, small kana and the long-vowel sign never begin a line, opening marks never end
/// one.
/// </summary>
static class LineBreaks
{
    const string NeverFirst =
        "、。，．・：；？！゛゜ヽヾゝゞ々ー）］｝〕〉》」』】〙〗〟’”｠»ぁぃぅぇぉっゃゅょゎゕゖァィゥェォッャュョヮヵヶ"
        + "｡｣､･ｧｨｩｪｫｬｭｮｯｰﾞﾟ‐゠–〜～‼⁇⁈⁉%％)]},.!?:;…‥";
    const string NeverLast = "（［｛〔〈《「『【〘〖〝‘“｟«｢([{￥＄$¥\\";
    const string NeverParted = "…‥―—";

    static readonly HashSet<int> First = [.. NeverFirst.Select(static letter => (int)letter)];
    static readonly HashSet<int> Last = [.. NeverLast.Select(static letter => (int)letter)];

    public static bool IsBlank(int letter) => letter is ' ' or '\u3000' or '\t';

    /// <summary>Whether a line may end between two neighbours.</summary>
    public static bool IsAllowed(int left, int right)
    {
        // Spaces may extend beyond the end of their line.
        if (IsBlank(right)) return false;
        // A number belongs to the word before it, as in "Lv 20".
        if (left == ' ' && right is >= '0' and <= '9') return false;
        if (IsBlank(left)) return true;
        if (First.Contains(right) || Last.Contains(left)) return false;
        if (left == right && NeverParted.Contains((char)left)) return false;

        // A hyphen separates words, but a minus belongs to its number.
        return left == '-' && char.IsLetter((char)right) || !IsWestern(left) || !IsWestern(right);
    }

    /// <summary>
    /// Whether a phrase probably ends between two letters. Japanese words begin with kanji, katakana or a number, and
    /// particles are hiragana. Only お and ご belong to the word after them.
    /// </summary>
    public static bool IsPhrase(int left, int right) =>
        IsBlank(left) || "、。！？」』）".Contains((char)left)
        || IsHiragana(left) && !IsHiragana(right) && !"おご".Contains((char)left);

    static bool IsHiragana(int letter) => letter is >= 0x3041 and <= 0x309F;

    static bool IsWestern(int letter) => letter < 0x2E80 && letter is not (>= 0x2190 and < 0x2800);
}
