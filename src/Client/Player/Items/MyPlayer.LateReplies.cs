namespace Orvane;

// The workshop's changed item comes only in the reply. One that comes after its time-out gets no show, but still counts.
public sealed partial class MyPlayer
{
    void TakeBackIfLate(TItem? item, DeserializedPacket packet)
    {
        if (packet.IsLate && item != null)
            ReturnToBag(item);
    }

    [OnPacket]
    void HandlePacket_UpgradeItemResult(UpgradeItem.Result reply, DeserializedPacket packet) =>
        TakeBackIfLate(reply.item, packet);

    [OnPacket]
    void HandlePacket_EnchantItemResult(EnchantItem.Result reply, DeserializedPacket packet) =>
        TakeBackIfLate(reply.item, packet);

    [OnPacket]
    void HandlePacket_PromoteItemResult(PromoteItem.Result reply, DeserializedPacket packet) =>
        TakeBackIfLate(reply.item, packet);

    // It does not name the slot whose bonus was drawn.
    [OnPacket]
    void HandlePacket_ChangeAvatarOptionResult(ChangeAvatarOption.Result _, DeserializedPacket packet)
    {
        if (packet.IsLate)
            Ask(new GetAvatarOptionIDs(), TakeAvatarOptions, AskOptions.Background);
    }
}
