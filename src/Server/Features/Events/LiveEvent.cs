namespace Orvane.Practice;

/// <summary>Marks the <see cref="LiveEvent"/> that runs the table's events of these types. Other types do not run.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
sealed class RunsEventsAttribute(params PlayEventType[] types) : Attribute
{
    public IReadOnlyList<PlayEventType> Types => types;
}

/// <summary>
/// One event of the table as one player takes part in it. It lasts for a login; what must last longer is in its
/// <see cref="Standing"/>.
/// </summary>
abstract class LiveEvent
{
    public const int NoKey = -1, UsualDays = 28;

    public Player Player { get; private set; } = null!;

    public ResourceEvent Data { get; private set; } = null!;

    public virtual EventTerm Term => EventTerm.Repeating(Server, UsualDays);

    public virtual bool IsOffered => Server.Options.HasEvents && Term.Contains(Server.Now);

    /// <summary>Saved, and new with each term.</summary>
    public EventStanding Standing => Standings.GetValueOrDefault(Data.id) ?? (Standings[Data.id] = new());

    protected PracticeServer Server => Player.Server;

    Dictionary<long, EventStanding> Standings => Player.State<EventStandings>().ByEvent;

    public static LiveEvent Create(Type kind, Player player, ResourceEvent data)
    {
        var live = (LiveEvent)Activator.CreateInstance(kind)!;
        live.Player = player;
        live.Data = data;
        return live;
    }

    /// <summary>Begins the term and the day, unless they have begun for this character.</summary>
    public void CatchUp()
    {
        if (Term.Start > Standing.TermStart)
        {
            OnTermOver();
            Standings[Data.id] = new() { TermStart = Term.Start };
            OnTermBegun();
        }
        var today = EventTerm.Today(Server);
        if (today > Standing.LastDay)
        {
            Standing.LastDay = today;
            OnDayBegun();
        }
    }

    public TEvent ToRecord()
    {
        var record = new TEvent
        {
            id = Data.id,
            type = (int)Data.type,
            param_1 = Data.id,
            name = Data.NameIn(Player.Language),
            desc = Data.DescIn(Player.Language),
            is_enabled = true,
            start_at = Term.Start,
            until_at = Term.End - 1,
            display_end_at = Term.End,
            badge_key = NoKey,
            state = Standing.State,
            play_counter = Standing.Counter,
            day_counter = Standing.DayCounter,
        };
        record.rewarded_keys.AddRange(Standing.Claimed);
        Describe(record);
        return record;
    }

    /// <summary>Tells the client. The login, a new day and a granted claim do so by themselves.</summary>
    public void Publish() => Player.Send(new EventUpdated { events = { ToRecord() } });

    /// <summary>Answers a request for one reward or several. The keys are as the client sent them, and at least one.</summary>
    public virtual int Claim(IReadOnlyList<int> keys) => StatusCode.BAD_REQUEST;

    public virtual void Hear(ProgressEvent progress) { }

    public virtual void AddMissions(Missions missions) { }

    /// <summary>Adds what the standing does not say, such as the badge.</summary>
    protected virtual void Describe(TEvent record) { }

    /// <summary>
    /// The standing is still that of the last term in which the character was there; it is empty if there was none. However many
    /// terms have passed, this runs once.
    /// </summary>
    protected virtual void OnTermOver() { }

    /// <summary>The standing is new. Also runs when the character first meets the event.</summary>
    protected virtual void OnTermBegun() { }

    /// <summary>Once for each day on which the character is there.</summary>
    protected virtual void OnDayBegun() { }

    /// <summary>Gives the rewards that fit the player, by mail what the bag cannot hold, and notes the keys as claimed.</summary>
    protected int Grant(IEnumerable<ResourceEvent.ConditionalRewards> rewards, params IEnumerable<int> keys) =>
        Grant(NewExchange().Give(Fitting(rewards)), keys);

    protected int Grant(Exchange exchange, params IEnumerable<int> keys)
    {
        int[] claimed = [.. keys];
        if (exchange.Commit() is var status and not StatusCode.SUCCESS)
            return status;
        Standing.Claimed.AddRange(claimed);
        return exchange.HasMailed ? StatusCode.SUCCESS_SEND_EVENT_REWARD_IN_MAIL : StatusCode.SUCCESS;
    }

    /// <summary>Mails the rewards that fit the player under the event's name, and notes the keys as claimed.</summary>
    protected void Mail(IEnumerable<ResourceEvent.ConditionalRewards> rewards, params IEnumerable<int> keys)
    {
        var type = EventRule.IsAttendanceEventType(Data.type) ? MailType.ATTENDANCE_REWARD : MailType.EVENT_REWARD;
        if (Fitting(rewards) is { Count: > 0 } items)
            Mailbox.Send(Player.Character, type, Data.NameIn(Player.Language), items);
        Standing.Claimed.AddRange([.. keys]);
    }

    /// <summary>
    /// Mails what a count earns on reaching that number: the reward of a step, or without any steps the repeated one.
    /// </summary>
    protected void MailFor(int count, IReadOnlyDictionary<int, List<ResourceEvent.ConditionalRewards>> steps)
    {
        if (steps.TryGetValue(count, out var rewards))
            Mail(rewards, count);
        else if (steps.Count == 0 && Data.repeatReward is ( > 0 and var interval, var repeated) && count % interval == 0)
            Mail(repeated, count);
    }

    protected Exchange NewExchange() => new Exchange(Player).For(PointCause.Of(Data)).MailOverflow(MailType.EVENT_REWARD);

    protected List<PackItem> Fitting(IEnumerable<ResourceEvent.ConditionalRewards> rewards) =>
        ResourceEvent.GetConditionalRewardItems(Player, [.. rewards]) ?? [];
}

/// <summary>An event that reads its own kind of record.</summary>
abstract class LiveEvent<TData> : LiveEvent where TData : ResourceEvent
{
    public new TData Data => (TData)base.Data;
}
