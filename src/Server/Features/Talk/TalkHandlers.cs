/*
 * Connects client messages to the single talk that a player has at a time, kept in the player's
 * transient Current. A touch starts a talk, lets the OnTalk hooks fill it, and then begins it.
 * Later replies go to that same talk, and entering somewhere may break it off. The tester command
 * also replaces the current talk, but sends its line directly, without hooks or Begin.
 */
namespace Orvane.Practice;

/// <summary>Begins a talk with whoever a player touches, and hands it the answers.</summary>
static class TalkHandlers
{
    public enum Kind { Choice, Input, Timed, Scene }

    /// <summary>Whatever the player was being told before is over.</summary>
    public static Talk Start(Player player, Resident person) => player.Transient<Current>().Talk = new Talk(player, person);

    [Handles]
    static void Greet(Player player, UnitTouched touch)
    {
        // A touch refused here leaves an earlier talk in place, because Start has not run yet.
        if (player.IsDead || player.Field.ResidentOf(touch.targetID) is not { Kind.startScript.Length: > 0 } person
            || !person.IsSeenBy(player))
            return;

        player.Report(new TalkedTo(person));
        var talk = Start(player, person);
        // The hooks must run before Begin, which chooses between greeting, quest list and service
        // by the offers and quests it finds.
        foreach (var hook in Hook.MarkedWith<OnTalkAttribute>())
            hook.Run(player.Server, talk, player);
        talk.Begin();
    }

    [Handles]
    static void GoOn(Player player, NPCCommandReply reply) => player.Transient<Current>().Talk?.Take(reply);

    [OnProgress]
    static void LeaveBehind(Player player, Entered _) => player.Transient<Current>().Talk?.BreakOffIfApart();

    // The practice server has no use for knowing that the quest box is open.
    [Handles]
    static void Ignore(Player player, SetPlayerTouchingQuestNPC _) { }

    [TesterCommand("talk", "Has the nearest person show a kind of line: choice, input, timed or scene.")]
    static string Show(Player player, Kind kind)
    {
        var people = player.Field.Residents.Where(resident => resident.Kind.sayKeys.Count > 0);
        if (people.MinBy(resident => Vector2.Distance(resident.Position, player.Position)) is not { } person)
            return "There is nobody here to talk to.";

        var talk = Start(player, person);
        if (kind == Kind.Choice)
            talk.Ask("What will you have?",
                Answer("Tea") with { Note = "Hot" }, Answer("Wine") with { IsPremium = true }, Answer("*Trouble"));
        else if (kind == Kind.Input)
            talk.AskForText("What is the password?", text => talk.Say($"That is {text.Length} letters, and none of them right."));
        else if (kind == Kind.Timed)
            talk.AskInTime("Heads or tails?", 5, Answer("Heads"), new("Tails"), () => talk.Say("Too slow."));
        else
            player.Send(new ShowConversation { speaker = $"{person.Kind.id}_0", text = person.Kind.sayKeys[0], hasNext = true });
        return "Sent.";

        // The warning mark is cut from the reply, so "*Trouble" is answered with "Trouble it is."
        Choice Answer(string text) => new(text, () => talk.Say($"{text.TrimStart('*')} it is."));
    }

    sealed class Current
    {
        public Talk? Talk { get; set; }
    }
}
