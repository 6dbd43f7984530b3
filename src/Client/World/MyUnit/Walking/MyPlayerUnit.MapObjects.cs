using static Orvane.GameEventType;

namespace Orvane;

// The named areas of a map: portals, doors, signs, and things that animate when they are touched.
public sealed partial class MyPlayerUnit
{
    const string Reaction = "Reaction";
    const double SecondsBetweenTouches = 1;

    static readonly AnimatorKey TouchKey = "Touch";

    MapObjectTrigger? _onMapObjectTrigger;
    (string Name, double At) _lastTouchedMapObjectInfo = ("", 0);

    /// <summary>The gate or door in which the player has let go of the controls.</summary>
    MapObjectTrigger? gateStoodIn;

    static bool IsWarp(string name) => name.StartsWith(PlaceNames.WarpPrefix, StringComparison.Ordinal);

    /// <returns>False for a thing that should stir and cannot.</returns>
    static bool SetTouched(MapObjectTrigger thing, bool isTouched)
    {
        if (thing.objectName != Reaction)
            return true;
        var animator = thing.Object.Child("Sprite")?.Get<Animator>();
        animator?.Set(TouchKey, isTouched);
        return animator != null;
    }

    void EnterMapObject(MapObjectTrigger thing)
    {
        string name = thing.objectName;
        _onMapObjectTrigger = thing;
        Shell.DispatchEvent(MAP_OBJECT_TOUCHED, name);
        if ((IsSteered && UseByHand(name)) || !SetTouched(thing, isTouched: true))
            return;

        if (name == PlaceNames.WorldSign)
        {
            OpenWorldMap();
            return;
        }
        if (name == "@WEDDING")
        {
            Shell.HideAllPopups();
            Popup_WeddingRooms.Show();
        }

        if (IsWarp(name))
            EnterWarp(thing);
        else if (!WasJustTouched(name))
            SendTouch(name, leavesMap: false);
    }

    /// <summary>A walk that was sent to the portal in which it began has had no entry.</summary>
    void StayInMapObject(MapObjectTrigger thing)
    {
        if (_isWarping || _scene is not { terrain.isfixedObjPosition: true } || Scene_Game.IsAutoOn
            || thing != _onMapObjectTrigger || !IsWarp(thing.objectName) || _finalMapObject?.objectName != thing.objectName)
            return;
        _onMapObjectTrigger = null;

        // Or the walk would go on to the same spot of the next map.
        StopMoveTo();
        SendTouch(thing.objectName, leavesMap: true);
    }

    /// <summary>Who already stands in a gate or a door, and walks on against it, enters it again.</summary>
    void PushAgainstGate(MapObjectTrigger thing)
    {
        if (thing.objectName != PlaceNames.WorldSign && !IsWarp(thing.objectName))
            return;
        if (!IsSteered)
        {
            gateStoodIn = thing;
        }
        else if (gateStoodIn == thing && HasState(UnitState.RUNNING | UnitState.STUCK) && !_isWarping
            && !WasJustTouched(thing.objectName))
        {
            gateStoodIn = null;
            EnterMapObject(thing);
        }
    }

    void LeaveMapObject(MapObjectTrigger thing)
    {
        if (thing == gateStoodIn)
            gateStoodIn = null;
        if (!SetTouched(thing, isTouched: false))
            return;
        if (thing == _onMapObjectTrigger)
            _onMapObjectTrigger = null;
        Shell.DispatchEvent(MAP_OBJECT_DETOUCHED, thing.objectName);
        WorldClient.Get().SendPacket(new MapObjectDetouched { name = thing.objectName });
    }

    /// <summary>These act only for a player who steers into them.</summary>
    bool UseByHand(string name)
    {
        switch (name)
        {
            case "@TRAVEL":
                Shell.PlayClick();
                Shell.HideAllPopupByType<Popup_Travel>();
                Popup_Travel.Show();
                return true;
            case "@CASTLE" or "@INN_MAIN":
                StopMoveTo();
                this.Ask(new RequestJoinRoom { tag = name[1..] }, options: AskOptions.ShowSuccess);
                return true;
            default:
                return name == "@BOSS";
        }
    }

    void OpenWorldMap()
    {
        Shell.PlayClick();
        if (gs_tunit is { dead: true })
        {
            Shell.ShowCenterLabel(StatusCode.UNIT_DEAD);
            return;
        }
        Shell.HideAllPopupByType<Popup_WorldMap>();
        Popup_WorldMap.ShowWorld();
    }

    void EnterWarp(MapObjectTrigger portal)
    {
        // A unit that walks by itself passes the portals that it was not sent to.
        if (_finalMapObject != null ? _finalMapObject != portal : !IsSteered && (Scene_Game.IsAutoOn || IsAutoMoving))
            return;
        StopMoveTo();
        string name = portal.objectName;
        if (WasJustTouched(name))
            return;

        long mapID = ValueGrammar.ParseOr(name.Split('_')[1], 0L);
        if (portal.handler?.CheckMapCondition() == false
            || !MapRule.CheckMapConditions(ResourceMap.Get(mapID), showCenterLabel: true))
            NavigationManager.Get().StopAtClosedWay();
        else if (mapID != 0 && MyPlayer.Get() is { } player
            && (player.AsksToLeavePremiumDungeonFor(mapID, Warp) || player.CheckMatchingByJoinRoom(mapID, Warp)))
            Shell.GetPopup<Popup_Alert>()?.SetOnClose(EndRouteIfDeclined);
        else
            Warp();

        // A follower who is asked first, or has been turned away, would walk in again and again.
        if (IsFollowing && !WasJustTouched(name))
            NavigationManager.Get().StopAtClosedWay();

        void Warp() => SendTouch(name, leavesMap: mapID != Room.Get()?.troom.mapID);

        void EndRouteIfDeclined()
        {
            if (!WasJustTouched(name))
                NavigationManager.Get().StopAtClosedWay();
        }
    }

    bool WasJustTouched(string name) =>
        _lastTouchedMapObjectInfo.Name == name && Time.Now - _lastTouchedMapObjectInfo.At < SecondsBetweenTouches;

    void SendTouch(string name, bool leavesMap)
    {
        if (leavesMap)
        {
            // The last that the others receive is where it stopped, so they do not see it walk on through the wall.
            SetVelocity(Vector2.Zero);
            Stop();
            _isWarping = true;
        }

        var touch = _lastTouchedMapObjectInfo = (name, Time.Now);
        this.Ask(new MapObjectTouched { name = name }, reply =>
        {
            if (StatusCode.IsSuccess(reply.status))
            {
                After((float)Client.ReplySeconds, GiveUpWarp);
                return;
            }
            AddState(UnitState.STUCK);
            if (IsWarp(name))
                Shell.ShowRefusal(reply.status);
            StayHere();
        }, AskOptions.AnyStatus | AskOptions.Background | AskOptions.EveryReply, onFailed: StayUnlessCutOff);

        // After a lost connection the walk goes on by itself.
        void StayUnlessCutOff()
        {
            if (WorldClient.Get().Connected)
                StayHere();
        }

        // The field that was promised may never come.
        void GiveUpWarp()
        {
            if (_isWarping && touch == _lastTouchedMapObjectInfo && _scene is { terrain.Loaded: true })
                StayHere();
        }

        void StayHere()
        {
            if (!leavesMap)
                return;
            _isWarping = false;
            NavigationManager.Get().StopAtClosedWay();
        }
    }
}
