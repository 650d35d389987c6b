/*
 * Creates a new search context at each call, with a filter and a sort option that are still empty.
 * The caller has to run LoadOptions and then LoadOptionState before the player's choices take
 * effect.
 */
namespace Filter;

/// <summary>
/// The searches of all lists. Lists of the same kind have the same choices, but each remembers the player's own.
/// </summary>
public static class SearchContextFactory
{
    const string PlayerUnits = "Data/Filter/SearchData_Player_Unit";
    const string PlayerBoms = "Data/Filter/SearchData_Player_Bom";
    const string PictureUnits = "Data/Filter/SearchData_Picture_Unit";
    const string RentalUnits = "Data/Filter/SearchData_Rental_Unit";
    const string Presents = "Data/Filter/SearchData_Present";

    public static ISearchContext CreateUnitSearchContext() => Create("Unit", PlayerUnits);
    public static ISearchContext CreatePlayerUnitSearchContext() => Create("PlayerUnit", PlayerUnits);
    public static ISearchContext CreatePlayerBomSearchContext() => Create("PlayerBom", PlayerBoms);
    public static ISearchContext CreatePictureUnitSearchContext() => Create("PictureUnit", PictureUnits);
    public static ISearchContext CreateDeckUnitSearchContext() => Create("DeckUnit", PlayerUnits);
    public static ISearchContext CreateDeckBomSearchContext() => Create("DeckBom", PlayerBoms);
    public static ISearchContext CreateLendUnitSearchContext() => Create("LendUnit", RentalUnits);
    public static ISearchContext CreateRentalUnitSearchContext() => Create("RentalUnit", RentalUnits);
    public static ISearchContext CreateStandUnitSearchContext() => Create("StandUnit", PictureUnits);
    public static ISearchContext CreatePresentSearchContext() => Create("Present", Presents);

    /// <summary>
    /// Paths and save keys aren't checked here: an empty path throws in LoadOptions, and an empty
    /// save key when the state is loaded or saved.
    /// </summary>
    public static ISearchContext CreateSearchContext(string id, string filterPath, string sortPath,
        string filterSaveKey, string sortSaveKey) =>
        new SearchContext(id, new SearchEngine(), new DefaultFilterOption(filterPath, filterSaveKey),
            new DefaultSortOption(sortPath, sortSaveKey));

    /// <summary>
    /// One definition holds both filters and sort keys, so the path is passed twice. The id doubles
    /// as both save keys, which don't collide because filters and sort keys are saved under
    /// different kinds. Changing an id loses the choices saved under it.
    /// </summary>
    static ISearchContext Create(string id, string path) => CreateSearchContext(id, path, path, id, id);
}
