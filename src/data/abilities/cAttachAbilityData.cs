namespace kvo.database;

/// <summary>An ability that the player owns and gives to units.</summary>
public sealed class cAttachAbilityData : cAbilityData
{
    public bool HasRestriction =>
        restrictionForClass > 0 || restrictionForTribe > 0 || restrictionForElement > 0 || restrictionForFamily > 0;
}
