/*
 * Checks requests about a player's profile, avatar pieces and a season's reward, as Ada. One test
 * collects requests that must be refused and runs them against a single shared state, so each has
 * to leave that state as it was for the next. The other shows the reward being granted once the
 * set is complete, and only once.
 */
using static Orvane.ItemIDs;
using static Orvane.Wire.StatusCode;

namespace Orvane.Tests;

public sealed class ProfileTests : ItemHolderTest
{
    const int Hat = 51001, Tunic = 54001, Cape = 56001, BetterHat = 51002, Season = 16;

    [Fact]
    public void WhatIsNotAllowedIsRefusedAndChangesNothing()
    {
        long hat = Give(Hat);
        long tunic = Give(Tunic);
        long self = Server.With("Ada", player => player.Character.ID);
        // The ticket lies in the cabinet bag, and the cases expecting NOT_ENOUGH_ITEM must be
        // refused all the same.
        Give(FAME_TICKET, bagID: CABINET_BAG);
        (IExtensible Request, int Status)[] cases =
        [
            (new ChangeIntroduction { text = new string('a', 41) }, BAD_REQUEST),
            (new SetTitle { titleID = 501 }, BAD_REQUEST),
            (new LikePlayer { playerID = self, value = true }, BAD_REQUEST),
            (new LikePlayer { playerID = -1 }, BAD_REQUEST),
            (new ChangeAvatarOption { slot_index = 6 }, BAD_REQUEST),
            (new ChangeAvatarOption { slot_index = 0 }, NOT_ENOUGH_ITEM),
            (new ComposeAvatarItem { item_ids = { hat, hat } }, BAD_REQUEST),
            (new ComposeAvatarItem { item_ids = { hat, -1 } }, NOT_FOUND_ITEM),
            (new ComposeAvatarItem { item_ids = { hat, Give(BetterHat) } }, BAD_REQUEST),
            (new ComposeAvatarItem { item_ids = { hat, Give(Tunic, item => item.until_at = long.MaxValue) } }, BAD_REQUEST),
            (new ComposeAvatarItem { item_ids = { hat, tunic }, use_ticket = true }, NOT_ENOUGH_ITEM),
            (new GetEventReward { eventID = Season, key = 1 }, NOT_ENOUGH_REWARD_CONDITION),
            (new GetEventReward { eventID = Season, key = 3 }, BAD_REQUEST),
        ];

        // Calls to Give inside the table ran while it was built, so every item exists before the
        // first request. The season's reward is refused here because no Cape was given.
        Assert.All(cases, one => AssertRefused(one.Status, one.Request));
    }

    [Fact]
    public void TheSeasonsRewardIsGivenOnce()
    {
        // A lambda is needed because Give has optional parameters and returns a value.
        Array.ForEach([Hat, Tunic, Cape], piece => Give(piece));

        Assert.Equal(0, StatusOf(new GetEventReward { eventID = Season, key = 1 }));
        Assert.Equal(ALREADY_GOT_EVENT_REWARD, StatusOf(new GetEventReward { eventID = Season, key = 1 }));
    }
}
