namespace kvo.client.flow;

/// <summary>A picture that leads to some place of the game.</summary>
public interface IBannerData
{
    string ImagePath { get; }
    BannerLocation Location { get; }

    /// <summary>The place to which it leads: a transition category, with a text for it.</summary>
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
