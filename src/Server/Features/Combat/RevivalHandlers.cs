using static Orvane.Wire.StatusCode;

namespace Orvane.Practice;

/// <summary>The ways back to life, and to full health.</summary>
static class RevivalHandlers
{
    /// <summary>Of its HP and MP, for a character who is carried to the inn or a temple for nothing.</summary>
    public const float ShelteredShare = 0.5f;

    /// <summary>The tags of the maps that the dead may ask to be taken to, from anywhere.</summary>
    static readonly ResourceTag[] Shelters = [ResourceTag.INN_MAIN, ResourceTag.DEAD_TEMPLE_LEFT, ResourceTag.DEAD_TEMPLE_RIGHT];

    /// <summary>Takes a dead player to the inn or a temple, where they wake up.</summary>
    public static int Shelter(Player player, string tagName)
    {
        if (!Enum.TryParse(tagName, out ResourceTag tag) || !Shelters.Contains(tag))
            return UNIT_DEAD;
        if (player.Server.Data.LandWith(tag) is not { } land)
            return NOT_EXIST_ROOM;
        if (player.Server.World.FindRoom(land, player.Field.Channel) is not { } field)
            return ROOM_FULL;

        player.Revive(ShelteredShare);
        player.MoveTo(field, land.Home);
        return SUCCESS;
    }

    [Handles]
    static Respawn.Result Respawn(Player player, Respawn request) => new()
    {
        status = request.type switch
        {
            RespawnType.FIELD_RESPAWN or RespawnType.INSTANT_RESPAWN => GetUp(player),
            RespawnType.INSTANT_OUTING => LeaveInstance(player),
            _ => BAD_REQUEST,
        },
    };

    [Handles]
    static SleepUnit.Result Sleep(Player player, SleepUnit _)
    {
        if (player.IsDead || !player.Field.Land.Has(ResourceTag.INN))
            return new() { status = player.IsDead ? UNIT_DEAD : CANNOT_USE_HERE };

        player.Heal(player.MaxHP, player.MaxMP);
        return new();
    }

    /// <summary>A scroll goes before rubies, as the button says, unless nothing is asked.</summary>
    static int GetUp(Player player)
    {
        if (!player.IsDead)
            return ALREADY_DONE;
        if (player.DeathNotice is not { showReviveNow: true } notice)
            return CANNOT_USE_HERE;

        var scroll = notice.reviveCashPrice == 0 ? null : player.Record.gameBag!.items.Find(item =>
            item.data_id == ItemIDs.RESPAWN_SCROLL && player.CheckProtection(item, despite: Protection.Locked) == SUCCESS);
        var price = scroll == null
            ? new Exchange(player).Pay(ItemIDs.RUBY, notice.reviveCashPrice)
            : new Exchange(player).Take(scroll.id, 1, despite: Protection.Locked);
        if (price.Commit() is var status and not SUCCESS)
            return status;

        player.Revive();
        player.Field.Mode.OnRevived(player);
        return SUCCESS;
    }

    static int LeaveInstance(Player player)
    {
        if (!player.Field.IsInstance)
            return BAD_REQUEST;

        player.Server.World.SendBack(player);
        return SUCCESS;
    }
}
