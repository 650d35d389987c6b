using System.Runtime.CompilerServices;

namespace kvo.client.ui;

/// <summary>Puts the small figures of characters onto screens.</summary>
public static class cFigureFactoryExpand
{
    /// <summary>
    /// How much larger figures are on a screen than on the field, where a hundred pixels are one unit of length.
    /// </summary>
    public const float FigureScale = 20f;

    /// <summary>
    /// The height that an enemy has at most on a page, in hundreds of pixels of its drawing. Bosses would cover the
    /// texts beside them.
    /// </summary>
    const float MostHeight = 1.5f;

    /// <summary>For each place on a page, the request for its newest figure.</summary>
    static readonly ConditionalWeakTable<SceneObject, object> Wanted = [];

    extension(GameDataFactory factory)
    {
        public Routine? LoadEnemyUnitSDAsyncToUI(int enemyIndex, SceneObject parent, int orderInLayer,
            Action<GeneralDrawObject>? callback)
        {
            if (factory.CreateEnemyData(enemyIndex, 100) is not { } enemy) return null;

            float height = factory.GetEnemyUIOffsetPosition(
                enemyIndex, cCharacterUIOffsetDataTable.Type.OverheadDefault).Y * 100f / enemy.DrawSize;
            return LoadToUI(
                enemy, parent, orderInLayer, FigureScale * MathF.Min(1f, MostHeight / height), callback);
        }

        /// <summary>Creates a figure at once from a drawing that is loaded already.</summary>
        public GeneralDrawObject GetLoadObjectDrawCharacter(CharacterDataBase data, CharacterState.Type startAnim,
            bool isIncrement)
        {
            var figure =
                CharacterResourceLoader.Instance.LoadSDFromCache(data.ResourceId, data.SdCharaDrawIllust, startAnim);
            SetupDrawCharacter(data, figure, isIncrement);
            return figure;
        }
    }

    /// <summary>
    /// Loads a figure for a place that has room for one. A newer request for the same place replaces an older one that
    /// is still loading.
    /// </summary>
    /// <returns>
    /// Null when there is no character to show. The callback isn't called then, nor for a figure that was replaced.
    /// </returns>
    public static Routine? LoadToUI(CharacterDataBase? data, SceneObject parent, int orderInLayer, float scale,
        Action<GeneralDrawObject>? callback)
    {
        if (data == null) return null;

        object request = new();
        Wanted.AddOrUpdate(parent, request);
        return LoadUnitSDAsyncToUI(data, parent, figure =>
        {
            if (Wanted.TryGetValue(parent, out var newest) && newest != request)
            {
                figure.Object.Destroy();
                return;
            }
            AdjustOrderInLayer(figure, orderInLayer, isIncrement: true);
            // On screens, figures look in the other direction than on the field.
            figure.Place.LocalScale = new Vector3(figure.Place.LocalScale.X < 0f ? scale : -scale, scale, 0f);
            callback?.Invoke(figure);
        });
    }

    internal static Routine? LoadUnitSDAsyncToUI(CharacterDataBase data, SceneObject parent,
        Action<GeneralDrawObject> callback) =>
        CharacterResourceLoader.Instance.LoadSDAsync(
            data.ResourceId, data.SdCharaDrawIllust, CharacterState.Type.Wait, figure =>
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

    /// <summary>Moves all parts of a figure to an order. The part named 0 lies behind the others.</summary>
    internal static void AdjustOrderInLayer(GeneralDrawObject figure, int baseOrderInLayer, bool isIncrement)
    {
        foreach (var part in figure.Object.GetAllBelow<DrawComponent>())
            cImageUtl.SetSortingOrder(part, baseOrderInLayer + (!isIncrement ? 0 : part.Object.Name == "0" ? 1 : 2));
    }
}
