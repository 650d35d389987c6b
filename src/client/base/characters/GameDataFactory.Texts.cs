namespace kvo.client;

/// <summary>Texts about units, and the tips that loading screens show.</summary>
public sealed partial class GameDataFactory
{
    public PictureBookData? GetPictureBookData(int index) =>
        MasterData.Table<cPictureBookDataTable>(MasterDataTables.FILE_NAME_PICTURE_BOOK_DATA).GetData(index) is { } row
            ? new PictureBookData(row) : null;

    /// <summary>A character's motions, as a copy that its owner may change.</summary>
    public cMotionData? GetMotionData(int id) =>
        MasterData.Table<cMotionDataTable>(MasterDataTables.FILE_NAME_MOTION_DATA).GetData(id) is { } row
            ? new cMotionData { motionName = row.motionName, motionFrames = row.motionFrames }
            : null;

    /// <summary>
    /// The tips of loading screens. Missing ones aren't logged: the first loading cover comes before the tables.
    /// </summary>
    public IReadOnlyList<cTipsData> GetTipsDataList() =>
        MasterData.Table<cTipsDataTable>(MasterDataTables.FILE_NAME_TIPS_DATA).table;

    public MessageData GetMessage(int messageIndex, params object[] args) =>
        cMessageExpand.GetMessage((eMessage)messageIndex, args);

    /// <summary>A text by its message's name; calls back at once when the messages are there.</summary>
    public Routine? GetMessageDataAsync(string messageIndex, Action<MessageData> callback, params object[] args)
    {
        var tables = DataBaseManager.Instance;
        if (tables.LoadFromCache<cMessageDataTable>(MasterDataTables.FILE_NAME_MESSAGE_DATA) is { } loaded)
        {
            Answer(loaded);
            return null;
        }
        return tables.StartRoutine(
            tables.LoadAsync<cMessageDataTable>(MasterDataTables.FILE_NAME_MESSAGE_DATA, Answer));

        void Answer(cMessageDataTable? table) => callback(new MessageData(table?.GetData(messageIndex), args));
    }
}
