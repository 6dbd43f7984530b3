namespace Orvane.Content.Art;

/// <summary>How one pet is painted: by which painter, and how large.</summary>
/// <param name="Hovers">It beats its wings also while it stays where it is.</param>
/// <param name="Fights">It is a shape, which strikes and can die.</param>
sealed record PetLook(Type Painter, float Zoom = 1, bool Hovers = false, bool Fights = false)
{
    const int IconSize = 32;

    /// <summary>By the id of the pet.</summary>
    public static readonly Dictionary<int, PetLook> All = new()
    {
        [911001] = new(typeof(Duckling)),
        [60001] = new(typeof(LanternMoth), Zoom: 0.75f, Hovers: true),
        [911002] = new(typeof(Kitten)),
        [911003] = new(typeof(Owl)),
        [911004] = new(typeof(Whelp), Hovers: true),
        [911005] = new(typeof(GoldenDuckling)),
        [911011] = new(typeof(OrchardPony)),
        [911012] = new(typeof(Ram)),
        [60002] = new(typeof(Boar)),
        [911013] = new(typeof(Stag)),
        [911014] = new(typeof(Starmane)),
        [911015] = new(typeof(HiredPony)),
        [911021] = new(typeof(Duskcap), Fights: true),
        [911022] = new(typeof(Nutling), Fights: true),
        [911023] = new(typeof(EmberFox), Fights: true),
        [60003] = new(typeof(Coil), Fights: true),
        [911024] = new(typeof(RimeWolf), Fights: true),
    };

    /// <summary>How far a rider is lifted; null for what is no mount.</summary>
    public int? Lift => (Monster.Create(Painter, new Canvas(0, 0), default) as Mount)?.Lift;

    public Canvas Paint(Pose pose)
    {
        var picture = Monster.Paint(Painter, pose, Zoom);
        if (Lift == null)
            picture.Shadow(0, -1, Fights ? 11 : 8, 3);
        else
            picture.Shadow(0, -1, pose.Side ? 19 : 11, 4);
        return picture;
    }

    /// <summary>What lies before a mount's rider.</summary>
    public Canvas PaintForepart(Pose pose)
    {
        var picture = Monster.NewCanvas(pose);
        ((Mount)Monster.Create(Painter, picture, pose)).PaintForepart();
        return picture;
    }

    /// <summary>All of it, made smaller if it must be. A long animal is known by its side.</summary>
    public Canvas Icon(float scale)
    {
        var pose = new Pose(Act.Stand, 0, Lift != null || Painter.IsSubclassOf(typeof(Hound)) ? Facing.Right : Facing.Down);
        var whole = Monster.Paint(Painter, pose, 1).Extent;
        int size = (int)(IconSize * scale / 2) * 2;
        float zoom = Math.Min(scale, (size - 2f) / (Math.Max(whole.Width, whole.Height) - 2));
        return Monster.Paint(Painter, pose, zoom).Framed(size);
    }
}
