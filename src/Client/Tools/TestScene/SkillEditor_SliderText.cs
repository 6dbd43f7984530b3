namespace Orvane;

/// <summary>Writes out the value of a slider.</summary>
public sealed class SkillEditor_SliderText : Component
{
    readonly Label text = null!;
    readonly Slider slider = null!;

    protected override void OnFrame() => text.Text = $"{slider.Value}";
}
