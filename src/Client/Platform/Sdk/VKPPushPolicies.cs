/*
 * Keeps the player's push choices: one for advertising, one for the night, and one per key for the
 * game's own. The setters don't alter a held policy; they put a new immutable record from Set in
 * its place.
 */
namespace Orvane;

/// <summary>Which push notices the player has agreed to. A question that was never answered has no entry.</summary>
public sealed class VKPPushPolicies
{
    public const string AD_PUSH_KEY = "1";
    public const string NIGHT_PUSH_KEY = "2";

    VKPPushPolicy? adPolicy;
    VKPPushPolicy? nightPolicy;

    public Dictionary<string, VKPPushPolicy> gamePolicies { get; } = [];

    public VKPPushPolicy? GetAdPolicy() => adPolicy;

    public VKPPushPolicy? GetNightPolicy() => nightPolicy;

    public void SetEnableAdPolicy(bool enable) => adPolicy = Set(adPolicy, AD_PUSH_KEY, enable);

    public void SetEnableNightPolicy(bool enable) => nightPolicy = Set(nightPolicy, NIGHT_PUSH_KEY, enable);

    public void SetGamePolicyEnable(string key, bool enable) =>
        gamePolicies[key] = Set(gamePolicies.GetValueOrDefault(key), key, enable);

    /// <summary>
    /// A known policy keeps its key and name, and only the flag changes. Without one, the given key
    /// and an empty name are used.
    /// </summary>
    static VKPPushPolicy Set(VKPPushPolicy? known, string key, bool enable) => new(known?.key ?? key, enable, known?.name ?? "");
}

public sealed record VKPPushPolicy(string key, bool Enable, string name);
