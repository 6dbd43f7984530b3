namespace Orvane.Engine;

/// <summary>How heavy letters are. Each name is also the end of a font file's name.</summary>
public enum FontWeight
{
    Regular,
    Medium,
    SemiBold,
    Bold,
}
