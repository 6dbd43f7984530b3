using System.Collections;
using System.Globalization;
using System.Text;

namespace Orvane.vka;

/// <summary>Action ids, and JSON in the exact form that the log's sink expects.</summary>
public static class Utility
{
    static long sequenceId;

    /// <summary>The device, the time in milliseconds and a number that counts up through the run.</summary>
    public static string GetActionId() => string.Create(CultureInfo.InvariantCulture,
        $"{Device.UniqueIdentifier}.{Stage.Current.Clock.GetUtcNow().ToUnixTimeMilliseconds()}.{sequenceId++}");

    /// <summary>Appends a value: null, a boolean, a text, a list, a map or a number.</summary>
    public static bool ConvertToJson(object? log, StringBuilder JsonStr)
    {
        switch (log)
        {
            case null:
            case double number when !double.IsFinite(number):
                JsonStr.Append("null");
                break;
            case bool flag:
                JsonStr.Append(flag ? "true" : "false");
                break;
            case string text:
                WriteString(text, JsonStr);
                break;
            // Before lists, since an ordered map is a list too.
            case IDictionary map:
                WriteMap(map, JsonStr);
                break;
            case IList list:
                WriteList(list, JsonStr);
                break;
            case double number:
                JsonStr.Append(number == 0 ? "0" : number.ToString("G15", CultureInfo.InvariantCulture));
                break;
            default:
                JsonStr.Append(CultureInfo.InvariantCulture, $"{log}");
                break;
        }
        return true;
    }

    static void WriteList(IList list, StringBuilder json)
    {
        json.Append('[');
        for (int i = 0; i < list.Count; i++)
            ConvertToJson(list[i], i > 0 ? json.Append(',') : json);
        json.Append(']');
    }

    static void WriteMap(IDictionary map, StringBuilder json)
    {
        json.Append('{');
        string separator = "";
        foreach (DictionaryEntry entry in map)
        {
            WriteString($"{entry.Key}", json.Append(separator));
            ConvertToJson(entry.Value, json.Append(':'));
            separator = ",";
        }
        json.Append('}');
    }

    // The framework's writer escapes more than the sink's format does: emoji, for one.
    static void WriteString(string text, StringBuilder json)
    {
        const string Special = "\"\\\b\f\n\r\t", Escaped = "\"\\bfnrt";
        json.Append('"');
        foreach (char letter in text)
        {
            if (Special.IndexOf(letter) is >= 0 and var index)
                json.Append('\\').Append(Escaped[index]);
            else if (letter < ' ')
                json.Append(CultureInfo.InvariantCulture, $"\\u{(int)letter:x4}");
            else
                json.Append(letter);
        }
        json.Append('"');
    }
}
