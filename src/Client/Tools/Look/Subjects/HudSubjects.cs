/*
 * Stages the game scene in one situation per subject, each under a name that begins with Hud. Most
 * methods enter the sample scene, change the room, the party or the player's unit, and then fill,
 * refresh or show the panels concerned. Fill hands a panel of the scene to the sample made for it,
 * and EnterRoom exchanges the room for one of another mode. Logins that differ from the usual come
 * before the scene is entered.
 */
using static Orvane.Room.Mode;

namespace Orvane;

/// <summary>
/// The whole HUD over the world: with each panel filled by its own sample, and in the situations that ask most of its places.
/// </summary>
sealed class HudSubjects : ILookSource
{
    const int Raid = 1601, Castle = 1801;

    /// <summary>A party that a server of another kind may allow.</summary>
    const int LargeParty = 8;

    const float SecondsToEmptyGauge = 1;

    public IEnumerable<LookSubject> Subjects() =>
    [
        Of("", static () => Show()),
        Of("Newcomer", ShowNewcomer),
        Of("Fight", ShowFight),
        Of("Notices", ShowNotices),
        Of("Party", ShowLargeParty),
        Of("Siege", ShowSiege),
        Of("Arena", ShowArena),
        Of("Zodiac", ShowZodiacBattle),
        Of("Dead", ShowDeath),
        Of("Aim", ShowAim),
    ];

    /// <summary>
    /// Finds the samples by their interface, so a new IHudSample class joins the picture without a
    /// change here. Its panel must exist in the HUD, or Fill throws.
    /// </summary>
    public static Scene_Game Show()
    {
        var scene = SampleScene.Enter();
        foreach (var sample in TypeScanner.CreateAll<IHudSample>())
            Fill(scene, sample);
        return scene;
    }

    static LookSubject Of(string situation, Action show) => new("Hud" + situation, Template.Of<Scene_Game>().File, show);

    static void Fill(Scene_Game scene, ISample sample)
    {
        // Takes the first component that is of the sample's screen type or derives from it. Should
        // there be none, LookRenderer catches the exception and logs it, so it becomes a fault of
        // this picture and the run goes on. The sample's Prepare is not called here, because the
        // scene already stands.
        var panel = scene.rtCanvas.Object.GetAllInChildren<Component>().Find(sample.Screen.IsInstanceOfType)
            ?? throw new InvalidOperationException($"The HUD has no {sample.Screen.Name}.");
        sample.Fill(panel.Object);
    }

    static void ShowNewcomer()
    {
        // Comes before SampleScene.Enter, so that the scene is entered by a player of level 1.
        SamplePlayer.LogIn(static login => login.player!.@public!.level = 1);
        Fill(SampleScene.Enter(), new Panel_Menu_ButtonsSample());
    }

    /// <summary>A boss in a raid, while people talk and things are found.</summary>
    static void ShowFight()
    {
        SampleChat.LogIn();
        var scene = EnterRoom(PARTY_RAID);
        foreach (ISample sample in (ISample[])
            [new Panel_PlayerSample(), new Panel_BuffsSample(), new Panel_PartySample(), new Panel_TargetStatusSample(),
            new Panel_RegisteredPetsSample(), new Panel_EventTextSample(), new Panel_Menu_ButtonsSample()])
            Fill(scene, sample);
        scene.Refresh();
        Shell.ShowCenterLabel("Center_NotEnoughLevel_AbyssTower".L(50));
    }

    /// <summary>All that is told at once: a boss, and three notices.</summary>
    static void ShowNotices()
    {
        ShowFight();
        // Takes down the centre label that ShowFight put up as its last step; the notices below
        // are shown without it.
        Shell.GetPopup<Popup_CenterLabel>()!.Hide();
        Popup_MapAlert_Boss.Show(Room.Get(), 3);
        foreach (string notice in (string[])["Center_NotEnoughLevel_AbyssTower", "Popup_Skills_CenterLabel_Remain_LearnableSkill"])
            Shell.ShowToast(notice.L(50), null, []);
        Shell.ShowAchievementToast("Achievement", "Defeat 150 monsters.");
    }

    static void ShowLargeParty()
    {
        var scene = SampleScene.Enter();
        var party = SampleParties.Join(isMaster: false);
        // Tops the party up to eight: if Join gives 3 players, 5 are added.
        party.players.AddRange(SamplePeople.Some(LargeParty - party.players.Count, 12));
        // Only members without party data get this; whoever has some keeps it. The numbers leave
        // both gauges partly filled, at 7 of 9 and 1 of 2.
        party.players.ForEach(static member => member.party ??= new() { isOnline = true, unit = new() { hp = 7, maxHP = 9, mp = 1, maxMP = 2 } });
        Panel_Party.Get()!.Refresh();
        Fill(scene, new Panel_TargetStatusSample());
    }

    static void ShowSiege()
    {
        EnterRoom(CASTLE_BATTLE);
        Panel_SideMenu.GetStagePanel<Panel_CastleBattleButtons>()!.Show();
        var pack = new TimerPack();
        pack.Set_CastleBattle(754, 60, isReverse: true);
        Panel_Timer.Initialize(Panel_SideMenu.Get()!.timerStage.castleBattleTimer, Panel_SideMenu.Get()!.timerStage.Object, "Siege", pack);
        Shell.ShowPopup<Popup_CastleBattle_Notice>()
            .Initialize(Popup_CastleBattle_Notice.NoticeType.DESTRUCTION, 10, GameTime.Get().NowSeconds);
    }

    static void ShowArena()
    {
        var scene = SampleScene.Enter();
        Fill(scene, new Panel_InfiniteArenaBoardSample());
        scene.Refresh();
    }

    static void ShowZodiacBattle()
    {
        // Prepare has to leave a scene behind, since the next line takes it without a check. The
        // Prepare of a SceneSample switches panelGameUI off, and a picture of the whole HUD needs
        // it on again.
        new Panel_ZodiacBattleBoardSample().Prepare();
        var scene = Scene_Game.Get()!;
        scene.Object.Find("panelGameUI")!.SetActive(true);
        Panel_SideMenu.GetStagePanel<Panel_ZodiacBattleBoard>()!.Show();
    }

    static void ShowDeath()
    {
        var scene = SampleScene.Enter();
        var me = MyPlayerUnit.Get()!;
        me.gs_tunit!.dead = true;
        me.gs_tunit!.hp = 0;
        // Hands the unit its own record back, so that it takes note of the death; setting the
        // fields alone does not call the unit.
        me.HandleTUnit(me.gs_tunit, fixPosition: false);
        Fill(scene, new Panel_DeadSpawnSample());
        // Plays one second in addition to the half second that the subject plays by default, so
        // that the health gauge has time to run down before the picture.
        Stage.Current.Play(SecondsToEmptyGauge);
    }

    static void ShowAim()
    {
        var scene = SampleScene.Enter();
        scene.SetSkillTargeting(Scene_Game.SkillTargeting.AREA, Panel_Items_QuickSlots.GetByIndex(0)!.skill_data_id);
    }

    static Scene_Game EnterRoom(int mode)
    {
        var scene = SampleScene.Enter();
        // Can only follow SampleScene.Enter, because it takes the map from the room that is there.
        // Keeping that mapID makes the new room fit the map on the stage, and the Refresh
        // afterwards lets the scene take up the new mode.
        Shell.Room = new Room(new JoinRoom
        {
            room = new TRoom { mapID = Room.Get()!.troom.mapID, mode = mode, state = RoomState.PLAYING, stateTimer = 252 },
        });
        scene.Refresh();
        return scene;
    }
}
