namespace Orvane.Practice;

/// <summary>The room of a wedding. It ends a while after the vows, or when the couple is not coming.</summary>
class Wedding(string password) : RoomMode
{
    const int WireMode = 10000, Horn = 907003;
    const double LongestWait = 600, FeastSeconds = 30;

    /// <summary>The ids of those who have said yes.</summary>
    readonly HashSet<long> sworn = [];

    public required long GroomID { get; init; }

    public required long BrideID { get; init; }

    public override int Number => WireMode;

    public override bool AllowsFighting => false;

    public string Password => password;

    public virtual string GroomName(Player reader) => Server.Characters.Find(GroomID)?.Name ?? "";

    public virtual string BrideName(Player reader) => Server.Characters.Find(BrideID)?.Name ?? "";

    public static Wedding? Of(Character character) => character.Server.World.Instances<Wedding>()
        .FirstOrDefault(wedding => !wedding.Field.IsAbandoned && wedding.IsFor(character));

    public bool IsFor(Character character) => character.ID == GroomID || character.ID == BrideID;

    /// <summary>The status of an entry. The couple needs neither the password nor a free seat.</summary>
    public int CheckEntry(Player player, string? secret) =>
        player.Field.IsInstance ? StatusCode.CANNOT_USE_HERE
        : IsFor(player.Character) ? StatusCode.SUCCESS
        : password != "" && secret != password ? StatusCode.PASSWORD_ERROR
        : Field.IsFull ? StatusCode.ROOM_FULL
        : StatusCode.SUCCESS;

    public override int Admit(Player player, string secret)
    {
        int status = CheckEntry(player, secret);
        string place = player.Character.ID == GroomID ? "GROOM" : player.Character.ID == BrideID ? "BRIDE" : "HOME";
        if (status == StatusCode.SUCCESS)
            player.MoveTo(Field, Field.Land.SpotAt(place) ?? Field.Land.Home);
        return status;
    }

    public override void Describe(TRoom room, Player viewer) =>
        room.wedding_info = new() { groom_id = GroomID, bride_id = BrideID };

    public TWeddingRoomInfo Advertise(Player reader) => new()
    {
        server_id = PracticeServer.GroupID,
        room_id = Field.ID,
        map_id = Field.Land.ID,
        groom_id = GroomID,
        bride_id = BrideID,
        groom_name = GroomName(reader),
        bride_name = BrideName(reader),
        is_secret = password != "",
        created_at = (long)Field.StateStartedAt,
    };

    /// <summary>One of the couple says yes. With the second yes they are married.</summary>
    /// <returns>Whether the other has said it too.</returns>
    public bool Swear(Player one, Player other)
    {
        sworn.Add(one.Character.ID);
        bool haveBoth = sworn.Contains(other.Character.ID);
        if (haveBoth)
            Solemnise(one, other);
        return haveBoth;
    }

    /// <summary>Guests and a bot do not stay when no person is left to be married.</summary>
    public override void OnLeft(Player player) => Field.After(0, () =>
    {
        if (IsFor(player.Character) && !Field.Players.Any(other => IsFor(other.Character) && !other.Character.IsBot))
            Field.Dismiss();
    });

    protected override void OnOpened()
    {
        Field.SpawnPeople();
        Field.SetState(RoomState.PLAYING);
        if (!StaysOpen)
            Field.After(LongestWait, Field.Dismiss);
    }

    /// <summary>Nothing happens if one has left since, or they are married already.</summary>
    void Solemnise(Player one, Player other)
    {
        if (!one.IsOn(Field) || !other.IsOn(Field) || one.Character.Partner != other.Character || one.Character.IsMarried)
            return;
        Couples.Marry(one, other);
        foreach (var spouse in new[] { one, other })
        {
            Field.Play(UnitEffect.NewJob, spouse);
            Mailbox.Send(
                spouse.Character, MailType.TRADITIONAL_WEDDING_PRESENT, "Mail_Wedding", [new PackItem(Horn, count: 1)]);
        }
        foreach (var guest in Field.Players)
            guest.ShowToast("Wedding_Married_F", GroomName(guest), BrideName(guest), FeastSeconds);
        Field.After(FeastSeconds, Field.Dismiss);
    }
}
