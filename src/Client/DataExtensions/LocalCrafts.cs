/*
 * Answers questions about a recipe for the local player, so that callers need not pass one. Each
 * member reads MyPlayer.State at the time of the call and hands it to the overload of the same
 * name that takes a player first. That extra argument selects the other overload; without it a
 * member would call itself.
 */
namespace Orvane;

/// <summary>Recipes, held against the local player's bag.</summary>
public static class LocalCrafts
{
    extension(ResourceCraft craft)
    {
        public bool CanCraft() => craft.CanCraft(MyPlayer.State);

        // Both collections are the caller's own objects, handed on uncopied, so a change the rule
        // makes to them reaches the caller.
        public bool CheckMaterialCandidates(
            int startIndex, List<List<ResourceCraft.Material>> matCandidatesList, Dictionary<long, int> alreadyChecked) =>
            craft.CheckMaterialCandidates(MyPlayer.State, startIndex, matCandidatesList, alreadyChecked);

        public bool CanPayMaterial(ResourceCraft.Material mat, Predicate<TItem>? filter = null) =>
            craft.CanPayMaterial(MyPlayer.State, mat, filter);

        public int GetCraftCount(IEnumerable<TCraftMaterial>? selectedMaterials) =>
            craft.GetCraftCount(MyPlayer.State, selectedMaterials);

        public bool CheckCraftableTotal() => craft.CheckCraftableTotal(MyPlayer.State);

        public bool CheckCraftableTotal(IEnumerable<TCraftMaterial>? selectedMaterials) =>
            craft.CheckCraftableTotal(MyPlayer.State, selectedMaterials);

        public int GetOrderPoint(int itemSort) => craft.GetOrderPoint(MyPlayer.State, itemSort);
    }
}
