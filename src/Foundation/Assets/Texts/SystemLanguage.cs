/*
 * Turns the culture of the user interface into a language name. The culture name is split at its
 * hyphens: for Chinese the second part decides, so "zh-Hant-TW" gives ChineseTraditional and
 * "zh-CN" ChineseSimplified, while for other languages the first part is enough. A language that
 * the table lacks becomes "Unknown".
 */
using System.Globalization;

namespace Orvane;

/// <summary>The system's language under the name that the string table's keys end in.</summary>
public static class SystemLanguage
{
    /// <summary>
    /// Several codes may share one name, as "nb" and "nn" do. Chinese is absent because Of settles
    /// it before looking here.
    /// </summary>
    static readonly Dictionary<string, string> Names = new()
    {
        ["af"] = "Afrikaans", ["ar"] = "Arabic", ["eu"] = "Basque", ["be"] = "Belarusian", ["bg"] = "Bulgarian",
        ["ca"] = "Catalan", ["cs"] = "Czech", ["da"] = "Danish", ["nl"] = "Dutch", ["en"] = "English", ["et"] = "Estonian",
        ["fo"] = "Faroese", ["fi"] = "Finnish", ["fr"] = "French", ["de"] = "German", ["el"] = "Greek", ["he"] = "Hebrew",
        ["hu"] = "Hungarian", ["is"] = "Icelandic", ["id"] = "Indonesian", ["it"] = "Italian", ["ja"] = "Japanese",
        ["ko"] = "Korean", ["lv"] = "Latvian", ["lt"] = "Lithuanian", ["no"] = "Norwegian", ["nb"] = "Norwegian",
        ["nn"] = "Norwegian", ["pl"] = "Polish", ["pt"] = "Portuguese", ["ro"] = "Romanian", ["ru"] = "Russian",
        ["sr"] = "SerboCroatian", ["hr"] = "SerboCroatian", ["bs"] = "SerboCroatian", ["sk"] = "Slovak", ["sl"] = "Slovenian",
        ["es"] = "Spanish", ["sv"] = "Swedish", ["th"] = "Thai", ["tr"] = "Turkish", ["uk"] = "Ukrainian", ["vi"] = "Vietnamese",
    };

    /// <summary>
    /// Worked out on each read, so it follows a change of the thread's culture.
    /// </summary>
    public static string Current => Of(CultureInfo.CurrentUICulture.Name);

    /// <param name="cultureName">Such as "ko-KR". A system that names none speaks English.</param>
    public static string Of(string cultureName) => cultureName.Split('-') switch
    {
        [""] => "English",
        ["zh"] => "Chinese",
        ["zh", "Hant" or "TW" or "HK" or "MO", ..] => "ChineseTraditional",
        ["zh", ..] => "ChineseSimplified",
        var parts => Names.GetValueOrDefault(parts[0], "Unknown"),
    };
}
