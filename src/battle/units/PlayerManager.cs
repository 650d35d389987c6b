namespace kvo.battle;

/// <summary>The player's units: those on the field, and those who wait to be sent.</summary>
public sealed partial class PlayerManager(GameSystem battle) : BattleObjectManager<Player, CreateElementPlayerData>(battle)
{
    /// <summary>Given to everybody who comes from now on.</summary>
    public bool IsMoveFlyBan { get; set; }

    /// <summary>Everybody fires the skill that he may fire by himself.</summary>
    public void UpdateAutoSkill() => throw new NotImplementedException();

    public bool Summon(int standbyId, SummonPoint? summonPoint, Vector2 pos, bool isAddBattleMember) =>
        throw new NotImplementedException();

    public CharacterStandbyData? GetStanbyData(int id, bool isAddBattleMember) => throw new NotImplementedException();

    /// <summary>Lets a unit wait to be sent, with what its own talents make of its price.</summary>
    public void AddStandbyPlayer(PlayerData data) => throw new NotImplementedException();
}
