namespace Orvane.Content.Art;

/// <summary>How one effect is painted, and how its template shows it.</summary>
/// <param name="Delay">Milliseconds a frame.</param>
sealed record EffectSheet(int Frames, int Delay, Action<Effect> Paint)
{
    /// <summary>The height of the drawing that lies on the effect's place. Skills and buffs are placed at the chest.</summary>
    public float Anchor { get; init; }

    /// <summary>It is drawn pointing to the right, and is turned into the direction of its cast.</summary>
    public bool IsAimed { get; init; }

    public bool Loops { get; init; }

    /// <summary>It lies on the ground, under those who stand there.</summary>
    public bool IsUnderfoot { get; init; }

    /// <summary>What is heard at its place as it begins.</summary>
    public string? Sound { get; init; }

    /// <summary>How far it flies while it plays, hitting what it meets.</summary>
    public float Flight { get; init; }

    public static EffectSheet AtChest(int frames, int delay, Action<Effect> paint) =>
        new(frames, delay, paint) { Anchor = Effect.Chest };

    public static EffectSheet Aimed(int frames, int delay, Action<Effect> paint) =>
        AtChest(frames, delay, paint) with { IsAimed = true };

    /// <summary>The markup of its template.</summary>
    public string Describe(string sheetPath)
    {
        const int UnderAllUnits = -30_000, ShotSize = 20;
        string place = IsAimed ? $"position='{-Anchor} 0' rotation='90'" : $"position='0 {Anchor}'";
        string order = IsUnderfoot ? $"sortingOrder='{UnderAllUnits}'" : "sortingLayer='Terrain_Top'";
        string picture = $"<SpriteRenderer {place} {order} SheetEffect.resSprite='{sheetPath}' SheetEffect.looping='{Loops}' />";
        string sound = Sound == null ? "" : $" Audio3DSource.name='{Sound}'";
        int speed = (int)(Flight * 1000 / (Frames * Delay));
        return Flight > 0
            ? $"<Object><Projectile speed='{speed}' range='{Flight}' SkillNode.size='{ShotSize}'>{picture}</Projectile></Object>"
            : $"<Object{sound}>{picture}</Object>";
    }
}
