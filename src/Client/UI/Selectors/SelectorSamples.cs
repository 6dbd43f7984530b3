/*
 * Gives each selector example contents through its own public setup method, with the choices
 * written here except for the palette's colours, which come from the game data.
 */
namespace Orvane;

sealed class UISelectBoxSample : Sample<UISelectBox>
{
    protected override void Fill(UISelectBox box) => box.Initialize(3, index => $"Channel {index + 1}");
}

sealed class UISelectImageBoxSample : Sample<UISelectImageBox>
{
    static readonly int[] Items = [10001, 22001, 25002, 30002, 31002];

    public static void Offer(UISelectImageBox box)
    {
        box.sprites = [.. Items.Select(id => Assets.Load<Sprite>($"item_{id}.png"))];
        box.Initialize(null);
    }

    protected override void Fill(UISelectImageBox box) => Offer(box);
}

sealed class CountStepperSample : Sample<CountStepper>
{
    /// <summary>
    /// 12 lies strictly between 1 and 99, so both step buttons start out pressable.
    /// </summary>
    protected override void Fill(CountStepper stepper) => stepper.Initialize(12, 99);
}

sealed class ColorPaletteSample : Sample<ColorPalette>
{
    /// <summary>
    /// Entries that do not parse as hexadecimal are skipped, and the first readable one starts
    /// selected.
    /// </summary>
    protected override void Fill(ColorPalette palette) => palette.Show(GameData.Get().GetStringArray("MegaphoneColors"));
}
