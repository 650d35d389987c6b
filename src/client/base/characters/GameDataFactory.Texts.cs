namespace kvo.client;

/// <summary>Texts about units, and the tips that loading screens show.</summary>
public sealed partial class GameDataFactory
{
    public PictureBookData? GetPictureBookData(int index) =>
        MasterData.Table<cPictureBookDataTable>(MasterDataTables.FILE_NAME_PICTURE_BOOK_DATA).GetData(index) is { } row
            ? new PictureBookData(row) : null;

    /// <summary>The motions of a character, as a copy that the caller may change.</summary>
    public cMotionData? GetMotionData(int id) =>
        MasterData.Table<cMotionDataTable>(MasterDataTables.FILE_NAME_MOTION_DATA).GetData(id) is { } row
            ? new cMotionData { motionName = row.motionName, motionFrames = row.motionFrames }
            : null;

    /// <summary>
    /// The tips of loading screens. If they are missing, nothing is logged: the first loading cover comes before the
    /// tables are loaded.
    /// </summary>
    public IReadOnlyList<cTipsData> GetTipsDataList() =>
        MasterData.Table<cTipsDataTable>(MasterDataTables.FILE_NAME_TIPS_DATA).table;

    public MessageData GetMessage(int messageIndex, params object[] args) =>
        cMessageExpand.GetMessage((eMessage)messageIndex, args);

    /// <summary>
    /// A text by the name of its message. If the messages are loaded already, the callback comes at once.
    /// </summary>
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
