namespace Orvane;

/// <summary>A part of an effect that comes on later, with a sound if it likes, and may then grow, rise and fade away.</summary>
public sealed class EffectCue : Component
{
    /// <summary>Seconds until what is inside shows.</summary>
    public float Delay { get; set; }

    public string Sound { get; set; } = "";

    /// <summary>How long the movements below take.</summary>
    public float Seconds { get; set; } = 0.4f;

    /// <summary>The scale that it starts at.</summary>
    public float GrowsFrom { get; set; } = 1;

    /// <summary>How far below its place it starts.</summary>
    public float RisesBy { get; set; }

    /// <summary>Its images and sprites fade to nothing.</summary>
    public bool FadesOut { get; set; }

    /// <summary>Its sprites come out of nothing.</summary>
    public bool FadesIn { get; set; }

    protected override void OnActivate()
    {
        ShowChildren(false);
        After(Delay, Begin);
    }

    void Begin()
    {
        ShowChildren(true);
        if (Sound != "")
            Shell.PlaySE(Sound);
        var place = Object.LocalPosition;
        List<Image> images = FadesOut ? [.. Object.GetAllInChildren<Image>()] : [];
        var sprites = FadesOut || FadesIn
            ? Object.GetAllInChildren<SpriteRenderer>().Select(sprite => (sprite, sprite.Alpha)).ToList()
            : [];
        Move(0);
        Tween.Over(Seconds, Move).Eased(Ease.Linear).On(this);

        void Move(float share)
        {
            Object.LocalScale = new Vector2(float.Lerp(GrowsFrom, 1, Ease.OutBack.At(share)));
            Object.LocalPosition = place - new Vector3(0, RisesBy * (1 - Ease.OutCubic.At(share)), 0);
            images.ForEach(image => image.Alpha = 1 - share * share);
            sprites.ForEach(one => one.sprite.Alpha = one.Alpha * (FadesIn ? share : 1 - share));
        }
    }

    void ShowChildren(bool isShown)
    {
        foreach (var child in Object.Children)
            child.SetActive(isShown);
    }
}
