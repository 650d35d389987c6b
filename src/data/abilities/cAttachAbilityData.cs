namespace kvo.database;

/// <summary>An ability that the player owns and gives to units.</summary>
public sealed class cAttachAbilityData : cAbilityData
{
    public bool HasRestriction =>
        restrictionForClass > 0 || restrictionForTribe > 0 || restrictionForElement > 0 || restrictionForFamily > 0;

    /// <summary>Whether a unit can carry the ability. Some are made for one class, tribe, element or family.</summary>
    /// <param name="job">The system id of the unit's class.</param>
    public bool Fits(cUnitCard unit, int job)
    {
        return Allows(restrictionForClass, job) && Allows(restrictionForTribe, unit.mainTribe)
            && Allows(restrictionForElement, unit.element) && Allows(restrictionForFamily, unit.familyId);

        static bool Allows(int restriction, int own) => restriction < 1 || restriction == own;
    }
}
