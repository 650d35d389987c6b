namespace kvo.client.quest;

/// <summary>What the profile of a unit shows: the unit and all its looks.</summary>
public sealed class StoryPageStateDetailData
{
    public sealed record Skin(int ResourceId, string Name, string Profile, bool IsAvailable);

    public StoryPageStateDetailData(cIconKeysDataUnit iconData)
    {
        var own = GameDataFactory.Instance.CreatePossUnitFromInvId(iconData.Id);
        IsAvailableUnit = own != null;
        PlayerData = own ?? GameDataFactory.Instance.CreatePlayerData(iconData.UnitData.Id)!;
        string profile = GameDataFactory.Instance.GetPictureBookData(PlayerData.PictureTextId)?.Text ?? "";
        Skins =
        [
            new Skin(PlayerData.OriginResourceId, PlayerData.FullName, profile, IsAvailable: true),
            .. GameDataFactory.Instance.UnitSkinTable.GetSingleUnitAllSkinData(PlayerData.Id)
                .Where(skin => skin.resource_id != PlayerData.OriginResourceId && !skin.is_restricted)
                .Select(skin => new Skin(skin.resource_id, skin.name, skin.profile.Length == 0 ? profile : skin.profile,
                    UserData.Instance.HasSkin(skin.unit_card_id, skin.skin_id))),
        ];
    }

    /// <summary>The player's unit, or its card if the player doesn't have it.</summary>
    public PlayerData PlayerData { get; }

    public bool IsAvailableUnit { get; }

    /// <summary>All looks of the unit. The first one is the usual one.</summary>
    public IReadOnlyList<Skin> Skins { get; }
}
