namespace kvo.battle;

/// <summary>Whatever stands on the field and can be hit or aimed at.</summary>
public abstract partial class FieldObject(GameSystem battle)
{
    /// <summary>The battle to which it belongs.</summary>
    public GameSystem Battle => battle;

    /// <summary>What it is and on whose side, as flags.</summary>
    public abstract eBattleObjectType ObjectType { get; }

    /// <summary>Its place on the field, in field units of 100 pixels.</summary>
    public Vector2 GetPosition() => throw new NotImplementedException();

    public void SetPosition(Vector2 position) => throw new NotImplementedException();

    /// <summary>How far its body hovers above its place.</summary>
    public Vector2 FloatingPosition { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }

    protected virtual void LateActSetPosition() => throw new NotImplementedException();
}
