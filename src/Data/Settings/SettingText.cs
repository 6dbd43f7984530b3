namespace Orvane;

/// <summary>A piece of text out of one setting; what cannot be converted fails with the setting's key and the text.</summary>
readonly record struct SettingText(string Key, string? Text)
{
    public string Trimmed => Text?.Trim() ?? throw Error("a value");

    public int ToInt() => To<int>("a whole number");

    public long ToLong() => To<long>("a whole number");

    public float ToFloat() => To<float>("a number");

    public bool ToBool() => To<bool>("true or false");

    public int ToIntOrZero() => ValueGrammar.ParseOr(Text, 0);

    public long ToLongOrZero() => ValueGrammar.ParseOr(Text, 0L);

    /// <summary>The first two parts of "start/end".</summary>
    public (int Start, int End) ToPeriod()
    {
        var parts = Split('/', atLeast: 2);
        return (parts[0].ToInt(), parts[1].ToInt());
    }

    public SettingText[] Split(char separator, int atLeast = 1)
    {
        string key = Key;
        string[] parts = Trimmed.Split(separator);
        return parts.Length >= atLeast
            ? Array.ConvertAll(parts, part => new SettingText(key, part))
            : throw Error($"{atLeast} parts separated by '{separator}'");
    }

    /// <summary>Adds what was read from this text to a map in which no key may occur twice.</summary>
    public void AddOnce<TKey, TValue>(IDictionary<TKey, TValue> map, TKey key, TValue value)
    {
        if (!map.TryAdd(key, value))
            throw new SettingException(Key, $"\"{Text}\" occurs twice");
    }

    T To<T>(string expected) => ValueGrammar.TryParse(Text, out T value) ? value : throw Error(expected);

    SettingException Error(string expected) =>
        new(Key, Text == null ? $"expected {expected}, found nothing" : $"expected {expected}, found \"{Text}\"");
}
