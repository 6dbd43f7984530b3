/*
 * Leads an engaged couple from the priest to their vows and serves the board on which guests find
 * weddings. Offer adds choices by the script of the talk: "heal" leads through Plan to Open, which
 * creates the room, admits the player and invites the partner, while "wedding" leads inside that
 * room to HearVows. The two swear in turn, and the Wedding remembers who has done so and marries
 * them on the second yes. Answers can come long after a question, so the later steps test the
 * state again.
 */
namespace Orvane.Practice;

/// <summary>A priest opens a wedding, the celebrant there hears the vows, and the temple's board lists them.</summary>
static class Priests
{
    const int LongestPassword = 12;

    [Handles]
    static GetWeddingRoomList.Result List(Player player, GetWeddingRoomList _)
    {
        // Town weddings are created on demand, before the rooms are gathered, so that the first
        // look at the board already shows them. Once one exists the call adds no more.
        TownWedding.OpenAll(player.Server);
        var reply = new GetWeddingRoomList.Result();
        reply.wedding_room_infos.AddRange(player.Server.World.Instances<Wedding>()
            .OrderByDescending(wedding => wedding.Field.StateStartedAt).Select(wedding => wedding.Advertise(player)));
        return reply;
    }

    /// <summary>
    /// A room that is gone and a field of another mode both fail the pattern and count as a wedding
    /// that is over. This only gives the verdict; it moves nobody.
    /// </summary>
    [Handles]
    static CheckEnterWeddingRoom.Result CheckEntry(Player player, CheckEnterWeddingRoom request) => new()
    {
        status = player.Server.World.FindField(request.room_id)?.Mode is Wedding wedding
            ? wedding.CheckEntry(player, request.secret)
            : SocialStatus.WeddingIsOver,
    };

    [OnTalk]
    static void Offer(Talk talk, Player player)
    {
        if (talk.Script == "heal" && player.Character is { Partner: not null, IsMarried: false })
            talk.Offer(new(player.Translate("Talk_Wedding"), () => Plan(talk, player)));
        if (talk.Script != "wedding" || player.Field.Mode is not Wedding wedding)
            return;

        // Guests, and the couple once married, are offered only the way out.
        if (wedding.IsFor(player.Character) && !player.Character.IsMarried)
            talk.Offer(new(player.Translate("Talk_Wedding_Vows"), () => HearVows(talk, player, wedding)));
        talk.Offer(new(player.Translate("Talk_Wedding_Leave"), () => talk.Ask(
            player.Translate("Alert_Exit_Wedding"),
            new(player.Translate("Talk_Wedding_Stay")),
            new(player.Translate("Talk_Wedding_Go"), () => player.Server.World.SendBack(player)))));
    }

    [TesterCommand("weddings", "Names the password of the townsfolk's private wedding.")]
    static string TellPassword(Player player)
    {
        TownWedding.OpenAll(player.Server);
        return player.Server.World.Instances<TownWedding>().FirstOrDefault(wedding => wedding.Password != "") is { } closed
            ? $"The board is in the Temple of the Sun, and the password is {closed.Password}"
            : "The townsfolk hold no wedding.";
    }

    static void Plan(Talk talk, Player player)
    {
        // If either of the two has a room open already, the priest leads the player into it
        // instead of planning a second one. The empty password is enough even for a private room,
        // because CheckEntry lets the couple pass before it compares passwords.
        if (Wedding.Of(player.Character) is { } waiting)
        {
            waiting.Admit(player, "");
            return;
        }
        talk.Ask(player.Translate("Wedding_Plan"),
            new(player.Translate("Talk_Wedding_Open"), () => Open(talk, player, "")),
            new(player.Translate("Talk_Wedding_Private"), AskForPassword),
            new(player.Translate("Talk_Wedding_Later")));

        void AskForPassword() => talk.AskForText(player.Translate("Wedding_Password_F", LongestPassword), typed =>
        {
            // Guests type it into a dialog that takes neither tags nor banned words.
            string password = typed.RemoveTag().Trim();
            // The length is measured after tags and outer spaces are gone. An empty result must be
            // refused, since Wedding takes "" to mean that the room is open to everyone.
            if (password.Length is 0 or > LongestPassword || BadWordFilter.ContainsBadWordInName(password)
                || BadWordFilter.ContainsBadWordInChat(password))
                talk.Say(player.Translate("Wedding_BadPassword"));
            else
                Open(talk, player, password);
        });
    }

