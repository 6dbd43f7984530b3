using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Orvane.Engine;

/// <summary>
/// On Windows the program has no console, so that none opens beside its window. Called from one, its commands print there.
/// </summary>
public static unsafe partial class ParentConsole
{
    const int ParentProcess = -1;

    static bool isThere = true;

    public static void Join() => isThere = !OperatingSystem.IsWindows() || AttachConsole(ParentProcess);

    /// <summary>Says why the program cannot go on, in a box of its own where nobody would read a console.</summary>
    public static void Complain(string message)
    {
        Console.Error.WriteLine(message);
        if (!isThere)
            SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, AppDomain.CurrentDomain.FriendlyName, message, null);
    }

    [LibraryImport("kernel32.dll")]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool AttachConsole(int process);
}
