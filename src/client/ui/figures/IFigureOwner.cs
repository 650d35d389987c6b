namespace kvo.client.ui;

/// <summary>Who stands on the field with a figure of bones: effects hang on it.</summary>
public interface IFigureOwner
{
    Placement Place { get; }

    /// <summary>The place at which the rules see it.</summary>
    Vector3 BattlePosition { get; }

    /// <summary>The figure; null for whatever isn't drawn by a skeleton.</summary>
    SkeletonView? GetSkeletonAnimation();

    /// <summary>Adds an object that goes where the owner goes, but isn't lifted when it floats.</summary>
    void AddFloatUnaffectedLostSeparationObject(SceneObject? target);
}
