namespace Orvane;

/// <summary>Covers a row in the colour of a grade, stamps it, and lets it show through again.</summary>
public sealed class SealEffect : Component
{
    const int MotesPerGrade = 14;

    readonly Image band = null!;
    readonly SpriteRenderer stamp = null!;
    readonly ParticleSystem motes = null!;

    // What a template sets.
    readonly int grade = 0;

    public void Cover(Vector2 size)
    {
        Object.Box.Width = size.X;
        Object.Box.Height = size.Y;
        motes.Area = size;
    }

    protected override void OnCreated()
    {
        var ink = ItemLooks.InkOfGrade(grade);
        band.Color = Color.Lerp(ink.In(Tone.Parse("night")), Color.White, 0.3f);
        stamp.Get<SheetEffect>()!.color = ink.In(Tone.Parse("linen"));
        motes.Color = ink.In(Tone.Parse("linen"));
        motes.Burst = grade * MotesPerGrade;
    }
}
