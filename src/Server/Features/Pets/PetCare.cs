/*
 * Answers four requests about one of the player's pets: food for energy, food for friendship, the
 * reward of a friendship step, and a fresh roll of its options. Each handler gets the pet from
 * CheckPet, tests the request, commits an Exchange, and changes the pet only after that commit
 * returned SUCCESS. A refused request therefore leaves the pet as it was. Tire is a tester's
 * command that sets the energy without any payment.
 */
using static Orvane.Wire.StatusCode;

namespace Orvane.Practice;

/// <summary>Feeding, friendship and its rewards, and new options. What one item of food gives is its <c>Param1</c>.</summary>
static class PetCare
{
    [Handles]
    static UseItemPetEnergy.Result Refill(Player player, UseItemPetEnergy request)
    {
        int status = player.CheckPet(request.pet_id, out var pet);
        if (status == SUCCESS)
        {
            // The payment stands in the last branch, so food is used up only if the pet's kind
            // accepts it and the energy is still below petSummonEnergy.
            status = !pet.Kind.PetRecoveryItemIDs.Contains(request.use_data_id) ? BAD_REQUEST
                : player.EnergyOf(pet) >= pet.Kind.petSummonEnergy ? ALREADY_FULL_CHARGED
                : new Exchange(player).Pay(request.use_data_id, 1).Commit();
        }
        if (status != SUCCESS)
            return new() { status = status };

        player.SetEnergy(pet, player.EnergyOf(pet) + GainOf(request.use_data_id));
        return new() { pet = pet };
    }

    [Handles]
    static UseItemPetFriendly.Result Treat(Player player, UseItemPetFriendly request)
    {
        int status = player.CheckPet(request.pet_id, out var pet);
        if (status != SUCCESS)
            return new() { status = status };
        if (pet.friendly >= pet.Kind.petFriendlyValue)
            return new() { status = ALREADY_FULL_PET_FRIENDLY };
        // The price is the count in the matching entry; the request only names the food.
        if (PetRule.GetFriendlyMaterials(pet, pet.Kind).Find(food => food.id == request.use_data_id) is not { } treat)
            return new() { status = BAD_REQUEST };
        status = new Exchange(player).Pay(treat.id, treat.count).Commit();
        if (status != SUCCESS)
            return new() { status = status };

        // With a limit of 100, a pet at 95 that eats food worth 10 ends at 100, and the other 5
        // are lost.
        pet.friendly = Math.Min(pet.Kind.petFriendlyValue, pet.friendly + GainOf(treat.id));
        player.Report(new PetTreated(pet.pet_data_id));
        return new() { pet = pet };
    }

    [Handles]
    static GetPetFriendlyReward.Result Reward(Player player, GetPetFriendlyReward request)
    {
        int step = request.reward_step;
        int status = player.CheckPet(request.pet_id, out var pet);
        if (status != SUCCESS)
            return new() { status = status };

        // The first test also binds gift, so it must stay ahead of the branch that gives it. A pet
        // at step 3 may claim steps 1 to 3 in any order, each once.
        status = step < 1 || pet.Kind.PetFriendlyStepData.GetValueOrDefault(step)?.Reward is not { } gift ? BAD_REQUEST
            : pet.Kind.GetPetFriendlyStep(pet) < step ? NOT_ENOUGH_REWARD_CONDITION
            : PetRule.HasTakenReward(pet, step) ? ALREADY_GOT_REWARD
            : new Exchange(player).Give(gift.id, gift.count).Commit();
        // Marked only after the gift went through, so a failed commit leaves the step open to
        // another try.
        if (status == SUCCESS)
            PetRule.MarkRewardTaken(pet, step);
        return new() { status = status };
    }

    [Handles]
    static ChangePetOption.Result ChangeOptions(Player player, ChangePetOption request)
    {
        int status = player.CheckPet(request.pet_id, out var pet);
        if (status == SUCCESS)
        {
            // The ticket is bound only if its ID is above 0, so missing game data ends in
            // BAD_REQUEST before anything is paid.
            status = pet.Kind.AddOptions.Count == 0 || GameData.PET?.CHANGE_OPTION_TICKET_ID is not (> 0 and var ticket)
                ? BAD_REQUEST
                : new Exchange(player).Pay(ticket, 1).Commit();
        }
        if (status != SUCCESS)
            return new() { status = status };

        pet.options.Clear();
        // At least one option is rolled, even for a kind whose addOptionCount is 0. The stats are
        // refreshed afterwards, so that they count the new options.
        pet.options.AddRange(ItemMaker.RollOptions(pet.Kind, Math.Max(1, pet.Kind.addOptionCount), player.Server.Luck));
        player.RefreshStats();
        return new() { pet = pet };
    }

    [TesterCommand("tire", "Leaves each of your pets so many percent of its energy.")]
    static string Tire(Player player, int percent)
    {
        foreach (var pet in player.Character.Pets)
            player.SetEnergy(pet, pet.Kind.petSummonEnergy * Math.Clamp(percent, 0, 100) / 100);
        player.SendRecord(RecordParts.Pets);
        return "Your pets yawn.";
    }

    static int GainOf(long foodID) => (int)(ResourceItem.Get(foodID)?.param1.Get(0) ?? 0);
}

/// <summary>A pet was fed for its friendship.</summary>
sealed record PetTreated(int ItemID) : ProgressEvent;
