/*
 * Checks following, lending units, logins and the texts that players show each other, in a game
 * from TestGame.Real() that has other players from the start. Tests act as the player of
 * m_game.Session. To see that player from outside, they remember the player code, put a new player
 * into the session and search for the code. Lent units arrive as serialized text and are
 * deserialized before they are compared. Each test has its own game, which Dispose ends.
 */
using kvo.api;

namespace kvo.server.tests.rules;

public sealed class SocialRuleTests : IDisposable
{
    readonly TestGame m_game = TestGame.Real();

    [Fact]
    public void Players_can_be_followed_up_to_the_limit_of_the_rank()
    {
        var strangers = m_game.Ask<SelectRecommendedSocialPlayerResponse200Data>(
            new KvoSelectRecommendedSocialPlayerRequest(0)).players!;
        Assert.All(strangers, player => Assert.False(player.is_following));
        string code = strangers[0].profile!.player_code!;

        Assert.True(m_game.Ask<EntrySocialFollowResponse200Data>(
            new KvoEntrySocialFollowRequest(code)).latest_data!.is_following);
        // The expected number comes from the answer received before the follow, so it has to grow
        // by exactly one.
        Assert.Equal(strangers[0].profile!.followers + 1,
            m_game.Ask<SearchSocialPlayerByIdResponse200Data>(
                new KvoSearchSocialPlayerByIdRequest(code)).found_data!.profile!.followers);
        // Searching for an unknown code succeeds with an empty result, whereas following it is
        // refused below, as is following oneself.
        Assert.Null(m_game.Ask<SearchSocialPlayerByIdResponse200Data>(
            new KvoSearchSocialPlayerByIdRequest("NOBODY00")).found_data);
        Assert.Equal("UNFOLLOWABLE_TARGET", m_game.Refusal(new KvoEntrySocialFollowRequest(m_game.Player.Code)));
        Assert.Equal("UNFOLLOWABLE_TARGET", m_game.Refusal(new KvoEntrySocialFollowRequest("NOBODY00")));

        // At rank 2, 22 players can be followed.
        while (Follows().Length < 22)
            m_game.Ask<EntrySocialFollowResponse200Data>(new KvoEntrySocialFollowRequest(Stranger()));
        // The 22 include the player followed first. The loop above ends only because Stranger()
        // offers somebody new after each follow.
        Assert.Equal("FOLLOWS_IS_REACHED_LIMIT", m_game.Refusal(new KvoEntrySocialFollowRequest(Stranger())));
        m_game.Do(new KvoDeleteSocialFollowRequest(code));
        // Repeating the removal is accepted and changes nothing: 22 becomes 21, not 20.
        m_game.Do(new KvoDeleteSocialFollowRequest(code));
        Assert.Equal(21, Follows().Length);
        Assert.NotEmpty(
            m_game.Ask<GetSocialFollowerListResponse200Data>(new KvoGetSocialFollowerListRequest(25)).items!);
    }

    [Fact]
    public void Only_other_players_who_are_not_followed_are_recommended_for_borrowing()
    {
        var offer = m_game.Ask<SelectRentalUnitsResponse200Data>(new KvoSelectRentalUnitsRequest(0));
        Assert.Equal(offer.rental_owners!.Length, offer.owner_texts!.Length);

        // The game only shows units up to four levels above or below the best one of the team.
        int best = m_game.Player.Units.Max(unit => unit.r_unit_lv);
        // Each unit is a serialized PlayerUnit in the field s, so its level is known only after
        // deserializing.
        var shown = offer.rental_units!.Select(unit => KvoSerializer.Deserialize<PlayerUnit>(unit.s!)!)
            .Where(unit => Math.Abs(unit.r_unit_lv - best) <= 4).ToList();
        Assert.InRange(shown.Count, 10, 30);
        Assert.InRange(shown.DistinctBy(unit => unit.card_id).Count(), 5, 30);

        string owner = offer.rental_units![0].player_code!;
        m_game.Ask<EntrySocialFollowResponse200Data>(new KvoEntrySocialFollowRequest(owner));
        // The offer has to be requested again, since the first answer still contains the owner who
        // is followed now.
        offer = m_game.Ask<SelectRentalUnitsResponse200Data>(new KvoSelectRentalUnitsRequest(0));
        Assert.DoesNotContain(owner, offer.rental_units!.Select(unit => unit.player_code));
    }

