/*
 * Lists attack and stats of one ItemStage, or of two side by side, as rows from a pool. Show works
 * out both values and their difference for each row, and its local Add decides which columns are
 * visible. Each call clears the pool and builds the rows anew.
 */
namespace Orvane;

/// <summary>The attack and the fixed stats of a piece of equipment, before and after work on it.</summary>
public sealed class StatChanges : Component
{
    ObjectPoolManager Pool => field ??= Get<ObjectPoolManager>()!;

    /// <param name="after">Without it, the stats stand alone.</param>
    /// <param name="changesOnly">A stat that stays as it is has no second value.</param>
    /// <param name="withUpgrades">Each value also says how much of it comes of upgrades.</param>
    public void Show(ItemStage? before, ItemStage? after, bool changesOnly = false, bool withUpgrades = false)
    {
        // Comes before the null check, so that a missing item leaves an empty list and not the
        // rows of the last one.
        Pool.Clear();
        if (before is not { } from)
            return;
        // Lets the code below treat both cases alike: with one stage the differences are 0, and
        // Add hides the second column.
        var to = after ?? from;
        if (from.HasAttack || to.HasAttack)
        {
            // The change in minimum plus maximum, halved below for the change in the average. From
            // 10~14 to 13~18 it is 31 - 24 = 7, and the integer division gives 3.
            int halves = to.MinAttack + to.MaxAttack - from.MinAttack - from.MaxAttack;
            Add("AttackPower_Melee".L(), AttackOf(from), AttackOf(to), halves / 2, isNew: false);
        }

        var olds = from.Options;
        var news = to.Options;
        // Stats of the second stage come first, then those that only the first one has. Stats
        // without an option resource are left out.
        foreach (var stat in news.Keys.Union(olds.Keys).Where(stat => ResourceOption.Get(stat) != null))
        {
            // A stat that a stage lacks counts as 0, so one that appears is marked new and one
            // that goes falls to 0.
            float was = olds.GetValueOrDefault(stat);
            float becomes = news.GetValueOrDefault(stat);
            if (was != 0 || becomes != 0)
                Add(ResourceOption.GetName(stat, Job.NONE), ValueOf(from, stat), ValueOf(to, stat), becomes - was, was == 0);
        }

        // The share of upgrades is the maximum less what it would be at level 0 and the same
        // grade: 18 against 12 adds "(+6)".
        string AttackOf(ItemStage stage) => $"{stage.MinAttack.ToMoneyNum()}~{stage.MaxAttack.ToMoneyNum()}"
            + Share(stage.MaxAttack - (stage with { Level = 0 }).MaxAttack);

        string ValueOf(ItemStage stage, Stat stat) => stage.Options.GetValueOrDefault(stat).ToMoneyNum()
            + Share(stage.Options.GetValueOrDefault(stat) - (stage with { Level = 0 }).Options.GetValueOrDefault(stat));

        string Share(float amount) => withUpgrades && amount > 0 ? $" <size=12.5>(+{amount.ToMoneyNum()})</size>" : "";

        void Add(string title, string was, string becomes, float difference, bool isNew)
        {
            var row = Pool.CloneCell();
            // Compares the finished texts, so a difference that the number format hides counts as
            // no change.
            bool hasAfter = after != null && !(changesOnly && was == becomes);
            row.Get<Label>("Title")!.Text = title;
            row.Get<Label>("Before")!.Text = was;
            row.Get<Label>("After")!.Text = becomes;
            row.Get<Label>("After")!.Ink = difference > 0 ? "warn" : difference < 0 ? "bad" : "text";
            row.Get<ChangeMark>("Mark")!.Show(difference);
            row.Find("New")!.SetActive(isNew);
            row.Find("Arrow")!.SetActive(hasAfter);
            row.Find("After")!.SetActive(hasAfter);
            row.Find("Mark")!.SetActive(hasAfter && !withUpgrades);
        }
    }
}
