namespace Orvane.Content.Art;

/// <summary>The named actions of unit sheets.</summary>
public static class UnitClips
{
    static readonly Facing[] Facings = Enum.GetValues<Facing>();

    /// <summary>The frames of one row of a layer sheet.</summary>
    public static int Columns => Pose.Acts.Sum(act => act.Frames);

    /// <summary>
    /// Every action in every direction, a row for each direction. The client mirrors a dressed figure that faces right, so that
    /// row is stored mirrored: on the screen it is lit from the left like everything else.
    /// </summary>
    public static Clip[] OfLayer(Func<Pose, Canvas> paint)
    {
        Canvas Stored(Pose pose) => pose is { Facing: Facing.Right, Dead: false } ? paint(pose).Mirrored() : paint(pose);

        return [.. from facing in Facings from act in Pose.Acts
                   select Clip($"{Word(act.Act)}_{Word(facing)}", act.Act, facing, Stored)];
    }

    /// <summary>
    /// The actions that the client asks of a unit without layers. A walk starts standing, which is where it stops.
    /// </summary>
    public static Clip[] OfPerson(Func<Pose, Canvas> paint)
    {
        Clip Walk(Facing facing)
        {
            var walk = Clip(Word(facing), Act.Walk, facing, paint);
            var stand = paint(new(Act.Stand, 0, facing));
            var steps = walk.Frames;
            return walk with { Frames = [stand, steps[5], steps[0], steps[1], stand, steps[2], steps[3], steps[4]] };
        }

        return [.. Facings.Select(Walk), Clip("idle", Act.Stand, Facing.Down, paint), Clip("dead", Act.Dead, Facing.Down, paint)];
    }

    public static Clip[] OfMonster(Func<Pose, Canvas> paint) =>
    [
        .. Facings.Select(facing => Clip(Word(facing), Act.Walk, facing, paint)),
        .. Facings.Select(facing => Clip("attack_" + Word(facing), Act.Strike, facing, paint)),
        Clip("idle", Act.Stand, Facing.Down, paint),
        Clip("dead", Act.Dead, Facing.Left, paint),
    ];

    static string Word(Enum value) => SourceLine.NameOf(value.ToString());

    static Clip Clip(string name, Act act, Facing facing, Func<Pose, Canvas> paint)
    {
        var (_, frames, delay) = Array.Find(Pose.Acts, known => known.Act == act);
        return new(name, delay, [.. Enumerable.Range(0, frames).Select(frame => paint(new(act, frame, facing)))]);
    }
}
