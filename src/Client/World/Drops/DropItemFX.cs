namespace Orvane;

/// <summary>The glow of a fine item on the ground: a pool of light and rising motes in the colour of its grade.</summary>
public sealed class DropItemFX : Component
{
    const int MotesPerGrade = 3;

    readonly List<Drawable> lights = [];
    readonly SpriteRenderer pool = null!;
    readonly ParticleSystem motes = null!;

    public void Initialize(int baseSortingOrder, int grade)
    {
        pool.SortingOrder = baseSortingOrder - 1;
        motes.SortingOrder = baseSortingOrder + 1;
        motes.Rate = MotesPerGrade * grade;
        foreach (var light in lights)
            light.Color = GlobalData.Get().GetGradeColor(grade);
    }
}
