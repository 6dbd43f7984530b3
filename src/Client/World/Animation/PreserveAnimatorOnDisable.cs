/*
 * Keeps a list of parameter values beside an animator and writes it back at each activation. The
 * list is first read from the animator on creation; from then on the setters change list and
 * animator together, and PreserveParams takes a whole new reading. A value set on the animator
 * directly is overwritten at the next activation if its parameter is listed, unless PreserveParams
 * has run in between.
 */
namespace Orvane;

/// <summary>Gives the animator of its object the same parameters each time that it is shown.</summary>
[Unused]
public sealed class PreserveAnimatorOnDisable : Component
{
    Animator? _anim;
    List<AnimParam> _parms = [];

    /// <summary>The present values of all parameters but the triggers.</summary>
    public static bool GetPreserveParams(Animator? anim, out List<AnimParam> parms)
    {
        // Switches are read as whole numbers, matching the 1 or 0 that SetBool keeps. Without an
        // animator or a controller the list is empty, not null.
        parms =
        [
            .. from parameter in anim.OrNull()?.Controller?.Parameters ?? []
               where parameter.Kind != AnimatorParameterKind.Trigger
               let isWhole = parameter.Kind != AnimatorParameterKind.Float
               select new AnimParam(
                   parameter.Name, isWhole ? (double)anim!.GetInt(parameter.Name) : anim!.GetFloat(parameter.Name)),
        ];
        return anim.Exists();
    }

    public static bool ResetParams(Animator? anim, List<AnimParam>? parms, bool withRebind)
    {
        if (!anim.Exists() || parms == null)
            return false;
        if (withRebind)
            anim.Rebind();
        foreach (var (name, data) in parms)
            anim.Set(name, data);
        return true;
    }

    public void PreserveParams() => GetPreserveParams(_anim ??= Get<Animator>(), out _parms);

    public bool ResetParams(bool withRebind) => ResetParams(_anim, _parms, withRebind);

    public void SetInteger(string key, int value) => Keep(key, value);

    public void SetFloat(string key, float value) => Keep(key, value);

    public void SetBool(string key, bool value) => Keep(key, value ? 1 : 0);

    protected override void OnCreated() => PreserveParams();

    protected override void OnActivate() => ResetParams(withRebind: false);

    void Keep(string key, double value)
    {
        // The old entry goes first, so that a name has one value.
        _parms.RemoveAll(kept => kept.paramName == key);
        _parms.Add(new AnimParam(key, value));
        _anim?.Set(key, value);
    }

    public readonly record struct AnimParam(string paramName, double data);
}
