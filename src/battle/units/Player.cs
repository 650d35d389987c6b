namespace kvo.battle;

/// <summary>A unit on the field, or a token that fights like one.</summary>
public sealed partial class Player(GameSystem battle) : Character(battle)
{
    /// <summary>Percent of the price that the player gets back for a unit that is called back.</summary>
    const int EvacuateCostRate = 50;

    public override eBattleObjectType ObjectType => eBattleObjectType.Player;

    /// <summary>The circle on which it stands or to which it moves.</summary>
    public SummonPoint? SummonPoint { get; internal set; }

    /// <summary>Whether the quest has placed it. The player gets nothing back when it falls.</summary>
    public bool IsNPC { get; set; }

    /// <summary>The lights that are lost with its death.</summary>
    public int DeadCoreDamage { get; set; }

    /// <summary>Whether the player can't call it back.</summary>
    public bool IsEvacuateBan { get; set; }

    /// <summary>Whether no token can be put on it at the moment.</summary>
    public bool IsEnchantBan => IsMoving || Status.IsValid(CharacterStatus.Type.EnchantBan);

    public PlayerData PlayerData => (PlayerData)Data;

    /// <summary>Its present price.</summary>
    public int Cost => Battle.SortieCostManager.ConvertCost(PlayerData.Cost, PlayerData);

    /// <summary>The reach that is shown for it, in pixels. Units that only block enemies have no other.</summary>
    public int DrawRange => AttackRange < 1 && Data.AttackRange < 0 ? BlockRange : AttackRange;

    /// <summary>The record to create the same unit again.</summary>
    public CreateElementPlayerData GetElementBaseData() => new(PlayerData, null);

    /// <summary>What the player gets back for calling it back.</summary>
    public int GetEvacuateCost()
    {
        var option = new TalentOption();
        option.Set(TalentOption.ValueType.EvacuateCost, EvacuateCostRate);
        AskTalent(Activate.EvacuateCostUp, new(Battle, null, null, option));
        return PlayerData.Cost * option.GetResult(TalentOption.ValueType.EvacuateCost) / 100;
    }

    protected override void LateSetup(CreateElementBaseData data)
    {
        base.LateSetup(data);
        if (PlayerData is TokenData token)
        {
            LifeTime = token.Time;
            SetDirectionLock(token.DirectionLock);
        }
        SetupBlock();
        SetupSkills();
        if (PlayerData.ReSortieInterval > 0)
            AddAdditionalTalent(Talent.Create(TalentDefine.Type.ReSortie, Trigger.Lost, PlayerData.ReSortieInterval));
    }

    protected override void ActionUpdate()
    {
        UpdateSkill();
        if (!IsMovingBetweenPoints && !Status.IsBlockBan) AttackData.UpdateBlock(BlockObjects);
        UpdateSkillFloating();
    }

    protected override void ActUpdateParamBuff()
    {
        AttackData.SetBlockNum(BuffParamData.CalcParamNum(Data.BlockNum, BuffParamData.BuffTarget.BlockNum));
        MoveCost = BuffParamData.CalcParamNum(PlayerData.MoveCost, BuffParamData.BuffTarget.MoveCost);
        base.ActUpdateParamBuff();
    }

    protected override void ActStartLost()
    {
        base.ActStartLost();
        if (m_lostCause == LostCause.Dead)
        {
            if (!IsToken) Battle.AddDeadCount();
            PlayVoice(eVoiceType.KnockedOut);
            if (DeadCoreDamage > 0) Battle.LoseGuest(this);
        }
        AttackData.ClearBlock();
        SummonPoint?.SetSummonCharacter(null);
        SummonPoint = null;
        Battle.Stage.Sound(LostSound);
        StopSkill(Skill.LostCause);
    }
}
