namespace kvo.client.player;

public sealed class HomePrefs : Prefs
{
    const string FavoriteUnit = "fav_unit_card";

    public override string Category => Category_HomeFavorite;

    /// <summary>The card of the unit that stands in the home; 0 when the player hasn't chosen.</summary>
    public int FavoriteUnitCardId => GetAsInt(FavoriteUnit, 0);

    public void SetFavoriteUnitCard(int cardId) => Update(FavoriteUnit, cardId);
}
