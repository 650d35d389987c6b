namespace kvo.client.resources;

/// <summary>What is told of units, and to those who wait.</summary>
public sealed partial class GameDataFactory
{
    public cPictureBookData? GetPictureBookData(int index) => MasterData.Table<cPictureBookDataTable>(MasterDataTables.FILE_NAME_PICTURE_BOOK_DATA).GetData(index);
    public cMotionData? GetMotionData(int id) => MasterData.Table<cMotionDataTable>(MasterDataTables.FILE_NAME_MOTION_DATA).GetData(id);

    /// <summary>Not logged when missing: the first loading cover comes before the tables.</summary>
    public IReadOnlyList<cTipsData> GetTipsDataList() => MasterData.Table<cTipsDataTable>(MasterDataTables.FILE_NAME_TIPS_DATA).table;

    /// <summary>A text by its message's name; calls back at once when the messages are there.</summary>
    public Routine? GetMessageDataAsync(string messageIndex, Action<MessageData> callback, params object[] args)
    {
        var tables = DataBaseManager.Instance;
        if (tables.LoadFromCache<cMessageDataTable>(MasterDataTables.FILE_NAME_MESSAGE_DATA) is { } loaded)
        {
            Answer(loaded);
            return null;
        }
        return tables.StartRoutine(tables.LoadAsync<cMessageDataTable>(MasterDataTables.FILE_NAME_MESSAGE_DATA, Answer));

        void Answer(cMessageDataTable? table) => callback(new MessageData(table?.GetData(messageIndex), args));
    }
}
