namespace kvo.battle;

/// <summary>A unit that the player has sent out, or a token that fights like one.</summary>
public sealed partial class Player(GameSystem battle) : Character(battle)
{
    /// <summary>Percent of his price that come back when he is called home.</summary>
    const int EvacuateCostRate = 50;

    public override eBattleObjectType ObjectType => eBattleObjectType.Player;

    /// <summary>Where he stands, or where he goes.</summary>
    public SummonPoint? SummonPoint { get; internal set; }

    /// <summary>The quest placed him; nothing is given back when he falls.</summary>
    public bool IsNPC { get; set; }

    /// <summary>What his death costs the core.</summary>
    public int DeadCoreDamage { get; set; }

    /// <summary>The player can't call him home.</summary>
    public bool IsEvacuateBan { get; set; }

    /// <summary>No token can be laid on him now.</summary>
    public bool IsEnchantBan => IsMoving || Status.IsValid(CharacterStatus.Type.EnchantBan);

    public PlayerData PlayerData => (PlayerData)Data;

    /// <summary>What he would cost now.</summary>
    public int Cost => Battle.SortieCostManager.ConvertCost(PlayerData.Cost, PlayerData);

    /// <summary>The reach that is shown for him, in pixels: who only holds enemies up has no other.</summary>
    public int DrawRange => AttackRange < 1 && Data.AttackRange < 0 ? BlockRange : AttackRange;

    /// <summary>For whoever comes after him with his record.</summary>
    public CreateElementPlayerData GetElementBaseData() => new(PlayerData, null);

    /// <summary>What the player gets back when he calls him home.</summary>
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
            if (DeadCoreDamage > 0) Battle.DamageCoreLife(DeadCoreDamage);
        }
        AttackData.ClearBlock();
        SummonPoint?.SetSummonCharacter(null);
        SummonPoint = null;
        Battle.Stage.Sound(LostSound);
        StopSkill(Skill.LostCause);
    }
}
