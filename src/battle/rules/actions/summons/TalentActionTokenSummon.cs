/*
 * Creates a token from the first parameter and its owner's data and adds it to the token manager.
 * The owner must be a Character that isn't a token, so tokens can't bring further tokens this way.
 */
namespace kvo.battle;

/// <summary>Brings a token onto the field for its owner.</summary>
[TalentKind(TalentDefine.Type.TokenSummon)]
public sealed class TalentActionTokenSummon : TalentAction
{
    protected internal override int ParamRequiredCount => 1;

    public override int ExtraTokenIndex => GetParam(0);

    protected internal override void ActExecute(in TalentCall call)
    {
        if (call.Owner is not Character { IsToken: false } owner) return;
        if (call.Battle.Setup.Tables.CreateTokenData(GetParam(0), owner.Data) is not { } token) return;

        // A missing second parameter counts as true; only an explicit 0 turns off the flag and the
        // effect.
        bool isSummon = !IsParamLengthOver(1) || GetParam(1) != 0;
        call.Battle.TokenManager.AddBattleObject(new(token, owner, isSummon));
        if (isSummon) call.Battle.Stage.SummonEffect(owner.GetPosition());
    }
}
