/*
 * Writes the values of one enemy into its labels, and overwrites each of them on every Setup, so
 * the view can be reused.
 */
namespace kvo.client.quest;

/// <summary>An enemy's name, description and values.</summary>
public sealed class EnemyStatusView : Component
{
    [Template] TextLabel m_enemyNameText = null!;
    [Template] TextLabel m_hpText = null!;
    [Template] TextLabel m_attackText = null!;
    [Template] TextLabel m_defenceText = null!;
    [Template] TextLabel m_magicResistText = null!;
    [Template] TextLabel m_pictureText = null!;

    public void Setup(EnemyData enemy)
    {
        m_enemyNameText.Text = enemy.FullName;
        cTextUtl.SetText(m_hpText, enemy.Life);
        cTextUtl.SetText(m_attackText, enemy.Power);
        cTextUtl.SetText(m_defenceText, enemy.Defense);
        cTextUtl.SetText(m_magicResistText, enemy.MagicDefense);
        // Without a picture book entry the label is emptied, or the previous enemy's text would
        // remain.
        m_pictureText.Text = GameDataFactory.Instance.GetPictureBookData(enemy.PictureTextId)?.IconText ?? "";
    }
}
