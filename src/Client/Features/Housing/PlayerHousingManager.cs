/*
 * Sends the housing requests for the popups and holds the newest known info about the player's own
 * house. That info has two sources, replies and the room of the own house; Keep stores it and
 * marks the room's copy as seen, and reading gs_info first picks up a newer copy from the room.
 * Editing starts with StartEdit, which stores the server's field and draws it; ResetEdit can
 * return to that field later. Invitations go out as packets through WorldClient, while the other
 * requests go through Ask or a pager.
 */
using static Orvane.AskOptions;

namespace Orvane;

/// <summary>The player's own house, and every request about houses.</summary>
public sealed class PlayerHousingManager(MyPlayer myPlayer) : PlayerManager(myPlayer)
{
    /// <summary>
    /// The second field is the room's info as it stood at the last Keep; CopyRoomInfo compares
    /// against it so as not to take the same info twice.
    /// </summary>
    THousingInfo? _housingInfo, takenFromRoom;

    /// <summary>The server's record of the house while it is edited: what a reset goes back to.</summary>
    public TField? gs_field { get; private set; }

    /// <summary>The newest that is known, from a reply or from the room of the own house.</summary>
    public THousingInfo? gs_info
    {
        get
        {
            CopyRoomInfo();
            return _housingInfo;
        }
    }

    public bool gs_isOpened => gs_info?.is_opened ?? false;

    /// <summary>
    /// Gives 0 while nothing is known of the house, as does the field level.
    /// </summary>
    public int gs_maxPlayerCountLevel => gs_info?.max_player_count_level ?? 0;

    public int gs_fieldLevel => gs_info?.field_level ?? 0;

    public static PlayerHousingManager Get() => MyPlayer.Get()!.housing;

    public void StartEdit() => Ask(new StartEditHousingField(), reply =>
    {
        // The field must be stored before ResetEdit, which draws from it and does nothing while it
        // is null.
        gs_field = reply.field;
        ResetEdit();
        Shell.HideAllPopups();
        Scene_Game.Get()?.gs_isEditing = true;
    });

    public void ResetEdit()
    {
        // Nothing can be drawn before an edit has begun or outside the game scene.
        if (gs_field == null || Scene_Game.Get() is not { } scene)
            return;
        scene.terrain.HandleTField(gs_field);
        Terrain2D.cursor?.PlaceAtPlayer(null);
    }

    /// <summary>The server sent a new record while the house is being edited. Unsaved changes are kept.</summary>
    public void UpdateEditedField(TField field, Terrain2D terrain)
    {
        // A record without a layout is ignored, so a reset still has the previous one to go back
        // to.
        if (field.housing_data is not { } layout)
            return;
        gs_field = field;
        // Only the locks reach the terrain; drawing the whole field would wipe unsaved changes.
        terrain.TakeLocks(layout);
    }

    public void GetTileBag(Action<List<TTile>>? callback) => Ask(new GetHousingTileBag(), reply => callback?.Invoke(reply.tiles));

    /// <param name="callback">Gets the tiles whenever they come, since they are paid for.</param>
    public void BuyTile(Currency priceType, int tileId, Action<List<TTile>>? callback) => Ask(
        new BuyHousingTile { price_type = PayCode(priceType), tile_data_id = tileId }, options: OneAtATime,
        apply: reply => callback?.Invoke(reply.tiles));

    /// <summary>
    /// The reply's info is kept, so that gs_isOpened follows the change.
    /// </summary>
    public void SetIsOpened(bool isOpened) =>
        Ask(new SetHousingOpened { is_opened = isOpened }, options: NoOverlay, apply: reply => Keep(reply.info));

    /// <summary>Adds the next older likes to the pager.</summary>
    public void GetLikeHistories(Component screen, Pager<THousingLike> likes, Action callback) => likes.LoadByCursor(screen,
        new GetHousingLikesHistories
        {
            target_player_id = Owner.gs_id,
            updated_at = likes.Rows is [.., var oldest] ? oldest.created_at : long.MaxValue,
        },
        static reply => new(reply.housing_likes, reply.housing_likes.LastOrDefault()?.created_at ?? 0, HasMore: true),
        callback, options: NoOverlay);

    /// <summary>Adds the next page to the pager. A search by name has only one.</summary>
    public static void GetMyHousingRanks(Component screen, int filterType, string name, Pager<string> ranks, Action callback) =>
        ranks.LoadByCursor(screen, new GetHousingRanking { type_filter = filterType, name = name, start_index = ranks.Cursor },
            reply => new(reply.data, reply.next_index, HasMore: name == ""), callback);

    public void LikeField(long playerId, Action? callback) =>
        Ask(new SetHousingLike { target_player_id = playerId }, _ => callback?.Invoke(), NoOverlay | OneAtATime);

    public void GetSaveSlots(Action<List<THousingSlot>>? callback, Action? onFailed = null) =>
        Ask(new GetHousingSlots(), reply => callback?.Invoke(reply.slots), OneAtATime, onFailed);

    /// <summary>
    /// Sends only a name for the slot; the overload below sends only a layout.
    /// </summary>
    public void SaveSlot(int slotIndex, string slotName, Action? callback) =>
        Ask(new SaveHousingSlot { slot_id = slotIndex, slot_name = slotName }, _ => callback?.Invoke());

    public void SaveSlot(int slotIndex, TFieldData housingData, Action? callback) =>
        Ask(new SaveHousingSlot { slot_id = slotIndex, housing_data = housingData }, _ => callback?.Invoke(), OneAtATime);

