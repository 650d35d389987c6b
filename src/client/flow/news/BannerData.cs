namespace kvo.client.flow;

/// <summary>A picture that leads to a place in the game.</summary>
public interface IBannerData
{
    string ImagePath { get; }
    BannerLocation Location { get; }

    /// <summary>The category of the target. A text says more about it.</summary>
    int Transition { get; }
    string Option { get; }
}

public sealed record BannerData(string Id, string ImagePath, BannerLocation Location, int Transition, string Option,
    TargetPlatform TargetPlatform) : IBannerData;

public interface IBannerDataRepository
{
    IEnumerable<IBannerData> GetBannerDataList();
    void UpdateAsync(Action<IBannerDataRepository>? onComplete, Action<Exception>? onError);
}
