namespace kvo.battle;

/// <summary>Gives its owner a token that the player can place.</summary>
[TalentKind(TalentDefine.Type.TokenOwner)]
public sealed class TalentActionTokenOwner : TalentAction
{
    protected internal override int ParamRequiredCount => 1;

    public override int ExtraTokenIndex => GetParam(0);

    protected internal override void ActExecute(in TalentCall call)
    {
        if (call.Owner is not Character { IsToken: false } owner) return;

        // An owner that has a token already keeps it with its remaining stock.
        if ((owner.GetServantTokenData() ?? call.Battle.Setup.Tables.CreateTokenData(GetParam(0), owner.Data))
            is not { } token) return;

        owner.AddServantToken(token);
        if (owner is not Player unit) return;

        token.IsAddBattleMember = unit.PlayerData.IsAddBattleMember;
        token.IsLookAtRight = unit.PlayerData.IsLookAtRight;
    }
}