    public void LoadSlot(int slotIndex, Action? callback) =>
        Ask(new LoadHousingSlot { slot_id = slotIndex }, _ => callback?.Invoke(), OneAtATime);

    /// <summary>
    /// Keeping the reply's info raises gs_fieldLevel, from which the next upgrade dialog works out
    /// its offer.
    /// </summary>
    public void UpgradeField(Currency useType, Action? callback) => Ask(
        new UpgradeHousingField { price_type = PayCode(useType) }, _ => callback?.Invoke(), OneAtATime,
        apply: reply => Keep(reply.info));

    public void UpgradeMaxPlayerCount(Currency useType, Action? callback) => Ask(
        new UpgradeHousingMaxPlayerCount { price_type = PayCode(useType) }, _ => callback?.Invoke(), OneAtATime,
        apply: reply => Keep(reply.info));

    public static void Invite(List<TPlayerStub>? players)
    {
        var request = new InvitePlayerHousing();
        request.target_player_ids.AddRange(players?.Select(static player => player.id) ?? []);
        // A null or empty list sends no packet.
        if (request.target_player_ids.Count > 0)
            WorldClient.Get().SendPacket(request);
    }

    public static void Invite(string playerName) =>
        WorldClient.Get().SendPacket(new InvitePlayerHousing { target_player_name = playerName });

    public static void Invite(long playerID) =>
        WorldClient.Get().SendPacket(new InvitePlayerHousing { target_player_ids = { playerID } });

    /// <param name="onSuccessInfo">Gets the house whenever it comes, so that it is not offered again.</param>
    public void CreateHousingField(Action? onSuccess, Action<THousingInfo>? onSuccessInfo) =>
        Ask(new CreateHousingField(), _ => onSuccess?.Invoke(), OneAtATime, apply: reply =>
        {
            // Without info in the reply, Keep holds on to what was known, and the callback gets an
            // empty info instead of null.
            Keep(reply.my_info);
            onSuccessInfo?.Invoke(reply.my_info ?? new());
        });

    public void JoinHousingField(long playerId, bool isInvited) =>
        Join(new() { player_id = playerId, is_invited = isInvited }, mayMove: true);

    /// <param name="callbackFailed">Any refusal, which is not shown.</param>
    public void GetHousingInfo(
        long targetPlayerId, Action<THousingInfo>? callbackSuccess, Action? callbackFailed = null, Action? onNoReply = null) =>
        Ask(new GetHousingInfo { player_id = targetPlayerId }, reply =>
        {
            // AnyStatus lets refusals through to this callback, so they are sorted out here: a
            // negative status or missing info counts as failure. No reply at all goes to onNoReply
            // instead.
            if (reply is not { status: >= 0, info: { } info })
            {
                callbackFailed?.Invoke();
                return;
            }
            // Info about somebody else's house must not replace the player's own.
            if (targetPlayerId == Owner.gs_id)
                Keep(info);
            callbackSuccess?.Invoke(info);
        }, AnyStatus, onNoReply);

    public void GetKickablePlayers(Action<List<TPlayerStub>>? onSuccess) =>
        Ask(new GetHousingKickablePlayerList(), reply => onSuccess?.Invoke(reply.players), AnyStatus);

    public void KickPlayer(IEnumerable<long> selected)
    {
        var request = new KickPlayerHousing();
        // The ids are copied at once, so a lazy query or a list that changes later is fine.
        request.target_player_ids.AddRange(selected);
        Ask(request);
    }

    /// <summary>
    /// Whatever is not gold is paid in rubies, NONE included, so callers must rule out NONE first,
    /// as HousingPurchase does.
    /// </summary>
    static int PayCode(Currency currency) => currency == Currency.GOLD ? HousingRule.PayInGold : HousingRule.PayInRubies;

    /// <param name="mayMove">Follows a redirection to another server, but only once: two servers could bounce the player.</param>
    void Join(JoinHousingField request, bool mayMove) => Ask(request, reply =>
    {
        // A refusal goes to the common handling, except the kick penalty, which gets no message
        // here. Success with an empty host means the house is on this server, and the popups
        // close. A host that parses makes the client change servers and repeat the request with
        // mayMove false, so a second redirection is not followed.
        if (reply.status is < 0 and not StatusCode.HAS_HOUSING_KICKED_PENALTY)
            Shell.HandleCommonStatus(reply.status);
        else if (reply.host == "" && reply.status >= 0)
            Shell.HideAllPopups();
        else if (mayMove && HostAddress.TryParse(reply.host, out _))
            Shell.ChangeServerThen(reply.host, () => MyPlayer.Get()?.housing.Join(request, mayMove: false));
    }, NoOverlay | AnyStatus | OneAtATime);

    void Keep(THousingInfo? info)
    {
        // Null means the reply told nothing new. Reading gs_info may call Keep again, but then
        // with the room's info, which is not null, so it goes no deeper.
        _housingInfo = info ?? gs_info;
        // Marks the room's present info as seen. Without this, the next read of gs_info could put
        // the room's older copy over a newer reply.
        takenFromRoom = Room.Get()?.gs_housingInfo;
    }

    void CopyRoomInfo()
    {
        // The room counts only if it is the player's own house; a visited house would otherwise
        // pass for the own one. Info already seen is skipped until the room holds a different one.
        if (Room.Get() is { gs_isHousingField: true, gs_isMyField: true, gs_housingInfo: { } info } && info != takenFromRoom)
            Keep(info);
    }
}