    [Theory, InlineData(20), InlineData(47), InlineData(60), InlineData(80)]
    public void Somebody_lends_units_to_every_team_also_to_one_that_is_new_or_has_just_been_trained(int best)
    {
        // Sets the level of one unit directly, which stands for a team at any stage of its
        // training.
        m_game.Arrange(call => call.Player.Units.Change(call.Units.OfCard(1)!.instance_id).r_unit_lv = best);
        PlayerUnit[] lent = [.. m_game.Ask<SelectRentalUnitsResponse200Data>(new KvoSelectRentalUnitsRequest(0))
            .rental_units!.Select(static unit => KvoSerializer.Deserialize<PlayerUnit>(unit.s!)!)];
        // One offer has to serve all levels from 1 to 80, whatever the player's best is. Level 1
        // needs a unit of at most level 5, and level 80 one of at least 76.
        Assert.All(Enumerable.Range(1, 80), level => Assert.NotEmpty(Near(level)));
        // The team contains some of them already, and nobody can be in it twice.
        Assert.InRange(Near(best).DistinctBy(static unit => unit.card_id).Count(), 5, 30);

        IEnumerable<PlayerUnit> Near(int level) => lent.Where(unit => Math.Abs(unit.r_unit_lv - level) <= 4);
    }

    [Fact]
    public void Players_who_lend_nothing_take_no_place_among_those_who_lend_units()
    {
        string[] lenders = Lenders();
        // Adds as many new players as there are lenders. If they took places in the offer, lenders
        // would drop out and the lists would differ.
        for (int i = 0; i < lenders.Length; i++) m_game.NewPlayer();
        Assert.Equal(lenders, Lenders());

        // A lender can appear with several units. Distinct leaves one code for each, and the
        // comparison above also covers their order.
        string[] Lenders() => [.. m_game.Ask<SelectRentalUnitsResponse200Data>(new KvoSelectRentalUnitsRequest(0))
            .rental_units!.Select(static unit => unit.player_code!).Distinct()];
    }

    [Fact]
    public void Everybody_logs_in_every_day_also_while_the_game_stays_open()
    {
        // The code is kept because m_game.Player is needed from outside later, when the session
        // belongs to somebody else.
        string code = m_game.Player.Code;
        m_game.Clock.Pass(TimeSpan.FromDays(3));
        // After three days without a new session, this request alone has to count as the player's
        // login of today.
        m_game.Ask<GetLoginBonusResponse200Data>(new KvoGetLoginBonusRequest(0));
        // Computed after the clock has moved, so a login passes only if it is less than 24 hours
        // old.
        long yesterday = m_game.World.Now.AddDays(-1).ToUnixTimeSeconds();
        Assert.All(m_game.Ask<SelectRecommendedSocialPlayerResponse200Data>(
            new KvoSelectRecommendedSocialPlayerRequest(0)).players!,
            player => Assert.True(player.profile!.login_at > yesterday));

        m_game.Session = m_game.NewPlayer();
        Assert.True(m_game.Ask<SearchSocialPlayerByIdResponse200Data>(
            new KvoSearchSocialPlayerByIdRequest(code)).found_data!.profile!.login_at > yesterday);
    }

    [Fact]
    public void Other_players_log_in_at_another_time_every_day()
    {
        var today = TimesSinceLogin();
        m_game.Clock.Pass(TimeSpan.FromDays(1));
        // Zip pairs the players by their position in the two lists.
        Assert.All(today.Zip(TimesSinceLogin()), static times => Assert.NotEqual(times.First, times.Second));
        Assert.All(today, static seconds => Assert.InRange(seconds, 0, 24 * 60 * 60));

        // Measures the time since the login and not the login itself, which would differ every day
        // anyway. Somebody who came at 8:00 each day would yield 14,400 at noon on both days and
        // fail the test.
        long[] TimesSinceLogin()
        {
            m_game.Ask<GetLoginBonusResponse200Data>(new KvoGetLoginBonusRequest(0));
            return [.. m_game.Ask<SelectRecommendedSocialPlayerResponse200Data>(
                new KvoSelectRecommendedSocialPlayerRequest(0)).players!
                .Select(player => m_game.World.Now.ToUnixTimeSeconds() - player.profile!.login_at)];
        }
    }

