/*
 * Keeps the list of running tweens and advances it in two passes per frame, one for ordinary
 * tweens and one for late ones. Tweens add themselves when made or restarted. Finished, adopted or
 * orphaned ones leave the list only after a pass.
 */
namespace Orvane.Engine;

/// <summary>Moves the tweens of a stage on, in the order of their making.</summary>
sealed class TweenRunner
{
    readonly List<Tween> tweens = [];
    readonly HashSet<Tween> listed = [];
    readonly Predicate<Tween> dropIfOver;

    public TweenRunner()
    {
        // Removing from the set here keeps it in step with the list, so that a restarted tween can
        // be added again.
        dropIfOver = tween => (tween.IsDone || tween.IsAdopted || tween.Target is { IsDestroyed: true }) && listed.Remove(tween);
        Stage.Current.Each(FramePhase.Animation, () => Run(late: false));
        Stage.Current.Each(FramePhase.Late, () => Run(late: true));
    }

    public void Add(Tween tween)
    {
        if (listed.Add(tween))
            tweens.Add(tween);
    }

    public bool Has(object targetOrId)
    {
        foreach (var tween in tweens)
        {
            if (Matches(tween, targetOrId))
                return true;
        }

        return false;
    }

    public Tween[] Of(object targetOrId) => Has(targetOrId) ? Gather(targetOrId) : [];

    /// <summary>
    /// Targets match by reference, names by equality.
    /// </summary>
    static bool Matches(Tween tween, object key) =>
        !tween.IsDone && !tween.IsAdopted && (tween.Target == key || key.Equals(tween.Id));

    Tween[] Gather(object targetOrId) => [.. tweens.Where(tween => Matches(tween, targetOrId))];

    void Run(bool late)
    {
        // The count is fixed beforehand, so tweens that callbacks add wait for a later pass.
        for (int i = 0, count = tweens.Count; i < count; i++)
        {
            var tween = tweens[i];
            if (tween.IsLate != late || tween.IsPaused || tween.IsAdopted)
                continue;
            try
            {
                tween.Elapsed += Time.Delta;
                tween.Seek(tween.Elapsed);
            }
            catch (Exception error)
            {
                Log.Error("A tween failed", error);
                tween.Stop();
            }
        }

        tweens.RemoveAll(dropIfOver);
    }
}
