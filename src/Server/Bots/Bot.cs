namespace Orvane.Practice;

/// <summary>
/// A character that the server plays. It logs in, asks and is told through the same handlers and records as a client, only
/// without a socket. It may look at the world directly, through its <see cref="Player"/>.
/// </summary>
sealed class Bot
{
    const double ShortestPause = 0.8, LongestPause = 2;

    static readonly ILookup<Type, Hook> reactions = Hook.MarkedWith<BotReceivesAttribute>()
        .ToLookup(hook => hook.Parameters.Single(type => type.IsAssignableTo(typeof(IExtensible))));

    readonly BotProfile profile;
    readonly WorldSession world;
    readonly ChatSession chat;
    readonly FrameReader reader;
    readonly Walker walker;

    public Bot(PracticeServer server, BotProfile profile, int number)
    {
        this.profile = profile;
        Server = server;
        Number = number;
        Random = new Random(server.Options.Seed + number);
        world = new WorldSession(server) { IsBot = true };
        chat = new ChatSession(server) { IsBot = true };
        reader = new FrameReader(server.Options.Key);
        walker = new Walker(move => Send(move));
        var account = server.Accounts.Open(Account.BotPrefix + profile.Name);
        Character = account.At(0) ?? Create(account);
    }

    public PracticeServer Server { get; }

    /// <summary>Its place in the roster, from 0: for dealing out roles.</summary>
    public int Number { get; }

    public Character Character { get; }

    public string Name => Character.Name;

    /// <summary>A bot is always online.</summary>
    public Player Player => world.Player!;

    public Random Random { get; }

    public bool IsWalking => walker.IsWalking;

    public bool HasMail => world.Outbox.Count + chat.Outbox.Count > 0;

    Land HomeLand => Server.Data.LandOf(Server.Data.Start.Homes[profile.Town])!;

    Vector2 HomeSpot
    {
        get
        {
            var spot = HomeLand.Home + Land.Tile * new Vector2(profile.Spot.Width, profile.Spot.Height);
            return HomeLand.CanStandAt(spot) ? spot : HomeLand.Home;
        }
    }

    /// <summary>Has the message handled at once, on the connection that it belongs to, and gives the reply, if any.</summary>
    public IExtensible? Send(IExtensible request)
    {
        using var data = Server.Data.Enter();
        var packet = Packet.Of(request);
        var reply = Dispatcher.Answer(ChatSession.Carries(packet.type) ? chat : world, packet, WireCodec.Clone(request));
        return reply == null ? null : WireCodec.Clone(reply);
    }

    public TReply Ask<TReply>(IRequest<TReply> request) where TReply : class, IExtensible =>
        (TReply?)Send(request) ?? throw new InvalidOperationException($"{Name} got no reply to {request.GetType().Name}.");

    /// <summary>Does it after the second or two that a person would take.</summary>
    public ServerTimer Soon(Action action) => Player.After(double.Lerp(ShortestPause, LongestPause, Random.NextDouble()), action);

    /// <summary>Sets out for a place on its map. False when there is no way.</summary>
    public bool WalkTo(Vector2 goal) => walker.TryWalkTo(Player.Field.Land, goal, Server.Now);

    public void Stop() => walker.Stop(Server.Now);

    /// <summary>Returns to its place in its town: on foot if it is there, else at once.</summary>
    public void GoHome()
    {
        if (Player.Field.Land != HomeLand || !WalkTo(HomeSpot))
            Player.Teleport(Server.World.FindRoom(HomeLand, 1) ?? Player.Field, HomeSpot);
    }

    /// <summary>Every run finds it at home.</summary>
    public void LogIn()
    {
        Character.Record.location!.map_id = HomeLand.ID;
        Character.Position = HomeSpot;
        string account = Character.Account.ID;
        var login = new Login { sns_id = account, language = Server.Options.Language, client_version = int.MaxValue };
        if (Send(login) is LoginResult { status: not StatusCode.SUCCESS and var status })
            throw new InvalidOperationException($"The login of {Name} was refused with status {status}.");
        Send(new LoginChat { snsID = account });
        Update();
    }

    /// <summary>Reads what it was sent, and walks on.</summary>
    public void Update()
    {
        Read(world);
        Read(chat);
        walker.Speed = Player.Speed;
        if (walker.Speed == 0)
            Stop();
        walker.Update(Server.Now);
    }

    Character Create(Account account)
    {
        var signup = CharacterMaker.SampleSignup(Server.Data, Number);
        signup.gender = Number % 2 == 1;
        signup.hometownID = profile.Town;
        // In a world that is older than the bots, a player may have the name.
        signup.name = Server.Characters.FreeNameLike(profile.Name);

        var character = Server.Characters.Create(account, signup);
        character.Public.level = profile.Level;
        character.Public.job = profile.Job;
        character.Public.jobLevel = 1;
        return character;
    }

    void Read(Session session)
    {
        session.Outbox.ForEach(frame => reader.Append(frame));
        session.Outbox.Clear();
        while (reader.TryRead(out var body))
            Receive(Frames.Open(body).Record);
    }

    void Receive(IExtensible record)
    {
        switch (record)
        {
            case WelcomeField welcome:
                walker.Adopt(welcome.me!);
                Send(new FieldJoined());
                break;
            case UnitUpdated { unit: { } own, fix_position: true } when own.id == Character.ID:
                walker.Adopt(own);
                walker.Confirm(Server.Now);
                break;
            case PacketGathering { packets.Count: > 0 } batch:
                foreach (var carried in DeserializedPacketMapper.Open(batch))
                    Receive(carried.extensible!);
                break;
        }

        foreach (var hook in reactions[record.GetType()])
            hook.Run(Server, this, record);
    }
}
