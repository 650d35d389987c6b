namespace kvo.client.resources;

/// <summary>Puts the small figures of characters onto screens.</summary>
public sealed partial class GameDataFactory
{
    /// <summary>They are drawn for the field, where a hundred pixels are one unit of length.</summary>
    const float FigureScale = 20f;

    /// <summary>A unit by its card: the player's own, with its costume, if he has it.</summary>
    /// <returns>Nothing, and never a callback, for a card that doesn't exist.</returns>
    public Routine? LoadPlayerUnitSDAsyncToUI(
        int playerIndex, SceneObject parent, int orderInLayer, Action<GeneralDrawObject>? callback, UnitDrawSizeOption? option = null)
    {
        var unit = CreatePlayerData(UserData.Instance.GetPossUnitFromCardId(playerIndex), isRental: false) ?? CreatePlayerData(playerIndex);
        return LoadToUI(unit, parent, orderInLayer, FigureScale * (option?.GetScale(unit?.DrawSize ?? 0) ?? 1f), callback);
    }

    public Routine? LoadEnemyUnitSDAsyncToUI(int enemyIndex, SceneObject parent, int orderInLayer, Action<GeneralDrawObject>? callback) =>
        LoadToUI(CreateEnemyData(enemyIndex, 100), parent, orderInLayer, FigureScale, callback);

    /// <summary>At once, from what was loaded before.</summary>
    public GeneralDrawObject GetLoadObjectDrawCharacter(CharacterDataBase data, CharacterState.Type startAnim, bool isIncrement)
    {
        var figure = CharacterResourceLoader.Instance.LoadSDFromCache(data.ResourceId, data.SdCharaDrawIllust, startAnim);
        SetupDrawCharacter(data, figure, isIncrement);
        return figure;
    }

    internal Routine? LoadUnitSDAsyncToUI(CharacterDataBase data, SceneObject parent, Action<GeneralDrawObject> callback) =>
        CharacterResourceLoader.Instance.LoadSDAsync(data.ResourceId, data.SdCharaDrawIllust, CharacterState.Type.Wait, figure =>
        {
            if (figure == null) return;

            SetupDrawCharacter(data, figure, isIncrement: false);
            figure.Object.SetParent(parent);
            callback(figure);
        });

    internal static void SetupDrawCharacter(CharacterDataBase data, GeneralDrawObject figure, bool isIncrement)
    {
        float scale = data.DrawSize / 100f;
        figure.Place.LocalScale = new Vector3(data.LookReversed ? -scale : scale, scale, 0f);
        AdjustOrderInLayer(figure, 0, isIncrement);
        figure.SetColor(data.ColorSetting);
    }

    /// <summary>The part that is called 0 lies behind the others.</summary>
    internal static void AdjustOrderInLayer(GeneralDrawObject figure, int baseOrderInLayer, bool isIncrement)
    {
        foreach (var part in figure.Object.GetAllBelow<DrawComponent>())
            cImageUtl.SetSortingOrder(part, baseOrderInLayer + (!isIncrement ? 0 : part.Object.Name == "0" ? 1 : 2));
    }

    Routine? LoadToUI(CharacterDataBase? data, SceneObject parent, int orderInLayer, float scale, Action<GeneralDrawObject>? callback) =>
        data == null ? null : LoadUnitSDAsyncToUI(data, parent, figure =>
        {
            AdjustOrderInLayer(figure, orderInLayer, isIncrement: true);
            // It faces the other way than on the field.
            figure.Place.LocalScale = new Vector3(figure.Place.LocalScale.X < 0f ? scale : -scale, scale, 0f);
            callback?.Invoke(figure);
        });
}
