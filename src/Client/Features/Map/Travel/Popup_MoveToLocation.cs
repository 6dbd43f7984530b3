/*
 * Carries out the choice between walking and teleporting to one map. Initialize stores the target
 * and the failure callback, which the button handlers read later. OnWalk reaches Walk through the
 * checks of MapTrips, and OnJoinQuick teleports. Where a tag forbids the way chosen, OfferIngress
 * asks about the map's ingressMap and, on consent, does the same deed for that map.
 */
namespace Orvane;

/// <summary>Asks whether to walk or to teleport to a map. For one that forbids either, it offers the map before it.</summary>
public sealed class Popup_MoveToLocation : UIPopup
{
    const float TicketSize = 28;

    readonly CostButton button = null!;
    readonly Label txtQuestion = null!;
    long _targetMapID;
    Callback? _failCallback;

    public static void Show(long mapID) => Shell.ShowPopup<Popup_MoveToLocation>().Initialize(mapID, null);

    /// <param name="failCallback">Runs when the walk cannot start.</param>
    public void Initialize(long mapID, Callback? failCallback)
    {
        _targetMapID = mapID;
        _failCallback = failCallback;
        txtQuestion.Text = "Popup_MoveToLocation_Question_F".L(ResourceMap.GetName(mapID));
        button.SetName("UI_Teleport".L()).SetIcon(Currency.TELEPORT, TicketSize).SetCost("1");
    }

    public void OnWalk()
    {
        PlayClick();
        MapTrips.AfterMatching(_targetMapID, () => MapTrips.IfAlive(Walk));
    }

    public void OnJoinQuick()
    {
        PlayClick();
        if (ResourceMap.Get(_targetMapID) is not { } map)
            return;
        if (map.ContainsTag(ResourceTag.CANT_AUTO_TELEPORT_HERE))
            OfferIngress(map, "Popup_MoveToLocation_DisableTeleport", "UI_Teleport", TeleportToIngress);
        else
            TeleportToTargetMap(map.id);
    }

    static void TeleportToTargetMap(long mapID) => MapTrips.Teleport(mapID);

    static void OfferIngress(ResourceMap map, string question, string deed, Action<long> go)
    {
        // The question appears only if ingressMap names a known map.
        if (ResourceMap.Get(map.ingressMap) is { } ingress)
            Shell.ShowAlert(Popup_Alert.Type.OK_CANCEL, question.L(ingress.name), () => go(ingress.id)).SetDeed(deed);
    }

    /// <summary>
    /// Takes over the outcome when CheckMoveTargetMapCastleID returns true and Walk therefore
    /// starts nothing itself. It is static, so _failCallback does not run on this route.
    /// </summary>
    static void OnWalkToTemple(bool hasStarted)
    {
        if (hasStarted)
            MapTrips.CloseScreens();
        else
            Shell.ShowCenterLabel(StatusCode.FAILED);
    }

    void Walk()
    {
        if (ResourceMap.Get(_targetMapID) is not { } map)
            return;
        if (map.ContainsTag(ResourceTag.CANT_AUTO_MOVE_HERE))
            OfferIngress(map, "Popup_MoveToLocation_DisableAutoMove", "UI_Walk", WalkToTargetMap);
        else if (!MapRule.CheckMoveTargetMapCastleID(map.id, OnWalkToTemple))
            WalkToTargetMap(map.id);
    }

    void WalkToTargetMap(long mapID)
    {
        // The screens close only once the walk has begun, so after a failure the popup is still
        // there.
        if (MapTrips.Walk(mapID, forceAutoMove: true))
            MapTrips.CloseScreens();
        else
            _failCallback?.Invoke();
    }

    void TeleportToIngress(long mapID)
    {
        // A player already standing on the ingress map gets a notice instead of a teleport, and
        // closing it hides this popup too.
        if (MapTrips.Here?.id == mapID)
            Shell.ShowAlert(Popup_Alert.Type.OK, "Alert_Move_To_Same_Location".L()).SetOnClose(Hide);
        else
            TeleportToTargetMap(mapID);
    }
}
