namespace kvo.battle;

/// <summary>The player's units: those on the field, and those who wait to be sent.</summary>
public sealed partial class PlayerManager(GameSystem battle)
    : BattleObjectManager<Player, CreateElementPlayerData>(battle)
{
    Action<TokenData>? m_tokenOwnerLostCalls;

    /// <summary>The units of the deck that wait.</summary>
    public StandbyPlayerController StandbyPlayerController { get; } = new(battle);

    /// <summary>Those that the quest brought.</summary>
    public StandbyPlayerController StandbyAddBattleMemberController { get; } = new(battle);

    /// <summary>Given to everybody who comes from now on.</summary>
    public bool IsMoveFlyBan { get; set; }

    public StandbyPlayerController GetTargetStandbyPlayerController(bool isAddBattleMember) =>
        isAddBattleMember ? StandbyAddBattleMemberController : StandbyPlayerController;

    public CharacterStandbyData? GetStanbyData(int id, bool isAddBattleMember) =>
        GetTargetStandbyPlayerController(isAddBattleMember).GetStanbyData(id);

    public override void BeforeAction()
    {
        base.BeforeAction();
        StandbyPlayerController.Update();
        StandbyAddBattleMemberController.Update();
    }

    /// <summary>Everybody fires the skill that he may fire by himself.</summary>
    public void UpdateAutoSkill()
    {
        var units = GetBattleObjects();
        for (int i = 0; i < units.Count; i++) Battle.Commands.ActExecutePlayerSkill(units[i], isCheckAutoSkill: true);
    }

    /// <summary>Called when somebody who holds a token leaves the field.</summary>
    public void AddTokenOwnerLostCall(Action<TokenData> call) => m_tokenOwnerLostCalls += call;
    public void RemoveTokenOwnerLostCall(Action<TokenData> call) => m_tokenOwnerLostCalls -= call;

    /// <summary>His token can't be sent any more, and leaves where it is on the field.</summary>
    public void LostCallTokenOwner(TokenData token)
    {
        GetTargetStandbyPlayerController(token.IsAddBattleMember).LostCallTokenOwner(token);
        var units = GetBattleObjects();
        for (int i = 0; i < units.Count; i++)
            if (units[i].Data == token) units[i].Evacuate(isPseudo: false);
        m_tokenOwnerLostCalls?.Invoke(token);
    }

    /// <summary>
    /// A unit as it would come, for whoever shows it. It has a record of its own and stands beside the battle: nobody
    /// meets it, and nothing that is done with it changes anything.
    /// </summary>
    public Player CreatePreview(PlayerData data)
    {
        var unit = new Player(Battle);
        unit.Setup(new CreateElementPlayerData(data.Clone(), null));
        if (data.IsLookAtRight) unit.SetLookAtRight(true);
        unit.EnableActingInvincible();
        unit.UpdateParamBuff();
        return unit;
    }

    protected override Player CreateBattleObject(CreateElementPlayerData data)
    {
        var unit = new Player(Battle);
        unit.Setup(data);
        return unit;
    }

    protected override void CreateBattleObjectAfter(Player? created, CreateElementPlayerData data)
    {
        data.Point?.SummonPlayer(created);
        created?.IsMoveFlyBan = IsMoveFlyBan;
    }

    /// <summary>Whoever leaves makes room for another one, unless the quest had placed him.</summary>
    protected override void ActLost(Player target)
    {
        if (target.Data is TokenData token) token.Disuse();
        else if (target.IsNPC) return;

        Battle.PlusSortieCount(target.PlayerData.SortieCount);
    }

    protected override void AddDeathObject(Player target) => DeathObjects.Add(target.GetElementBaseData());
}