    [Fact]
    public void Other_players_see_a_players_lent_units_and_texts()
    {
        int unit = m_game.Player.Units.First().instance_id;
        // A zero leaves a place empty, so the unit is lent in the second place only.
        m_game.Do(new KvoUpdateSocialRentalUnitsRequest(new(0, unit, 0)));
        // Twelve lanterns are 24 UTF-16 code units but must be accepted, so the length of a name
        // is counted in visible characters and not with string.Length.
        m_game.Do(new KvoUpdateSocialUserTextRequest("player.name", string.Concat(Enumerable.Repeat("🏮", 12))));
        m_game.Do(new KvoUpdateSocialUserTextRequest("player.name", "ひかり"));
        m_game.Do(new KvoUpdateSocialUserTextRequest("player.bio", "はじめました"));
        // A favourite that is no number is stored without an error, and the valid one after it
        // replaces it.
        foreach (string favourite in (string[])["\"nobody\"", "6"])
            m_game.Ask<SetPrefsResponse200Data>(new KvoSetPrefsRequest("player", "@me", "home_favorite",
                $$"""{"fav_unit_card":{{favourite}}}"""));

        // The same unit can not fill two places, and an id that the player does not have can not
        // fill any.
        Assert.Equal("invalid", m_game.Refusal(new KvoUpdateSocialRentalUnitsRequest(new(unit, unit, 0))));
        Assert.Equal("invalid", m_game.Refusal(new KvoUpdateSocialRentalUnitsRequest(new(99, 0, 0))));
        // Refuses an empty name, one of only an ideographic space, one with a line break and one
        // of 13 characters, one more than the lanterns above.
        foreach (string text in (string[])["", "　", "two\nlines", "ひかりひかりひかりひかりひ"])
            Assert.Equal("invalid", m_game.Refusal(new KvoUpdateSocialUserTextRequest("player.name", text)));
        Assert.Equal("UNDEFINED_PREFS",
            m_game.Refusal(new KvoSetPrefsRequest("player", "SOMEBODY", "home_favorite", "{}")));
        // The contents are valid JSON, but an array where an object is required.
        Assert.Equal("CONTENTS_JSON_PARSE_ERROR",
            m_game.Refusal(new KvoSetPrefsRequest("player", "@me", "home_favorite", "[1]")));

        string code = m_game.Player.Code;
        m_game.Session = m_game.NewPlayer();
        var card =
            m_game.Ask<SearchSocialPlayerByIdResponse200Data>(new KvoSearchSocialPlayerByIdRequest(code)).found_data!;
        // The name is the last accepted one, so none of the refused texts has replaced it.
        Assert.Equal(("ひかり", "はじめました", 6), (card.text!.name, card.text.bio, card.profile!.fav_unit_card));
        Assert.Null(card.rental_units!.s1);
        Assert.Equal(unit, KvoSerializer.Deserialize<PlayerUnit>(card.rental_units.s2!)!.instance_id);
    }

    [Fact]
    public void Lent_units_bring_friend_points_once_a_day()
    {
        int unit = m_game.Player.Units.First().instance_id;
        m_game.Do(new KvoUpdateSocialRentalUnitsRequest(new(0, unit, 0)));
        // The points come with the login bonus. The second request on the same day must add
        // nothing, and the one a day later brings the second present.
        m_game.Ask<GetLoginBonusResponse200Data>(new KvoGetLoginBonusRequest(0));
        m_game.Ask<GetLoginBonusResponse200Data>(new KvoGetLoginBonusRequest(0));
        m_game.Clock.Pass(TimeSpan.FromDays(1));
        m_game.Ask<GetLoginBonusResponse200Data>(new KvoGetLoginBonusRequest(0));

        Assert.Equal([10, 10], m_game.Player.Presents.Where(static present => present.Rid == "wallet.point.friend_pt")
            .Select(static present => present.Count));
    }

    [Fact]
    public void The_name_of_the_account_has_the_length_of_other_names()
    {
        m_game.Do(new KvoSetNicknameRequest("ひかり"));
        // This name has 13 characters. The nickname read afterwards must still be the earlier one.
        Assert.Equal("invalid", m_game.Refusal(new KvoSetNicknameRequest("ひかりひかりひかりひかりひ")));
        Assert.Equal("ひかり", m_game.Ask<GetNicknameResponse200Data>(new KvoGetNicknameRequest(0)).nickname);
    }

    public void Dispose() => m_game.Dispose();

    SocialPlayerInfo[] Follows() =>
        m_game.Ask<GetSocialFollowListResponse200Data>(new KvoGetSocialFollowListRequest(25)).items!;

    /// <summary>
    /// Asks anew at each call, because a follow changes who is recommended.
    /// </summary>
    string Stranger() =>
        m_game.Ask<SelectRecommendedSocialPlayerResponse200Data>(
            new KvoSelectRecommendedSocialPlayerRequest(0)).players![0].profile!.player_code!;
}
