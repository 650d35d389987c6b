/*
 * Offers entry points for header messages, tips, message texts and small unit figures; the header
 * table can be set only inside the class and is null until then, so readers must check it.
 */
namespace kvo.client.resources;

/// <summary>The hub of master data about characters.</summary>
public sealed partial class GameDataFactory : Singleton<GameDataFactory>
{
    public cHeaderMessageDataTable? HeaderTable { get; private set; }

    public IReadOnlyList<cTipsData> GetTipsDataList() => throw new NotImplementedException();

    public Routine? GetMessageDataAsync(string messageIndex, Action<MessageData> callback, params object[] args) => throw new NotImplementedException();

    public Routine? LoadPlayerUnitSDAsyncToUI(int playerIndex, SceneObject parent, int orderInLayer, Action<GeneralDrawObject?> callback) =>
        throw new NotImplementedException();
}
