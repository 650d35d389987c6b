namespace kvo.journeys;

/// <summary>
/// A test with its own folder for players' files, so that a game can continue with those of an earlier one.
/// </summary>
public abstract class Journey : IDisposable
{
    protected string Folder { get; } = Directory.CreateTempSubdirectory("kvo").FullName;

    public void Dispose()
    {
        Directory.Delete(Folder, recursive: true);
        GC.SuppressFinalize(this);
    }
}
