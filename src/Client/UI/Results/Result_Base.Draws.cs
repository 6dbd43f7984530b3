namespace Orvane;

// What a box may yield, for the animations that spin through its contents.
public abstract partial class Result_Base
{
    /// <param name="_fRatio">The chance, from 0 to 1.</param>
    public sealed record ResourceItemRatio(ResourceItem _tItem, float _fRatio);

    /// <summary>Appends all that a box can yield, also through the boxes in it, each with its share of the ratio.</summary>
    /// <param name="resExcept">Is left out, and its share with it.</param>
    /// <returns>Whether the list holds anything afterwards; false for what is no box.</returns>
    public static bool GetGachaItems(ref List<ResourceItemRatio>? outList, long gachaID, ResourceItem? resExcept, float ratio)
    {
        var list = outList ??= [];
        if (ResourceManager.Get().GetItemByID(gachaID) is not { AddItems.Count: > 0 } outermost)
            return false;
        list.AddRange(DrawRule.ChancesOf(outermost, ratio).Where(one => one.Item != resExcept)
            .Select(one => new ResourceItemRatio(one.Item, one.Chance)));
        return list.Count > 0;
    }
}
