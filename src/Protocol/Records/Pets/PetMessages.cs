/*
 * Carries the calls, feeding, fusing, offers and choice of pets between client and server.
 * Requests pair with a nested Result through IRequest, while types without that interface, such as
 * SpawnPetByServer and PetEnergyUpdated, stand alone. Offers are handled by nominee id: GotPetItem
 * lists them, ChangePet swaps one and DecidePet keeps one. Several Results return a whole TPet, so
 * the receiver can replace its copy of the record. Members marked IsRequired are written even at
 * their default value, whereas other scalars are left out at 0 or false.
 */
namespace Orvane.Wire;

/// <summary>Calls a pet or sends it away.</summary>
[ProtoContract]
public sealed class SpawnPet : Extensible, IRequest<SpawnPet.Result>
{
    /// <summary>
    /// Being required makes the writer send even a 0; it doesn't make the reader reject a message
    /// that lacks the field.
    /// </summary>
    [ProtoMember(1, IsRequired = true)] public long item_id { get; set; }
    /// <summary>
    /// False asks to send the pet away, and since it is not written, a message with only item_id
    /// means just that.
    /// </summary>
    [ProtoMember(2)] public bool spawn { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        [ProtoMember(2)] public bool is_spawned { get; set; }
        [ProtoMember(3)] public int summon_energy { get; set; }
        /// <summary>
        /// Needs a long: an int of milliseconds runs out at 2,147,483,647, which is less than 25
        /// days after the Unix epoch.
        /// </summary>
        [ProtoMember(4)] public long using_until_at { get; set; } // Unix milliseconds
        [ProtoMember(5)] public long cooling_until_at { get; set; } // Unix milliseconds
    }
}

/// <summary>The server called a pet or sent it away.</summary>
[ProtoContract]
public sealed class SpawnPetByServer : Extensible
{
    /// <summary>
    /// Fields 2 to 5 have the same numbers and types as in SpawnPet.Result, but field 1 is the item
    /// here and the status there. Nothing was asked for, so the message has to name the item
    /// itself.
    /// </summary>
    [ProtoMember(1)] public long item_id { get; set; }
    [ProtoMember(2)] public bool is_spawned { get; set; }
    [ProtoMember(3)] public int summon_energy { get; set; }
    [ProtoMember(4)] public long using_until_at { get; set; } // Unix milliseconds
    [ProtoMember(5)] public long cooling_until_at { get; set; } // Unix milliseconds
}

/// <summary>A pet's energy changed.</summary>
[ProtoContract]
public sealed class PetEnergyUpdated : Extensible
{
    [ProtoMember(1)] public long pet_id { get; set; }
    /// <summary>
    /// Holds the energy itself and not the difference, under the same name as in TPet; a missing
    /// field means 0.
    /// </summary>
    [ProtoMember(2)] public int summon_energy { get; set; }
}

/// <summary>Feeds a pet to restore its energy.</summary>
[ProtoContract]
public sealed class UseItemPetEnergy : Extensible, IRequest<UseItemPetEnergy.Result>
{
    /// <summary>
    /// An int here and a long in UseItemPetFriendly. Both travel as varints, so values within the
    /// range of an int have the same bytes.
    /// </summary>
    [ProtoMember(1, IsRequired = true)] public int use_data_id { get; set; }
    [ProtoMember(2, IsRequired = true)] public long pet_id { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
        /// <summary>
        /// Null when the answer has no pet, so check before use. TPet mixes its units: until_at
        /// counts seconds, while using_until_at and cooling_until_at count milliseconds.
        /// </summary>
        [ProtoMember(2)] public TPet? pet { get; set; }
    }
}

/// <summary>Gives a pet a treat to win its friendship.</summary>
[ProtoContract]
public sealed class UseItemPetFriendly : Extensible, IRequest<UseItemPetFriendly.Result>
{
    [ProtoMember(1, IsRequired = true)] public long use_data_id { get; set; }
    [ProtoMember(2, IsRequired = true)] public long pet_id { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
        [ProtoMember(2)] public TPet? pet { get; set; }
    }
}

