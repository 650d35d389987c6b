namespace kvo.client.battle;

/// <summary>
/// Shows the chosen unit in the place of the icons: its present values and its skill. For a unit that carries a token,
/// a button switches between the two.
/// </summary>
public sealed class PlayerInfoZone : Component
{
    /// <summary>The number of targets of a fighter that hits all in reach; it is shown as a word.</summary>
    const int AllTargets = -1;

    [Template] cIcon m_Icon = null!;

    /// <summary>The price of the unit. For a support unit, how often it can still be called.</summary>
    [Template] TextLabel m_priceNumber = null!;
    [Template] SceneObject m_priceSign = null!;
    [Template] SceneObject m_stockCaption = null!;
    [Template] ImageView m_attribute = null!;
    [Template] ImageView m_job = null!;
    [Template] TextLabel m_NameText = null!;
    [Template] TextLabel m_LevelNumber = null!;
    [Template] TextLabel m_LifeNumber = null!;
    [Template] ImageView m_LifeBarImage = null!;

    [Template] TextLabel m_PowerNumber = null!;
    [Template] TextLabel m_DefenseNumber = null!;
    [Template] TextLabel m_MagicResistNumber = null!;
    [Template] TextLabel m_BlockNumber = null!;
    [Template] TextLabel m_AttackTargetNumber = null!;
    [Template] TextLabel m_RangeNumber = null!;
    [Template] TextLabel m_MoveSpeedNumber = null!;

    /// <summary>Shown for tokens that disappear after a time.</summary>
    [Template] SceneObject m_TokenTimeLimitObject = null!;
    [Template] TextLabel m_TokenTimeLimitNumber = null!;

    /// <summary>Switches between a unit and its token.</summary>
    [Template] SceneObject m_ChangeButton = null!;
    [Template] cIcon m_ChangeIcon = null!;

    // A support unit has only its icon and its skill, which stands beside it. Everything else is hidden for it.
    [Template] SceneObject m_LeftZoneObject = null!;
    [Template] SceneObject m_BaseRightObject = null!;
    [Template] SkillInfo mLeftSkillInfo = null!;
    [Template] SkillInfo mRightSkillInfo = null!;

    Player? m_SelectPlayer;
    BattleObject? m_shown;

    /// <summary>The unit's token when the icons were shown. An ability can bring another one at any time.</summary>
    EnchantToken? m_shownToken;
    Skill? m_shownSkill;
    bool m_StatusViewToken;

    public static string GetTargetNumText(int targetNum) => targetNum == AllTargets ? "ALL" : NumberTexts.Of(targetNum);

    /// <param name="player">The chosen unit; null hides everything.</param>
    public void Show(Player? player)
    {
        Object.IsActive = player != null;
        if (player != m_SelectPlayer) Begin(player);
        if (player == null) return;

        m_ChangeButton.IsActive = player.EnchantToken != null;
        ShowSkill(player.NextSkill);
        BattleObject fighter = m_StatusViewToken && player.EnchantToken is { } token ? token : player;
        if (fighter != m_shown || player.EnchantToken != m_shownToken) ShowIcons(fighter, player);
        ShowStatus(fighter);
    }

    public void OnChangeButton() => m_StatusViewToken = !m_StatusViewToken;

    void Begin(Player? player)
    {
        m_SelectPlayer = player;
        m_StatusViewToken = false;
        m_shown = null;
        bool isBom = player is { Data.IsBom: true };
        m_LeftZoneObject.IsActive = m_BaseRightObject.IsActive = mRightSkillInfo.Object.IsActive = !isBom;
        mLeftSkillInfo.Object.IsActive = m_stockCaption.IsActive = isBom;
        m_priceSign.IsActive = !isBom;
        if (player != null) ShowSkill(player.NextSkill, isNew: true);
    }

    void ShowSkill(Skill? skill, bool isNew = false)
    {
        if (skill == m_shownSkill && !isNew) return;

        m_shownSkill = skill;
        mLeftSkillInfo.Show(skill, m_SelectPlayer!.Data.RarityData);
        mRightSkillInfo.Show(skill, m_SelectPlayer.Data.RarityData);
    }

    void ShowIcons(BattleObject fighter, Player player)
    {
        (m_shown, m_shownToken) = (fighter, player.EnchantToken);
        ShowFace(m_Icon, fighter.Data);
        cImageUtl.LoadStockOfImageSprite(m_attribute, fighter.Attribute.GetTypeIconPath());
        m_job.Object.IsActive = !fighter.IsToken;
        if (!fighter.IsToken)
            cImageUtl.LoadStockOfImageSprite(m_job, CharacterType.GetJobIconPath(fighter.Data.ClassId));
        m_NameText.Text = fighter.Data.Name;
        m_LevelNumber.Text = $"Lv {fighter.Data.Level}";
        if (player.EnchantToken is { } token) ShowFace(m_ChangeIcon, fighter == player ? token.Data : player.Data);
    }

    static void ShowFace(cIcon icon, CharacterDataBase data)
    {
        var pictures = new cIconKeysDataUnit(eIconType.Unit, data, data.Id);
        icon.Setup(pictures.BackPath, pictures.IconPath, pictures.FramePath, pictures.EffectPath);
    }

    void ShowStatus(BattleObject fighter)
    {
        var unit = fighter as Player;
        bool isStanding = unit != null && unit.Data is not TokenData { TokenType: eTokenCategory.Enchant };
        m_priceNumber.Text = NumberTexts.Of(GetPrice((PlayerData)fighter.Data, fighter.Battle));
        m_LifeNumber.Text = NumberTexts.Of(fighter.Life);
        m_LifeBarImage.FillAmount = fighter.LifePercent / 100f;
        m_PowerNumber.Text = NumberTexts.Of(fighter.Power);
        m_DefenseNumber.Text = NumberTexts.Of(fighter.Defense);
        m_MagicResistNumber.Text = NumberTexts.Of(fighter.MagicDefense);
        m_AttackTargetNumber.Text = GetTargetNumText(fighter.AttackData.TargetNum);
        m_RangeNumber.Text = NumberTexts.Of(Math.Max(0, unit?.DrawRange ?? fighter.AttackRange));
        m_BlockNumber.Text = NumberTexts.Of(isStanding ? unit!.AttackData.BlockNum : 0);
        m_MoveSpeedNumber.Text = NumberTexts.Of(isStanding ? unit!.MoveSpeed : 0);
        m_TokenTimeLimitObject.IsActive = fighter.LifeTime >= 0;
        if (fighter.LifeTime >= 0) m_TokenTimeLimitNumber.Text = NumberTexts.Of(fighter.LifeTimePerFrame);
    }

    static int GetPrice(PlayerData data, GameSystem battle) =>
        data.IsBom ? data.Stock : battle.SortieCostManager.ConvertCost(data.Cost, data);
}
