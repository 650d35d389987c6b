namespace kvo.battle;

/// <summary>The player's units: those on the field, and those that can be sent.</summary>
public sealed partial class PlayerManager(GameSystem battle)
    : BattleObjectManager<Player, CreateElementPlayerData>(battle)
{
    Action<TokenData>? m_tokenOwnerLostCalls;

    /// <summary>The units of the deck that can be sent.</summary>
    public StandbyPlayerController StandbyPlayerController { get; } = new(battle);

    /// <summary>The units that the quest has added.</summary>
    public StandbyPlayerController StandbyAddBattleMemberController { get; } = new(battle);

    /// <summary>Applied to all units that come from now on.</summary>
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

    /// <summary>Fires all skills that are ready and may be fired automatically.</summary>
    public void UpdateAutoSkill()
    {
        var units = GetBattleObjects();
        for (int i = 0; i < units.Count; i++) Battle.Commands.ActExecutePlayerSkill(units[i], isCheckAutoSkill: true);
    }

    /// <summary>Adds a callback for when the owner of a token leaves the field.</summary>
    public void AddTokenOwnerLostCall(Action<TokenData> call) => m_tokenOwnerLostCalls += call;
    public void RemoveTokenOwnerLostCall(Action<TokenData> call) => m_tokenOwnerLostCalls -= call;

    /// <summary>Removes a token whose owner has left. It can't be sent any more.</summary>
    public void LostCallTokenOwner(TokenData token)
    {
        GetTargetStandbyPlayerController(token.IsAddBattleMember).LostCallTokenOwner(token);
        var units = GetBattleObjects();
        for (int i = 0; i < units.Count; i++)
            if (units[i].Data == token) units[i].Evacuate(isPseudo: false);
        m_tokenOwnerLostCalls?.Invoke(token);
    }

    /// <summary>
    /// Creates a unit for views, as it would appear on the field. It has its own record and isn't part of the battle,
    /// so nothing that happens to it changes anything.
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

    /// <summary>A unit that leaves makes room for another one, unless the quest had placed it.</summary>
    protected override void ActLost(Player target)
    {
        if (target.Data is TokenData token) token.Disuse();
        else if (target.IsNPC) return;

        Battle.PlusSortieCount(target.PlayerData.SortieCount);
    }

    protected override void AddDeathObject(Player target) => DeathObjects.Add(target.GetElementBaseData());
}
