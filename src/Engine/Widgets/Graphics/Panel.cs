namespace Orvane.Engine;

/// <summary>The ground of an object: a skin of the theme, which follows the state of the control on the same object.
/// Its colour goes to the layers that have none; without a skin, to the words and symbols on it.</summary>
public sealed class Panel : Graphic
{
    const float PressSeconds = 0.06f, ShiftSeconds = 0.11f;

    /// <summary>Not drawn for so many seconds, it was out of sight.</summary>
    const double Absence = 0.25;

    SkinState state, stateBefore;
    double changedAt;
    double drawnAt = double.NegativeInfinity;

    public Panel() => Solid = true;

    public Skin? Skin { get; set; }

    /// <summary>The tone of this panel and all on it, where it is not the skin's or the surroundings'.</summary>
    public Tone? Tone { get; set; }

    internal Ambience HandDown(in Ambience above)
    {
        var now = Get<ISkinned>()?.State ?? SkinState.Normal;
        var face = Skin?.In(now);
        var own = Tone ?? face?.Tone;
        var tone = own ?? above.Tone;
        var ink = own?.Text ?? above.Ink;
        bool isFaded = above.IsFaded || (now & SkinState.Disabled) != 0;
        return new Ambience(tone, (face?.Ink ?? Ink).In(tone, ink), above.Sink + (face?.Sink ?? 0), isFaded);
    }

    protected internal override void Draw(Painter painter, in Ambience ambience)
    {
        if (Skin == null)
            return;

        var widget = Get<ISkinned>();
        float progress = Follow(widget?.State ?? SkinState.Normal);
        var before = Skin.In(stateBefore).Layers;
        var layers = Skin.In(state).Layers;

        // An image that is nothing but a skin is tinted as any image is.
        var own = !Ink.IsSet && Get<Image>() is { Sprite: null, Icon: null } image
            ? image.Ink.In(ambience.Tone, ambience.Ink)
            : ColorIn(ambience);
        for (int i = 0; i < layers.Length; i++)
            layers[i].Draw(painter, Rect.Local, before[i], progress, ambience.Tone, own, widget);
    }

    protected override void OnActivate() => drawnAt = double.NegativeInfinity;

    /// <returns>How far the change to this state has come. What has just appeared shows its state at once.</returns>
    float Follow(SkinState now)
    {
        bool wasSeen = Time.Unscaled - drawnAt < Absence;
        drawnAt = Time.Unscaled;
        if (now != state || !wasSeen)
        {
            stateBefore = wasSeen ? state : now;
            state = now;
            changedAt = Time.Unscaled;
        }
        return Math.Min((float)(Time.Unscaled - changedAt) / ((state & SkinState.Pressed) != 0 ? PressSeconds : ShiftSeconds), 1);
    }
}
