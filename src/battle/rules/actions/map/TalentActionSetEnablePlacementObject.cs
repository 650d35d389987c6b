namespace kvo.battle;

/// <summary>A thing that stands around appears or disappears.</summary>
public sealed class TalentActionSetEnablePlacementObject : TalentActionHeld
{
    protected override void ActHeld(MainPhaseFunctionData data) =>
        data.MapManager.SetEnablePlacementObject(GetParam(0), GetParam(1) != 0);
}
