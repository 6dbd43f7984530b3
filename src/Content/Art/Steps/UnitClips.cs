namespace Orvane.Content.Art;

/// <summary>The named actions of unit sheets.</summary>
static class UnitClips
{
    static readonly Facing[] Facings = Enum.GetValues<Facing>();

    /// <summary>The frames of one row of a layer sheet.</summary>
    public static int Columns => Pose.Acts.Sum(act => act.Frames);

    /// <summary>
    /// Every action in every direction, a row for each direction. The client mirrors a dressed figure that faces right, so that
    /// row is stored mirrored: on the screen it is lit from the left like everything else.
    /// </summary>
    public static Clip[] OfLayer(Func<Pose, Canvas> paint) =>
    [
        .. from facing in Facings from act in Pose.Acts
           select Clip($"{Word(act.Act)}_{Word(facing)}", act.Act, facing, pose => Stored(pose, paint)),
    ];

    /// <summary>
    /// Every gesture, once for all directions: whoever makes one turns to the viewer. A drawing that is held lies there once.
    /// </summary>
    public static Clip[] OfGestures(Func<Pose, Canvas> paint) =>
    [
        .. from gesture in Gesture.All
           let drawings = gesture.Value.Keys.Select((_, i) => paint(new(gesture.Key, i, Facing.Down))).ToArray()
           select new Clip($"action_{gesture.Value.Number}", gesture.Value.Delay,
               [.. gesture.Value.Beats.Select(beat => drawings[beat - '0'])]),
    ];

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

    /// <summary>The actions of a player's body, riding aside. One that the pet does not have shows another's frames.</summary>
    public static Clip[] OfPet(Func<Pose, Canvas> paint, bool hovers, bool fights)
    {
        IEnumerable<Clip> Row(Facing facing)
        {
            Clip Painted(Act act) => Clip("", act, facing, pose => Stored(pose, paint));

            var walk = Painted(Act.Walk);
            var stand = hovers ? walk : Painted(Act.Stand);
            var strike = fights ? Painted(Act.Strike) : stand;
            (Act Act, Clip Clip)[] row =
            [
                (Act.Stand, stand), (Act.Walk, walk), (Act.Strike, strike), (Act.Cast, strike), (Act.Sit, stand),
                (Act.Dead, fights ? Painted(Act.Dead) : stand),
            ];
            return row.Select(entry => entry.Clip with { Name = $"{Word(entry.Act)}_{Word(facing)}" });
        }

        return [.. Facings.SelectMany(Row)];
    }

    static Canvas Stored(Pose pose, Func<Pose, Canvas> paint) =>
        pose is { Facing: Facing.Right, Dead: false } ? paint(pose).Mirrored() : paint(pose);

    static string Word(Enum value) => SourceLine.NameOf(value.ToString());

    static Clip Clip(string name, Act act, Facing facing, Func<Pose, Canvas> paint)
    {
        var (_, frames, delay) = Array.Find(Pose.Acts, known => known.Act == act);
        return new(name, delay, [.. Enumerable.Range(0, frames).Select(frame => paint(new(act, frame, facing)))]);
    }
}
