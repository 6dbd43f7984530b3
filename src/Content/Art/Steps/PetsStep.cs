namespace Orvane.Content.Art;

/// <summary>Paints the pets: an icon, a sheet in the layout of a player's body, and the template that shows it.</summary>
sealed class PetsStep : IContentStep
{
    /// <summary>The client sets a mount down so far above the ground.</summary>
    const int SaddleHeight = 24;

    /// <summary>Among the layers of a rider's body.</summary>
    const int BehindRider = -4, BeforeRider = 10;

    public string Name => "pets";

    public IEnumerable<string> Inputs => [];

    public void Build(StepContext step) => Parallel.ForEach(PetLook.All, pet => Add(step, pet.Key, pet.Value));

    static void Add(StepContext step, int id, PetLook look)
    {
        string sheet = $"Units/pet_{id}", layers = $"<BodyLayer bare='{sheet}.png' />";
        var clips = UnitClips.OfPet(look.Paint, look.Hovers, look.Fights);
        if (look.Lift != null)
        {
            // Trimmed together, so that both layers have their frames in the same places.
            var both = SpriteSheet.Trim([.. clips, .. UnitClips.OfPet(look.PaintForepart, look.Hovers, look.Fights)]);
            step.Add($"{sheet}_fore.png", new SpriteSheet(both[clips.Length..].SelectMany(clip => clip.Frames)).Picture);
            clips = both[..clips.Length];
            layers = $"<BodyLayer bare='{sheet}.png' sortingOrder='{BehindRider}' position='0 -{SaddleHeight}' />"
                + $"<BodyLayer bare='{sheet}_fore.png' sortingOrder='{BeforeRider}' position='0 -{SaddleHeight}' />";
        }
        else
        {
            clips = SpriteSheet.Trim(clips);
        }

        step.AddSheet(sheet, clips);
        step.AddItem(id, look.Icon);
        string skin = $"with='Animator' petOffsetY='{look.Lift ?? 0}' LayeredBody.poses='{sheet}.txt'";
        step.Add($"Units/Prefabs/Pet_{id}.prefab", $"<Object><UnitSkin {skin}>{layers}</UnitSkin></Object>");
    }
}
