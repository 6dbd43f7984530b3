namespace Orvane.Wire;

/// <summary>What an audio message of the server asks for.</summary>
public enum AudioAction { NONE, STOP, PLAY }

public static class AudioActionExtension
{
    public static AudioAction Of(int value) => Enum.IsDefined((AudioAction)value) ? (AudioAction)value : AudioAction.NONE;
}
