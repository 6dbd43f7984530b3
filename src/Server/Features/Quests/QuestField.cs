namespace Orvane.Practice;

/// <summary>
/// A field of its own for whoever enters it while its quest is under way. The rest of the party is called in, quest or not.
/// </summary>
sealed class QuestField : RoomMode
{
    const int WireMode = 24;
    const double Seconds = 600;

    public override int Number => WireMode;

    /// <summary>For whoever meets the map's conditions; gives the status.</summary>
    public static int Enter(Player player, Land land)
    {
        if (player.Field.IsInstance)
            return StatusCode.CANNOT_USE_HERE;
        int status = World.CheckEntry(player, land);
        return status == StatusCode.SUCCESS ? Open(player, land) : status;
    }

    /// <summary>Whatever the map asks for, as a tester has a bot do it.</summary>
    public static int Open(Player owner) => owner.Field.IsInstance
        ? StatusCode.CANNOT_USE_HERE
        : Open(owner, owner.Server.Data.LandWith(ResourceTag.QUEST_FIELD)!);

    static int Open(Player owner, Land land)
    {
        var before = owner.Field.Land;
        var field = owner.Server.World.OpenInstance(land, new QuestField { OwnerID = owner.Character.ID });
        owner.MoveTo(field, land.ArrivalFrom(before));

        // Back in the gate itself, the owner would walk straight in again.
        owner.Character.State<WayBack>().Position = before.ArrivalFrom(land);
        foreach (var member in owner.Party?.Players.Where(member => member != owner) ?? [])
        {
            member.Send(new Alert
            {
                type = AlertType.JOIN_QUEST_FIELD,
                text = member.Translate("QuestField_Invitation_F", owner.Character.Name, land.Record.NameIn(member.Language)),
                args =
                {
                    ValueGrammar.Print(owner.Character.ID), ValueGrammar.Print(field.ID), ValueGrammar.Print(land.ID),
                },
            });
        }
        return StatusCode.SUCCESS;
    }

    public override int Admit(Player player, string secret)
    {
        if (player.Party?.Has(OwnerID) != true || player.Field.IsInstance)
            return StatusCode.CANNOT_USE_HERE;
        if (Field.IsFull)
            return StatusCode.ROOM_FULL;
        player.MoveTo(Field, Field.Land.ArrivalFrom(player.Field.Land));
        return StatusCode.SUCCESS;
    }

    public override void OnLeft(Player player)
    {
        if (!HasPeople)
            Field.After(0, Field.Dismiss);
    }

    protected override void OnOpened()
    {
        base.OnOpened();
        Field.SetState(RoomState.PLAYING, Seconds, Field.Dismiss);
    }
}
