namespace Orvane;

/// <summary>How the screens speak of a pet.</summary>
public static class PetTexts
{
    /// <summary>Rich text: the name in the colour of its grade.</summary>
    public static string NameOf(ResourceItem pet) =>
        pet.name.FormatColor(ItemLooks.InkOfGrade(pet.minGrade).In(Tone.Parse("linen")));

    /// <summary>Rich text: the kind in brackets, then the name.</summary>
    public static string TitleOf(ResourceItem pet) => $"[{$"Pet_Type_{(int)pet.petType}".L()}] {NameOf(pet)}";

    /// <summary>As in "45/90 (50%)".</summary>
    public static string Share(int value, int max) =>
        $"{NotationRule.NumberNotation(value)}/{NotationRule.NumberNotation(max)} ({Percent(value, max)})";

    public static string Percent(int value, int max) => $"{(max > 0 ? Math.Clamp(100L * value / max, 0, 100) : 0)}%";

    /// <summary>Explains the one refusal to summon that the pet manager does not show: a shape that cools down.</summary>
    public static void SayIfCooling(MyPet pet, int status)
    {
        if (status == StatusCode.BAD_REQUEST && !pet.IsSpawnable)
            Shell.ShowRefusal("Pet_Shape_Cooling_F".L((int)MathF.Ceiling(pet.CoolTime.CurrentSec)));
    }
}
