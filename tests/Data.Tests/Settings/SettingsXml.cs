using System.Text;

namespace Orvane.Tests;

/// <summary>Writes entries of the settings file in few words.</summary>
static class SettingsXml
{
    public static GameData Read(params string[] entries) => GameData.Read(Encoding.UTF8.GetBytes(File(entries).Text!));

    /// <summary>A whole file: these entries, after those that no section can do without.</summary>
    public static (string Name, string? Text) File(params string[] entries) =>
        (GameData.FileName, RequiredTables.Settings(string.Concat(entries)));

    public static string Entry(string kind, string key, string content) => $"<{kind} Key='{key}'>{content}</{kind}>";

    /// <summary>An array entry from values separated by blanks.</summary>
    public static string List(string kind, string key, string values) =>
        Entry(kind + "Array", key, Each(values, ' ', value => $"<{kind}>{value}</{kind}>"));

    /// <summary>A dictionary entry from "key=value;key=value".</summary>
    public static string Dict(string key, string items) =>
        Entry("Dict", key, Each(items, ';', item => $"<Item Key='{item.Replace("=", "' Value='")}'/>"));

    /// <summary>A range entry from "start-end=value;...".</summary>
    public static string Ranges(string key, string ranges) =>
        Entry("RangeIntArray", key,
            Each(ranges, ';', range => string.Format("<RangeInt Start='{0}' End='{1}' Value='{2}'/>", range.Split('-', '='))));

    static string Each(string list, char separator, Func<string, string> write) =>
        string.Concat(list.Split(separator, StringSplitOptions.RemoveEmptyEntries).Select(write));
}
