using System.Text.Json;

namespace Orvane.Practice;

/// <summary>
/// The saved states of one owner, by name. A section stays raw JSON until a feature asks for it, so one that this build does
/// not know is written back as it was read.
/// </summary>
sealed class Sections : Dictionary<string, object>
{
    public T Get<T>(PracticeServer server) where T : SavedState, new()
    {
        string name = NameOf<T>.Value;
        switch (this.GetValueOrDefault(name))
        {
            case T state:
                return state;
            case SavedState other:
                throw new InvalidOperationException($"{typeof(T).Name} and {other.GetType().Name} are both saved as {name}.");
            case JsonElement raw:
                return (T)(this[name] = Parse<T>(server, name, raw));
            default:
                return (T)(this[name] = new T());
        }
    }

    T Parse<T>(PracticeServer server, string name, JsonElement raw) where T : SavedState, new()
    {
        try
        {
            return SaveFormat.Read<T>(raw);
        }
        catch (InvalidDataException error)
        {
            string aside = $"{name}.damaged-{server.NextID()}";
            this[aside] = raw;
            server.Options.Log($"The saved section {name} starts empty, and what it held is kept as {aside}. {error.Message}");
            return new T();
        }
    }

    static class NameOf<T> where T : SavedState, new()
    {
        public static readonly string Value = new T().Section;
    }
}