/// <summary>Claims the reward for a step of a pet's friendship.</summary>
[ProtoContract]
public sealed class GetPetFriendlyReward : Extensible, IRequest<GetPetFriendlyReward.Result>
{
    [ProtoMember(1)] public long pet_id { get; set; }
    /// <summary>
    /// TPet keeps three separate flags, reward1 to reward3, where this request gives one number for
    /// the step.
    /// </summary>
    [ProtoMember(2)] public int reward_step { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>Chooses a pet's look.</summary>
[ProtoContract]
public sealed class SetPetSkin : Extensible, IRequest<SetPetSkin.Result>
{
    /// <summary>
    /// An int, unlike the long pet_id of the other messages here, so an id taken from one of them
    /// must be narrowed and can't exceed 2,147,483,647.
    /// </summary>
    [ProtoMember(1, IsRequired = true)] public int pet_id { get; set; }
    [ProtoMember(2, IsRequired = true)] public int friendly_step { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
        [ProtoMember(2)] public TPet? pet { get; set; }
    }
}

/// <summary>Fuses spare pets into a new one.</summary>
[ProtoContract]
public sealed class ComposePet : Extensible, IRequest<ComposePet.Result>
{
    [ProtoMember(1, IsRequired = true)] public int compose_type { get; set; } // 1 companions and mounts, 2 transformations
    [ProtoMember(2, IsRequired = true)] public int compose_grade { get; set; }
    /// <summary>
    /// The type checks neither the number of ids nor repeats among them. An empty list writes
    /// nothing, so it looks the same as a missing one.
    /// </summary>
    [ProtoMember(3)] public List<long> pet_ids { get; } = [];

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
        /// <summary>
        /// The result is named by its data id alone and not by a TPet. It is a long here but an int
        /// in TPet, so comparing the two widens the int.
        /// </summary>
        [ProtoMember(2)] public long pet_data_id { get; set; }
    }
}

/// <summary>Pays to swap an offered pet.</summary>
[ProtoContract]
public sealed class ChangePet : Extensible, IRequest<ChangePet.Result>
{
    [ProtoMember(1)] public long nomineeID { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        /// <summary>
        /// Takes the place of the offer that was swapped, and has an id of its own for the next
        /// ChangePet or DecidePet. Its until_at is in milliseconds, unlike that of TPet.
        /// </summary>
        [ProtoMember(2)] public TPetNominee? nominee { get; set; }
    }
}

/// <summary>Keeps an offered pet.</summary>
[ProtoContract]
public sealed class DecidePet : Extensible, IRequest<DecidePet.Result>
{
    [ProtoMember(1)] public long nomineeID { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        [ProtoMember(2)] public long pet_data_id { get; set; }
    }
}

/// <summary>The player received a pet or offers of pets.</summary>
[ProtoContract]
public sealed class GotPetItem : Extensible, IHasStatus
{
    /// <summary>
    /// The message has a status though it is not the Result of a request here, so code that handles
    /// IHasStatus can treat it like an answer.
    /// </summary>
    [ProtoMember(1)] public int status { get; set; }
    [ProtoMember(2)] public TPet? pet { get; set; }
    /// <summary>
    /// Never null, as the list is made with the message; pet, by contrast, may be null, so test it
    /// and the count of this list separately.
    /// </summary>
    [ProtoMember(3)] public List<TPetNominee> nominees { get; } = [];
}

/// <summary>Makes a pet the chosen one of its type.</summary>
[ProtoContract]
public sealed class RegisterPet : Extensible, IRequest<RegisterPet.Result>
{
    [ProtoMember(1)] public long pet_id { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>Leaves a pet type without a chosen pet.</summary>
[ProtoContract]
public sealed class CancelRegisterPet : Extensible, IRequest<CancelRegisterPet.Result>
{
    /// <summary>
    /// Takes the type and not a pet id, unlike RegisterPet, because a type has at most one chosen
    /// pet to clear.
    /// </summary>
    [ProtoMember(1)] public int pet_type { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>Asks for the chosen pets.</summary>
[ProtoContract]
public sealed class GetRegisteredPets : Extensible, IRequest<GetRegisteredPets.Result>
{
    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        /// <summary>
        /// Only ids come back, so their details must be looked up among the pets that the client
        /// already has, such as those in TPlayerPets.
        /// </summary>
        [ProtoMember(2)] public List<long> pet_ids { get; } = [];
    }
}

/// <summary>Rolls a pet's options again.</summary>
[ProtoContract]
public sealed class ChangePetOption : Extensible, IRequest<ChangePetOption.Result>
{
    [ProtoMember(1)] public long pet_id { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        [ProtoMember(2)] public TPet? pet { get; set; }
    }
}

/// <summary>Opens items that hold a random pet.</summary>
[ProtoContract]
public sealed class UseGachaPetItem : Extensible, IRequest<UseGachaPetItem.Result>
{
    [ProtoMember(1, IsRequired = true)] public long item_id { get; set; }
    [ProtoMember(2, IsRequired = true)] public int count { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
        [ProtoMember(2)] public List<long> pet_data_ids { get; } = [];
    }
}

/// <summary>Removes an expired pet.</summary>
[ProtoContract]
public sealed class DeleteOutdatedPetItem : Extensible, IRequest<DeleteOutdatedPetItem.Result>
{
    [ProtoMember(1, IsRequired = true)] public long pet_id { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>Shows or hides the player's transformation.</summary>
[ProtoContract]
public sealed class ChangeHideTransformPet : Extensible
{
    /// <summary>
    /// Required so that false is written too: showing the transformation again sends 08 00 and not
    /// an empty body.
    /// </summary>
    [ProtoMember(1, IsRequired = true)] public bool hide_transform_pet { get; set; }
}
