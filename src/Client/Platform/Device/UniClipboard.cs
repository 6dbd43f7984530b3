/*
 * Replaces the window's clipboard text with what the caller passes.
 */
namespace Orvane;

/// <summary>The device's clipboard.</summary>
public static class UniClipboard
{
    public static void SetText(string text) => Stage.Current.Window.Clipboard = text;
}
