namespace kvo.journeys;

/// <summary>Has a folder for players' files, so that a game can begin with what an earlier one left.</summary>
public abstract class Journey : IDisposable
{
    protected string Folder { get; } = Directory.CreateTempSubdirectory("kvo").FullName;

    public void Dispose()
    {
        Directory.Delete(Folder, recursive: true);
        GC.SuppressFinalize(this);
    }
}
