using static Orvane.Wire.NPCCommandType;

namespace Orvane.Practice;

/// <summary>
/// Marks <c>static void Offer(Talk talk)</c>, which runs whenever a player addresses anybody. A feature that knows the
/// person, as a rule by <see cref="Talk.Script"/>, adds its service with <see cref="Talk.Offer"/>.
/// </summary>
sealed class OnTalkAttribute() : HookAttribute(typeof(Talk), typeof(Player));

/// <summary>An answer that the player can give.</summary>
/// <param name="Text">Translated. A leading "*" makes it a warning.</param>
/// <param name="Then">Says the next line or opens a screen; if it does neither, the talk ends.</param>
sealed record Choice(string Text, Action? Then = null, string Note = "", bool IsPremium = false);

/// <summary>A talk between a player and a person. Each line waits for one answer, and the next line takes its place.</summary>
sealed class Talk(Player player, Resident person)
{
    const int TimedOut = 2;

    readonly List<Choice> offers = [];
    (int Type, Action<NPCCommandReply> Take)? awaited;
    bool hasGoneOn;

    public Player Player => player;

    public Resident Person => person;

    /// <summary>What the person's record says that they do, such as "storage".</summary>
    public string Script => person.Kind.startScript ?? "";

    /// <summary>The person's quests, which the client lists and plays by itself.</summary>
    public List<TQuest> Quests { get; } = [];

    public void Offer(Choice service) => offers.Add(service);

    /// <summary>
    /// With quests, the first line lists all there is to do. Without, the person has their say, and then comes the only
    /// service or the choice between several.
    /// </summary>
    public void Begin()
    {
        if (Quests.Count == 0)
        {
            GoOn(() => Greet(0));
            return;
        }
        Choice[] chat = person.Kind.sayKeys.Count > 1 ? [new(player.Translate("Talk_Chat"), () => Greet(1))] : [];
        var menu = Line(CHAT, GreetingAt(0) ?? "");
        menu.quests.AddRange(Quests);
        Send(menu, [.. offers, .. chat]);
    }

    public void Say(string text, Action? then = null) => Await(Line(CHAT, text), _ => then?.Invoke());

    public void Ask(string text, params Choice[] choices) => Send(Line(CHAT, text), choices);

    /// <param name="then">Gets what the player typed, which is not to be trusted.</param>
    public void AskForText(string text, Action<string> then) => Await(Line(INPUT, text), reply => then(reply.text));

    /// <summary>A question for two answers at most: the index of a third is what the client sends when the time is up.</summary>
    /// <param name="no">Also what closing the window means.</param>
    public void AskInTime(string text, int seconds, Choice yes, Choice no, Action? onTimeOut = null)
    {
        var line = Line(SELECT_WAIT_PARTNER, text);
        line.timer = seconds;
        Send(line, [yes, no], index => index == TimedOut ? onTimeOut : null);
    }

    /// <summary>The person turns to somebody else, who has not spoken to them.</summary>
    public Talk TurnTo(Player other) => TalkHandlers.Start(other, person);

    /// <summary>Opens a screen, which ends the talk.</summary>
    public void Open(TNPCCommand command)
    {
        command.npcDataID = person.Kind.id;
        command.name = person.Kind.NameIn(player.Language);
        Push(command);
    }

    /// <summary>
    /// What does not answer the line that waits ends the talk. The client has closed its window by then, unless the player goes on
    /// after a line that the client has written itself.
    /// </summary>
    public void Take(NPCCommandReply reply)
    {
        var line = awaited;
        awaited = null;
        if (line is var (type, take) && type == reply.type)
            GoOn(() => take(reply));
        else if (line == null && reply.type != NONE)
            Push(new() { type = NONE });
    }

    /// <summary>Takes back the line that waits, if the player has been called away from the person.</summary>
    public void BreakOffIfApart()
    {
        if (awaited != null && !player.IsOn(person.Field))
            Push(new() { type = NONE });
    }

    void GoOn(Action step)
    {
        hasGoneOn = false;
        if (!player.IsDead && player.IsOn(person.Field))
            step();
        if (!hasGoneOn)
            Push(new() { type = NONE });
    }

    string? GreetingAt(int index) => person.Kind.sayKeys.ElementAtOrDefault(index) is { } key ? player.Translate(key) : null;

    void Greet(int index)
    {
        bool servesAfter = Quests.Count == 0;
        if (servesAfter && offers.Count > 1 && index >= person.Kind.sayKeys.Count - 1)
            Ask(GreetingAt(index) ?? "", [.. offers]);
        else if (GreetingAt(index) is { } line)
            Say(line, () => Greet(index + 1));
        else if (servesAfter && offers is [var only])
            only.Then?.Invoke();
    }

    TNPCCommand Line(int type, string text) =>
        new() { type = type, npcDataID = person.Kind.id, name = person.Kind.NameIn(player.Language), text = text };

    void Send(TNPCCommand line, Choice[] choices, Func<int, Action?>? otherwise = null)
    {
        line.npcSelections.AddRange(choices.Select(choice =>
            new TNPCCommandSelection { textSelection = choice.Text, textTooltip = choice.Note, isPremium = choice.IsPremium }));
        Await(line, reply => (choices.ElementAtOrDefault(reply.result)?.Then ?? otherwise?.Invoke(reply.result))?.Invoke());
    }

    void Await(TNPCCommand line, Action<NPCCommandReply> take)
    {
        Push(line);
        awaited = (line.type, take);
    }

    void Push(TNPCCommand command)
    {
        hasGoneOn = true;
        awaited = null;
        player.Send(new GotNPCCommand { commands = { command } });
    }
}
