using System.Collections.Concurrent;
using System.Text;
using SkiaSharp;

namespace Orvane.Engine;

/// <summary>The system's fonts that stand in where ours has no glyph: Korean first, then signs and other scripts.</summary>
static class SystemFonts
{
    static readonly (string Regular, string Bold)[] Preferred =
    [
        ("NanumBarunGothic.ttf", "NanumBarunGothicBold.ttf"),
        ("NanumGothic.ttf", "NanumGothicBold.ttf"),
        ("malgun.ttf", "malgunbd.ttf"),
        ("AppleSDGothicNeo.ttc", "AppleSDGothicNeo.ttc"),
        ("NotoSansCJK-Regular.ttc", "NotoSansCJK-Bold.ttc"),
        ("NotoColorEmoji.ttf", "NotoColorEmoji.ttf"),
        ("DejaVuSans.ttf", "DejaVuSans-Bold.ttf"),
        ("DroidSansFallbackFull.ttf", "DroidSansFallbackFull.ttf"),
    ];

    static readonly Lazy<ILookup<string, string>> pathsByName = new(ListFiles);
    static readonly ConcurrentDictionary<string, SKTypeface?> opened = [];

    /// <summary>The fonts worth asking for the character, best first. A font is opened only when its turn comes.</summary>
    public static IEnumerable<SKTypeface> Candidates(Rune character, bool bold)
    {
        foreach (var (regular, heavy) in Preferred)
        {
            if (((bold ? Open(heavy) : null) ?? Open(regular)) is { } typeface)
                yield return typeface;
        }

        // Windows and macOS can name a font for any character; on Linux that would take a library which we do without.
        if (!OperatingSystem.IsLinux() && SKFontManager.Default.MatchCharacter(character.Value) is { } matched)
            yield return matched;
    }

    static SKTypeface? Open(string fileName) =>
        pathsByName.Value[fileName].FirstOrDefault() is { } path ? opened.GetOrAdd(path, _ => SKTypeface.FromFile(path)) : null;

    static ILookup<string, string> ListFiles()
    {
        string[] folders =
        [
            "/usr/share/fonts",
            "/usr/local/share/fonts",
            "/System/Library/Fonts",
            Environment.GetFolderPath(Environment.SpecialFolder.Fonts),
            Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData), "fonts"),
        ];
        var everywhere = new EnumerationOptions { RecurseSubdirectories = true };
        return folders.Where(Directory.Exists)
            .SelectMany(folder => Directory.EnumerateFiles(folder, "*.tt?", everywhere))
            .ToLookup(path => Path.GetFileName(path), StringComparer.OrdinalIgnoreCase);
    }
}
