using System.Collections;

namespace Orvane;

/// <summary>What a step points at: the key of the place, and what some places need to tell their cells apart.</summary>
public readonly record struct TutorialAim(string Key, int ID, ResourceTag UnitTag);

/// <summary>The places of one screen or panel that tutorials can point at. Their keys begin with the group's prefix.</summary>
abstract class TutorialPlaces(string prefix, StringComparison comparison) : IEnumerable
{
    public string Prefix => prefix;

    protected StringComparison Comparison => comparison;

    public abstract Type Screen { get; }

    /// <summary>Of a row of places only the first.</summary>
    public abstract IEnumerable<string> Keys { get; }

    public bool Covers(string key) => key.StartsWith(prefix, StringComparison.Ordinal);

    /// <summary>Null while the screen is closed, or the place hidden.</summary>
    public SceneObject? Find(TutorialAim aim) =>
        Locate(aim) is { IsDestroyed: false, ActiveInTree: true } place ? place : null;

    /// <summary>Finds hidden places too.</summary>
    internal abstract SceneObject? Locate(TutorialAim aim);

    /// <summary>Whether the key means a place here, shown or not.</summary>
    internal abstract bool Knows(string key);

    IEnumerator IEnumerable.GetEnumerator() => Keys.GetEnumerator();
}

/// <inheritdoc/>
/// <typeparam name="T">A screen, which may be open, or a panel of the HUD, which may be shown.</typeparam>
sealed class TutorialPlaces<T>(string prefix, StringComparison comparison = StringComparison.Ordinal)
    : TutorialPlaces(prefix, comparison) where T : Component
{
    /// <summary>Begins the name of an element, at sign included, for places that have no key of their own.</summary>
    const string ElementMark = "_@";

    readonly OrderedDictionary<string, Func<T, TutorialAim, SceneObject?>> named = [];
    readonly OrderedDictionary<string, Func<T, TutorialAim, SceneObject?>> containing = [];

    public override Type Screen => typeof(T);

    public override IEnumerable<string> Keys =>
        [.. named.Keys.Select(key => Prefix + key), .. containing.Keys.Select(word => $"{Prefix}{word}1")];

    static T? Owner => typeof(T).IsAssignableTo(typeof(UIPopup))
        ? Shell.popups.OfType<T>().FirstOrDefault()
        : Scene_Game.FindPanel<T>();

    /// <param name="name">Of the element in the template.</param>
    public void Add(string key, string name) => Add(key, owner => owner.Object.Find(name));

    public void Add(string key, Func<T, SceneObject?> find) => named.Add(key, (owner, _) => find(owner));

    /// <summary>The place holds the cell of what the step names by its id.</summary>
    public void Add(string key, Func<T, TutorialAim, SceneObject?> find) => named.Add(key, find);

    /// <summary>One of a row of places. The key holds the word, and ends in a number that counts from 1.</summary>
    public void Add(string word, Func<T, int, SceneObject?> find) =>
        containing.Add(word, (owner, aim) => TrailingNumber(aim.Key) is > 0 and var number ? find(owner, number - 1) : null);

    internal override SceneObject? Locate(TutorialAim aim)
    {
        if (Owner is not { IsActive: true } owner)
            return null;
        string rest = aim.Key[Prefix.Length..];
        return FinderOf(rest) is { } find ? find(owner, aim)
            : rest.StartsWith(ElementMark, Comparison) ? owner.Object.Find(rest.AsSpan(1))
            : null;
    }

    internal override bool Knows(string key) => Covers(key) && FinderOf(key[Prefix.Length..]) != null;

    Func<T, TutorialAim, SceneObject?>? FinderOf(string rest)
    {
        foreach (var (key, find) in named)
        {
            if (rest.Equals(key, Comparison))
                return find;
        }
        foreach (var (word, find) in containing)
        {
            if (rest.Contains(word, Comparison))
                return find;
        }
        return null;
    }

    static int TrailingNumber(string key) =>
        int.TryParse(key.AsSpan(key.AsSpan().LastIndexOfAnyExceptInRange('0', '9') + 1), out int number) ? number : 0;
}
