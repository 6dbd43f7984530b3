namespace Orvane;

/// <summary>The pad on the screen that moves the player.</summary>
public sealed partial class DpadController : Component
{
    /// <summary>The release of this frame belongs to something else and is no press on the pad.</summary>
    public static bool ignored { get => Stage.Local<Shared>().Ignored; set => Stage.Local<Shared>().Ignored = value; }

    sealed class Shared
    {
        public bool Ignored { get; set; }
    }
}
