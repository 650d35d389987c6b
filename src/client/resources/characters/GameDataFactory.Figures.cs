namespace kvo.client.resources;

/// <summary>How characters are put on a screen, and the texts that go with them.</summary>
public sealed partial class GameDataFactory
{
    const float FigureScale = 20f;

    public IReadOnlyList<cTipsData> GetTipsDataList() => MasterData.Table<cTipsDataTable>(MasterDataTables.FILE_NAME_TIPS_DATA).table;

    /// <summary>The small figure of a unit: the player's own with its costume, or the card's.</summary>
    public Routine? LoadPlayerUnitSDAsyncToUI(int playerIndex, SceneObject parent, int orderInLayer, Action<GeneralDrawObject>? callback)
    {
        var unit = CreatePlayerData(UserData.Instance.GetPossUnitFromCardId(playerIndex), isRental: false) ?? CreatePlayerData(playerIndex);
        return unit == null ? null : LoadUnitSDAsyncToUI(unit, parent, figure =>
        {
            AdjustOrderInLayer(figure, orderInLayer, isIncrement: true);
            // It faces the other way from its set-up.
            figure.Object.Place.LocalScale = new Vector3(figure.Object.Place.LocalScale.X < 0f ? FigureScale : -FigureScale, FigureScale, 0f);
            callback?.Invoke(figure);
        });
    }

    /// <summary>A text that is named by its message's name; calls back at once when the messages are there.</summary>
    public Routine? GetMessageDataAsync(string messageIndex, Action<MessageData> callback, params object[] args)
    {
        var tables = DataBaseManager.Instance;
        if (tables.LoadFromCache<cMessageDataTable>(MasterDataTables.FILE_NAME_MESSAGE_DATA) is not { } loaded)
            return tables.StartRoutine(tables.LoadAsync<cMessageDataTable>(MasterDataTables.FILE_NAME_MESSAGE_DATA, table => callback(new MessageData(table?.GetData(messageIndex), args))));

        callback(new MessageData(loaded.GetData(messageIndex), args));
        return null;
    }

    static Routine? LoadUnitSDAsyncToUI(CharacterDataBase data, SceneObject parent, Action<GeneralDrawObject> callback) =>
        CharacterResourceLoader.Instance.LoadSDAsync(data.ResourceId, data.SdCharaDrawIllust, CharacterState.Type.Wait, figure =>
        {
            if (figure == null) return;

            SetupDrawCharacter(data, figure, isIncrement: false);
            figure.Object.SetParent(parent);
            callback(figure);
        });

    static void SetupDrawCharacter(CharacterDataBase data, GeneralDrawObject figure, bool isIncrement)
    {
        float scale = data.DrawSize / 100f;
        figure.Object.Place.LocalScale = new Vector3(data.LookReversed ? -scale : scale, scale, 0f);
        AdjustOrderInLayer(figure, 0, isIncrement);
        figure.SetColor(data.ColorSetting);
    }

    static void AdjustOrderInLayer(GeneralDrawObject figure, int baseOrderInLayer, bool isIncrement)
    {
        foreach (var part in figure.Object.GetAllBelow<DrawComponent>())
            cImageUtl.SetSortingOrder(part, baseOrderInLayer + (!isIncrement ? 0 : part.Name == "0" ? 1 : 2));
    }
}
