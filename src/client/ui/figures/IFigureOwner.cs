namespace kvo.client.ui;

/// <summary>Who stands on the field with a figure of bones: effects hang on it.</summary>
public interface IFigureOwner
{
    Placement Place { get; }

    /// <summary>Where the rules see it.</summary>
    Vector3 BattlePosition { get; }

    /// <summary>None for what isn't drawn by a skeleton.</summary>
    SkeletonView? GetSkeletonAnimation();

    /// <summary>Goes where the owner goes, but isn't lifted when it floats.</summary>
    void AddFloatUnaffectedLostSeparationObject(SceneObject? target);
}
