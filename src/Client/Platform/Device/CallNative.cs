namespace Orvane;

/// <summary>Calls that only some phones answer.</summary>
[Unused]
public static class CallNative
{
    /// <summary>There is no camera roll: a photo is in the album as soon as it is written.</summary>
    public static int SaveImageToCameraRoll(string path) => 0;
}
