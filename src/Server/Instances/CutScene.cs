/*
 * Plays a script as an iterator that the room's tick drives: each value it yields is the number of
 * seconds until Advance resumes it. The steps that a script calls act on the field or the
 * watcher's client, and those that take time return their length for the script to yield. The
 * field is dismissed when the script runs out, the watcher is dead or a skip request comes.
 */
namespace Orvane.Practice;

/// <summary>
/// A room in which one player watches a script, and from which they return to where they were. However it ends, the client gets
/// its camera and its controls back.
/// </summary>
abstract class CutScene : RoomMode
{
    const int QuestField = 24, WalkingSpeed = 70;
    const double MinSecondsPerLine = 2.5, SecondsPerLetter = 0.07;

    IEnumerator<double>? script;
    double nextStepAt;

    /// <summary>The number of the line that is being spoken; 0 between lines.</summary>
    int spokenLine;

    int lineCount;

    public override int Number => QuestField;

    public override int Capacity => 1;

    public override bool AllowsFighting => false;

    protected Player Watcher => Field.Players[0];

    /// <summary>
    /// A repeated load keeps the running script. Nothing in Play runs until the first MoveNext in
    /// Advance.
    /// </summary>
    public override void OnLoaded(Player player) => script ??= Play().GetEnumerator();

    public override void OnLeft(Player player)
    {
        // Advance then returns before it reads Watcher, which needs a player in the field.
        script = null;
        player.Send(new ClearCutScene());
    }

    public override ShowUnitDead? OfferRevival(Player player, Unit? killer) => null;

    public override void Describe(TRoom room, Player viewer)
    {
        room.runningCutScene = true;
        room.can_skip_cut_scene = true;
    }

    public override void Advance(double now)
    {
        // Death cuts the wait short, so that the scene is dismissed on the next tick.
        if (script == null || (now < nextStepAt && !Watcher.IsDead))
            return;

        // Cleared before the script resumes, because Say sets the new number during MoveNext.
        spokenLine = 0;
        if (!Watcher.IsDead && script.MoveNext())
            nextStepAt = now + script.Current;
        else
            Field.Dismiss();
    }

    protected override void OnOpened() => Field.SetState(RoomState.PLAYING);

    /// <summary>The script. It yields the seconds to wait before it goes on, which each of the steps below returns.</summary>
    protected abstract IEnumerable<double> Play();

    protected Actor Cast(long unitID, string place) => Field.Add(new Actor(Field, ResourceUnit.Get(unitID)!, SpotAt(place)));

    protected void LookAt(string place) => Watcher.Send(new SetFixCamera { posX = SpotAt(place).X, posY = SpotAt(place).Y });

    protected double Say(Actor actor, string textKey)
    {
        string text = Watcher.Translate(textKey);
        spokenLine = ++lineCount;
        Watcher.Send(new Say
        {
            unit_id = actor.UnitID, text = text, typing = true, chat_id = spokenLine,
            chat_message_type = ChatMessageType.NON_CHAT_MESSAGE,
        });
        // A text of 20 characters holds the script for 2.5 + 20 * 0.07 = 3.9 seconds.
        return MinSecondsPerLine + text.Length * SecondsPerLetter;
    }

    protected double Move(Actor actor, string place) => actor.WalkTo(SpotAt(place), WalkingSpeed);

    protected void MoveWatcher(string place) =>
        Watcher.Send(new UnitCutSceneMove { posX = SpotAt(place).X, posY = SpotAt(place).Y, speed = WalkingSpeed });

    protected double Shake(float seconds, float strength)
    {
        Watcher.Send(new ShakeCamera { duration = seconds, strength = strength });
        return seconds;
    }

    [Handles]
    static SkipGame.Result Skip(Player player, SkipGame _)
    {
        if (player.Field.Mode is not CutScene)
            return new() { status = StatusCode.CANNOT_USE_HERE };
        player.Field.Dismiss();
        return new();
    }

    [Handles]
    static void SkipLine(Player player, UnitCutSceneSkipChat skip)
    {
        if (player.Field.Mode is CutScene { spokenLine: > 0 } scene && scene.spokenLine == skip.chatID)
            scene.nextStepAt = 0;
    }

    Vector2 SpotAt(string place) => Field.Land.SpotAt(place) ?? throw new DataException($"Map {Field.Land.ID} has no {place}.");
}
