/*
 * Maps types of the game to functions that build such an object from the text of a cell. The
 * functions split the text into words, leave numbers to PlainCells and names of enum members to
 * CellReader, and throw a FormatException that says what was expected. Where a value sits in a
 * field such as "m_abilityId", they set it through FieldMap.
 */
using System.Text.RegularExpressions;
using kvo.database;

namespace kvo.content.tables.cells;

/// <summary>Values that consist of several words: effects, conditions, materials, orders.</summary>
static partial class GameCells
{
    /// <summary>
    /// Pair either returns both words or throws, so the patterns with "is var" only give names to
    /// its results, and the null branches are never reached. Order and Advantage read a single
    /// item; the semicolons in their messages part several items, and aren't split here.
    /// </summary>
    public static readonly Dictionary<Type, Func<string, object>> Kinds = new()
    {
        [typeof(List<cAbilityTalent.Param>)] = ParamRows,
        [typeof(cAbilityTrigger[])] = text => text.Split(' ').Select(Condition).ToArray(),
        [typeof(RecipeBase)] = text => Pair(text, "a resource id and a number") is var (id, count)
            ? new RecipeBase { recipe = id, count = count } : null!,
        [typeof(cBuffData)] = text => Pair(text, "a buff and a number") is var (buff, amount)
            ? new cBuffData { buffType = (int)CellReader.ReadMember(typeof(eBuffType), buff), buffParam = amount }
            : null!,
        [typeof(cSortConfig)] = Order,
        [typeof(AdvantageData)] = Advantage,
        [typeof(oMapAbilityData1)] = PointAbility,
        [typeof(TalkEventBorderTable)] = text => new TalkEventBorderTable
        {
            talkEventBorders = [.. text.Split(',')
                .Select(level => new TalkEventBorder { talkEventBorder = PlainCells.Number<uint>(level, "levels") })],
        },
    };

    /// <summary>Reads rows of numbers: "15/60" are two rows with one number, "1,0" is one row with two.</summary>
    static List<cAbilityTalent.Param> ParamRows(string text) =>
        [.. text.Split('/').Select(row => new cAbilityTalent.Param
        {
            num = [.. row.Split(',').Select(number => PlainCells.Number<int>(number, "whole numbers"))],
        })];

    /// <summary>Reads a condition such as "HpRate&lt;=50", "Attribute=1,2", "AttackCount%7" or "IsBlock!=1".</summary>
    static cAbilityTrigger Condition(string text)
    {
        // The groups of "HpRate<=50" are kind "HpRate", option "<=" and numbers "50".
        var words = ConditionWords().Match(text);
        if (!words.Success) throw new FormatException($"\"{text}\" is no condition; expected one like HpRate<=50");

        var kind = CellReader.ReadMember(typeof(eTalentCondType), words.Groups["kind"].Value);
        // A plain "=" becomes no option at all, "!=" shrinks to "!", and other signs stay as they
        // are. So "Attribute=1,2" passes null with the numbers 1 and 2, "IsBlock!=1" passes "!"
        // with 1, and "AttackCount%7" passes "%" with 7.
        string option = words.Groups["option"].Value switch { "=" => "", "!=" => "!", var sign => sign };
        int[] numbers = [.. words.Groups["numbers"].Value.Split(',')
            .Select(static number => PlainCells.Number<int>(number, "whole numbers"))];
        return cAbilityTrigger.Create((int)kind, numbers, option == "" ? null : [option],
            (int)eConditionTarget.Default, null);
    }

    /// <summary>Reads one value of a sort order, such as "RouteDistance asc".</summary>
    static cSortConfig Order(string text) => text.Split(' ') is [var key, "asc" or "desc"] words
        ? new cSortConfig
        {
            type = (eSortConfigType)CellReader.ReadMember(typeof(eSortConfigType), key),
            ascendingOrder = words[1] == "asc"
        }
        : throw new FormatException("expected keys like \"IsBlock desc; RouteDistance asc\"");

    /// <summary>Reads "Advantage 3", which means strong against attribute 3.</summary>
    static AdvantageData Advantage(string text)
    {
        // There has to be exactly one space, so several ids are written "1,2"; with "1, 2" the
        // text would have three words and be refused.
        if (text.Split(' ') is not [var result, var ids])
            throw new FormatException("expected words like \"Advantage 3; Disadvantage 1,2\"");

        var advantage = new AdvantageData();
        var fields = FieldMap.Of(typeof(AdvantageData));
        // The fields are found by name at run time. If one gets another name in AdvantageData,
        // this still compiles but throws KeyNotFoundException when a cell is read.
        fields.Set(advantage, "m_advantageType", CellReader.ReadMember(typeof(CharacterType.AttributeResult), result));
        fields.Set(advantage, "m_attrIds", CellReader.Read(typeof(int[]), ids));
        return advantage;
    }

    /// <summary>Reads the number of a circle's ability.</summary>
    static oMapAbilityData1 PointAbility(string text)
    {
        var ability = new oMapAbilityData1();
        FieldMap.Of(typeof(oMapAbilityData1))
            .Set(ability, "m_abilityId", PlainCells.Number<int>(text, "numbers of circles' abilities"));
        return ability;
    }

    /// <summary>
    /// Splits at every single space, so two spaces in a row make a third, empty word and the text
    /// is refused. The same expected words appear in the message whether the count of words or the
    /// number is wrong.
    /// </summary>
    static (string Name, int Number) Pair(string text, string expected) => text.Split(' ') is [var name, var number]
        ? (name, PlainCells.Number<int>(number, expected))
        : throw new FormatException($"expected {expected}");

    /// <summary>
    /// Anchored at both ends, so a space, a minus sign or a comma at the end makes the whole
    /// condition fail instead of being ignored.
    /// </summary>
    [GeneratedRegex(@"^(?<kind>\w+)(?<option><=|>=|!=|<|>|%|=)(?<numbers>\d+(,\d+)*)$")]
    private static partial Regex ConditionWords();
}
