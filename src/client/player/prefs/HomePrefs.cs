namespace kvo.client.player;

public sealed class HomePrefs : Prefs
{
    const string FavoriteUnit = "fav_unit_card";

    public override string Category => Category_HomeFavorite;

    /// <summary>The card of the unit that is shown at home; 0 if the player hasn't chosen one.</summary>
    public int FavoriteUnitCardId => GetAsInt(FavoriteUnit, 0);

    public void SetFavoriteUnitCard(int cardId) => Update(FavoriteUnit, cardId);
}
