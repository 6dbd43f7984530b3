namespace Orvane.Content.Art;

/// <summary>What tells one person from another on a bust alone. The words after a colon in <c>art/people</c> name them.</summary>
enum Trait
{
    Child, Burly, Sly, Round, Square, Long, Heart, LongBeard, Trimmed, Moustache, Scar, EyePatch, Earrings, Barley, Gap,
    Stooped, Proud, LeansLeft, LeansRight,
}

/// <summary>Whom a bust shows: what their skin and clothes follow.</summary>
sealed record Sitter(Build Build, Face Face, params IReadOnlyCollection<Trait> Traits)
{
    public bool IsChild => Has(Trait.Child);

    public bool IsOld => Face == Face.Old;

    /// <summary>A narrow neck and narrow shoulders.</summary>
    public bool IsSlight => IsChild || Build == Build.Female;

    /// <summary>From the middle to the arm.</summary>
    public float Shoulder => IsChild ? 17 : IsSlight ? 20.5f : Has(Trait.Burly) ? 25.5f : 23;

    /// <summary>How far the head is moved from the middle of the shoulders.</summary>
    public (int X, int Y) Head => Has(Trait.Stooped) ? (1, 3) : Has(Trait.Proud) ? (0, -1) : (0, 0);

    /// <summary>How many pixels the whole person is smaller than others.</summary>
    public int Lowered => IsChild ? 8 : 0;

    /// <summary>How many pixels the crown leans to the right.</summary>
    public int Tilt => Has(Trait.LeansLeft) ? -3 : Has(Trait.LeansRight) ? 3 : 0;

    /// <summary>The head's shape. Who has none of their own has that of their kind of face.</summary>
    public Trait Skull => Traits.Where(trait => trait is >= Trait.Round and <= Trait.Heart).Append(Face switch
    {
        Face.Merry => Trait.Round,
        Face.Stern => Trait.Square,
        Face.Freckled => Trait.Heart,
        _ => Trait.Long,
    }).First();

    public bool Has(Trait trait) => Traits.Contains(trait);
}
