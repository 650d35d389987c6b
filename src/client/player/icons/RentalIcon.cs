/*
 * Extends the usual unit icon with two groups of labels. SetData fills in the awakening count and
 * the skill name from the unit's record. The owner's name, rank and follow marks come from the
 * caller through SetFriendInfo and SetFriendFollowImage, and SetData doesn't touch them.
 */
namespace kvo.client.player;

/// <summary>A unit that another player lends, with its skill and the player's name.</summary>
public sealed class RentalIcon : UnitIcon
{
    /// <summary>The size of an owner's name, and the room that it has beside the rank.</summary>
    const float NameSize = 16f, NameWidth = 116f;

    [Template] TextLabel m_friendNameText = null!;
    [Template] TextLabel m_friendPlayerRankText = null!;
    [Template] SceneObject m_followedByMeImage = null!;
    [Template] SceneObject m_mutuallyFollowImage = null!;
    [Template] TextLabel m_awakeningNum = null!;
    [Template] TextLabel m_skillName = null!;

    public void SetFriendInfo(string name, int rank)
    {
        m_friendNameText.Text = name;
        // Back to full size first, or the shrinking would add up when the icon is used again. A
        // name 145 wide then gets 116 / 145 = 0.8 of 16, so 12.8; narrower ones keep 16.
        m_friendNameText.Size = NameSize;
        m_friendNameText.Size *= MathF.Min(1f, NameWidth / m_friendNameText.TextSize.X);
        cTextUtl.SetText(m_friendPlayerRankText, rank);
    }

    public void SetFriendFollowImage(bool isMutuallyFollowing, bool isFollowedByMe)
    {
        m_mutuallyFollowImage.IsActive = isMutuallyFollowing;
        // The two marks exclude each other, and mutual following wins.
        m_followedByMeImage.IsActive = isFollowedByMe && !isMutuallyFollowing;
    }

    protected override void SetData(cIconKeysDataUnit unit)
    {
        base.SetData(unit);
        var player = unit.UnitData as PlayerData;
        int awakenings = player?.GetAwakeAbility().Length ?? 0;
        cTextUtl.SetText(m_awakeningNum, awakenings);
        m_awakeningNum.Object.IsActive = awakenings > 0;
        m_skillName.Text = player?.GetSkill()?.GetName() ?? "";
    }
}
