namespace kvo.client.ui;

/// <summary>What is lit up at the moment, such as the circles while a unit is dragged.</summary>
public sealed class InputPickup : Singleton<InputPickup>
{
    public sealed record PickupData(SceneObject obj);

    readonly List<PickupData> mPickupDataList = [];

    public IReadOnlyList<PickupData> PickupDataList => mPickupDataList;

    public void Pickup(SceneObject obj) => mPickupDataList.Add(new PickupData(obj));

    public void Dropoff(SceneObject obj)
    {
        int place = mPickupDataList.FindIndex(data => data.obj == obj);
        if (place >= 0) mPickupDataList.RemoveAt(place);
    }
}
