namespace Orvane;

/// <summary>An effect in the colour of a grade, which has more parts the higher that is.</summary>
public abstract class GradeLight : Component
{
    readonly List<SceneObject> tinted = [], fromRare = [], fromGrand = [], fromHeirloom = [];

    public int Grade { get; set; }

    protected override void OnCreated()
    {
        var color = ItemLooks.InkOfGrade(Grade).In(Tone.Parse("night"));
        foreach (var part in tinted)
        {
            part.Get<SheetEffect>()?.color = color;
            part.Get<SpriteRenderer>()?.Color = color;
            part.Get<ParticleSystem>()?.EndColor = color;
        }
        fromRare.ForEach(part => part.SetActive(Grade >= ItemGrade.EPIC));
        fromGrand.ForEach(part => part.SetActive(Grade >= ItemGrade.UNIQUE));
        fromHeirloom.ForEach(part => part.SetActive(Grade >= ItemGrade.LEGENDARY));
    }
}

/// <summary>The star with which a draw begins.</summary>
public sealed class FallingStar : GradeLight;

/// <summary>The light behind a pet that has come out.</summary>
public sealed class PetGlory : GradeLight;
