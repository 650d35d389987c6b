/*
 * Writes a player's data into labels and puts a usual text where the player has none. The
 * experience labels and the bar may be missing from a template. ProfileMain reads and rewrites the
 * name and the introduction through the two properties.
 */
namespace kvo.client.friends;

/// <summary>A player's name, rank and text.</summary>
public sealed class ProfileView : Component
{
    [Template] TextLabel m_playerName = null!;
    [Template] TextLabel m_rankValueText = null!;

    // The experience of other players isn't known.
    [Template] TextLabel? m_rankExpCurrent = null;
    [Template] TextLabel? m_rankExpNext = null;
    [Template] Slider? m_rankExpBar = null;

    [Template] TextLabel m_selfIntroduction = null!;
    [Template] TextLabel m_friendIDText = null!;

    public TextLabel PlayerName => m_playerName;
    public TextLabel SelfIntroduction => m_selfIntroduction;

    public void Setup(LendUnitStateData data)
    {
        var texts = data.MetaData.PlayerText;
        // The player's own text comes first, and the nickname is used if it is null or empty.
        m_playerName.Text = string.IsNullOrEmpty(texts.Name) ? data.MetaData.Nickname : texts.Name;
        m_friendIDText.Text = data.MetaData.Code;
        cTextUtl.SetText(m_rankValueText, data.Exp.level);
        cTextUtl.SetText(m_rankExpCurrent, data.Exp.exp);
        cTextUtl.SetText(m_rankExpNext, UserData.Instance.GetUserNextExp(data.Exp.level));
        // Takes the percentage of the logged-in player, not of data, and turns 45 into 0.45.
        // Without a bar, nothing is evaluated.
        m_rankExpBar?.Value = UserData.Instance.ExpPercentage / 100f;
        m_selfIntroduction.Text = string.IsNullOrEmpty(texts.Bio)
            ? cMessageExpand.GetText(eMessage.PROFILE_USUAL_BIO)
            : texts.Bio;
    }
}