    /// <summary>The ring decides how grand the garden is.</summary>
    static void Open(Talk talk, Player player, string password)
    {
        var own = player.Character;
        // Tested again because the partner may have opened a room while this player was still
        // choosing; a second one would split the couple.
        if (own.IsMarried || Wedding.Of(own) != null)
            return;
        // The partner has to be online, alive and outside any instance, since CheckEntry turns
        // away whoever comes from an instance.
        if (own.Partner?.Player is not { Field.IsInstance: false, IsDead: false } partner)
        {
            talk.Say(player.Translate("Wedding_PartnerIsAway"));
            return;
        }

        var settings = GameData.MARRIAGE;
        // The ring's grade serves as an index into WEDDING_MAP_IDS, so the list needs a map for
        // every grade the lookup can return.
        long mapID = settings.WEDDING_MAP_IDS[settings.GetMarriageGradeByCoupleRing(own.CoupleRing?.data_id ?? 0)];
        // With different genders the one whose gender is true becomes the groom. With equal
        // genders it is the one who proposed, whichever of them talks to the priest.
        bool isGroom = own.Public.gender == partner.Character.Public.gender
            ? player.State<Bond>().HasProposed
            : own.Public.gender;
        var wedding = new Wedding(password)
        {
            OwnerID = own.ID,
            GroomID = isGroom ? own.ID : partner.Character.ID,
            BrideID = isGroom ? partner.Character.ID : own.ID,
        };
        // The room must be opened first, because Admit and Invite both read its Field.
        player.Server.World.OpenInstance(player.Server.Data.LandOf((int)mapID)!, wedding);
        wedding.Admit(player, "");
        Invite(partner, wedding, player);
    }

    static void Invite(Player partner, Wedding wedding, Player waiting) => partner.Send(new Alert
    {
        type = AlertType.INVITE_ROOM,
        text = partner.Translate("Wedding_Invitation_F", waiting.Character.Name),
        args = { ValueGrammar.Print(wedding.Field.ID), "" },
    });

    static void HearVows(Talk talk, Player player, Wedding wedding)
    {
        var partner = player.Character.Partner?.Player;
        // Comparing with true also catches a partner who is offline, where the left side is null.
        // One who is online but elsewhere gets a fresh invitation.
        if (partner?.IsOn(wedding.Field) != true)
        {
            talk.Say(player.Translate("Wedding_WaitForPartner"));
            if (partner != null)
                Invite(partner, wedding, player);
            return;
        }
        talk.Ask(player.Translate("Wedding_Vow_F", partner.Character.Name),
            new(player.Translate("Talk_Wedding_Later")), new(player.Translate("Talk_Wedding_Yes"), Swear));

        void Swear()
        {
            // The partner may have left since the question was asked.
            if (!partner.IsOn(wedding.Field))
            {
                // Starting over reaches the branch for an absent partner, which explains the wait
                // and, if the partner is online, invites again.
                HearVows(talk, player, wedding);
                return;
            }
            // True means that the partner had sworn before, so nobody is left to ask. Otherwise
            // the same question goes to the partner with the roles swapped, and that yes finds
            // this player's vow and ends the chain.
            if (wedding.Swear(player, partner))
                return;
            player.ShowToast("Wedding_PartnersTurn_F", partner.Character.Name);
            HearVows(talk.TurnTo(partner), partner, wedding);
        }
    }
}
