namespace Orvane;

/// <summary>The player's pets as records of the protocol.</summary>
public static class PetRecords
{
    extension(ToNetwork)
    {
        /// <summary>A pet as an item of the bag, which counts its spare copies.</summary>
        public static TItem GetFakeTItem(MyPet? myPet)
        {
            if (myPet == null)
                return new TItem();

            var item = ToNetwork.GetFakeTItem(myPet.ResPet, itemLevel: 0, count: 0);
            var pet = myPet.TPet;
            item.id = pet.pet_data_id;
            item.count = pet.count - 1;
            item.until_at = pet.until_at;
            return item;
        }
    }
}
