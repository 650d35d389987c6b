namespace kvo.battle;

/// <summary>Shows or hides a thing on the map.</summary>
[TalentKind(TalentDefine.Type.PlacementObjectHide)]
public sealed class TalentActionSetEnablePlacementObject : TalentActionHeld
{
    protected override void ActHeld(MainPhaseFunctionData data) =>
        data.MapManager.SetEnablePlacementObject(GetParam(0), GetParam(1) != 0);
}
