namespace Orvane.Practice;

/// <summary>The bag that a character leaves with the keeper. The wire's record of a player has no field for it.</summary>
sealed class Storage() : CharacterState("storage")
{
    public TPlayerGameBag? Bag { get; set; }

    [OnLogin(Order = int.MinValue)]
    static void Open(Player player) => player.State<Storage>().Bag ??= ItemMaker.MakeBag(ItemIDs.STORAGE);
}
