namespace Orvane.Practice;

/// <summary>
/// The rules of one room. As it stands, those of the open world; a dungeon, an arena or a house derives its own, and opens a
/// room for it with <see cref="World.OpenInstance"/>.
/// </summary>
class RoomMode
{
    const double MonsterRespawnTime = 12, BossRespawnTime = 120;

    public Field Field { get; private set; } = null!;

    /// <summary>The id of the character for whom the room was opened; 0 for nobody.</summary>
    public long OwnerID { get; init; }

    /// <summary>The room's mode on the wire.</summary>
    public virtual int Number => 0;

    /// <summary>Whether anybody is here but bots.</summary>
    public bool HasPeople => Field.Players.Any(player => !player.Character.IsBot);

    public virtual int Capacity => Field.Land.Record.maxPlayers;

    /// <summary>Only the red and the blue team have friends here, and cool-downs start again with each round.</summary>
    public virtual bool IsArena => false;

    public virtual bool AllowsFighting => RoomState.IsPlaying(Field.State);

    /// <summary>Whether a skill may bring a dead player back.</summary>
    public virtual bool AllowsResurrection => !IsArena;

    /// <summary>Whether those who are here may make or join a party, or take somebody into theirs.</summary>
    public virtual bool AllowsParties => !Field.IsInstance;

    /// <summary>The instance is not dropped when it is empty.</summary>
    public virtual bool StaysOpen => false;

    protected PracticeServer Server => Field.Server;

    public void Open(Field field)
    {
        Field = field;
        OnOpened();
    }

    /// <summary>A client asks for this instance by its id: brings the player in or refuses, and gives the status.</summary>
    public virtual int Admit(Player player, string secret) =>
        player.Field.IsInstance ? StatusCode.CANNOT_USE_HERE : StatusCode.NOT_EXIST_ROOM;

    /// <summary>Where a player is put who is stuck.</summary>
    public virtual Vector2 RefugeOf(Player player) => Field.Land.Home;

    /// <summary>Before anybody is told of the player: the place to choose a team.</summary>
    public virtual void OnEntering(Player player) { }

    /// <summary>The player's client has loaded the map.</summary>
    public virtual void OnLoaded(Player player) { }

    /// <summary>By any way, a lost connection included.</summary>
    public virtual void OnLeft(Player player) { }

    public virtual void OnHurt(Unit victim, Unit? attacker, long lost) { }

    public virtual void OnDied(Unit victim, Unit? killer) { }

    /// <summary>A player has paid to get up where they fell.</summary>
    public virtual void OnRevived(Player player) { }

    /// <summary>The instance is empty, and is dropped.</summary>
    public virtual void OnClosed() { }

    /// <summary>Whether a bot may start a fight with that enemy. In the open world it starts none unless it is told to hunt.</summary>
    public virtual bool IsPreyOf(Player bot, Unit enemy) => true;

    /// <summary>Each tick.</summary>
    public virtual void Advance(double now) { }

    /// <summary>Adds what only this mode knows to the room's record.</summary>
    public virtual void Describe(TRoom room, Player viewer) { }

    public virtual void Describe(TField field) { }

    /// <summary>Seconds after which another takes a slain monster's place; null for never.</summary>
    public virtual double? RespawnTimeOf(Monster monster) =>
        Field.IsInstance || !monster.IsNative ? null
        : monster.IsBoss ? BossRespawnTime
        : MonsterRespawnTime;

    /// <summary>Whether a monster that gives up is whole again once it is home.</summary>
    public virtual bool HealsAtHome(Monster monster) => true;

    /// <summary>Whether drops lie until the room closes, and not only for a while.</summary>
    public virtual bool KeepsDrops => false;

    /// <summary>
    /// A player has fallen: gives the ways back to life, or null to show none. The notice binds: a player can pay to
    /// get up exactly when it has <c>showReviveNow</c>, and at its price. A free revival after its <c>timer</c> is the
    /// mode's to carry out.
    /// </summary>
    public virtual ShowUnitDead? OfferRevival(Player player, Unit? killer)
    {
        // The temples are where the fallen wake, so clients show no ways there.
        if (Field.Land.Has(ResourceTag.DEAD_TEMPLE))
        {
            player.ReviveSoon(RevivalHandlers.ShelteredShare);
            return null;
        }
        return new()
        {
            type = Constants.DeadType.COMMON_DEAD,
            showReviveNow = true,
            reviveCashPrice = GameData.PLAYER.RESPAWN_NOW_PRICE,
            text = player.Translate("Death_GetUpHere"),
        };
    }

    /// <summary>Fills the field.</summary>
    protected virtual void OnOpened()
    {
        Field.SpawnPeople();
        if (Server.Options.HasMonsters)
            Field.SpawnMonsters();
    }
}
