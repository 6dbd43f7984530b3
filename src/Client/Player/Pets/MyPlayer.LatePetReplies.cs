namespace Orvane;

// What has been paid for reaches the pets even when its reply comes after the time-out, when nobody waits for it any more.
public sealed partial class MyPlayer
{
    /// <summary>The copies that were last sent to be combined, one entry each. The reply does not name them.</summary>
    public List<long> ComposedPetIDs { get; set; } = [];

    [OnPacket]
    void HandlePacket_UseItemPetEnergyResult(UseItemPetEnergy.Result reply, DeserializedPacket packet) =>
        UpdateIfLate(reply.pet, packet);

    [OnPacket]
    void HandlePacket_UseItemPetFriendlyResult(UseItemPetFriendly.Result reply, DeserializedPacket packet) =>
        UpdateIfLate(reply.pet, packet);

    [OnPacket]
    void HandlePacket_ChangePetOptionResult(ChangePetOption.Result reply, DeserializedPacket packet) =>
        UpdateIfLate(reply.pet, packet);

    [OnPacket]
    void HandlePacket_ChangePetResult(ChangePet.Result reply, DeserializedPacket packet)
    {
        if (!packet.IsLate || reply.nominee == null)
            return;
        UpdateTPetNominee(reply.nominee);
        Publish(GameEventType.MY_PET_UPDATED, (long)reply.nominee.pet_data_id);
    }

    [OnPacket]
    void HandlePacket_DecidePetResult(DecidePet.Result reply, DeserializedPacket packet)
    {
        if (!packet.IsLate || _tpetNominees.Values.FirstOrDefault(offer => offer.pet_data_id == reply.pet_data_id) is not { } kept)
            return;
        RemoveTPetNominee(kept.id);
        Publish(GameEventType.MY_PET_UPDATED, reply.pet_data_id);
    }

    /// <summary>The server leaves it to the client to take the used copies away.</summary>
    [OnPacket]
    void HandlePacket_ComposePetResult(ComposePet.Result reply, DeserializedPacket packet)
    {
        if (!packet.IsLate || !StatusCode.IsSuccess(reply.status))
            return;
        foreach (long id in ComposedPetIDs)
            GetMyPet(id)?.TPet.count -= 1;
        Publish(GameEventType.MY_PET_UPDATED, reply.pet_data_id);
    }

    void UpdateIfLate(TPet? pet, DeserializedPacket packet)
    {
        if (packet.IsLate)
            UpdateMyPet(pet);
    }
}
