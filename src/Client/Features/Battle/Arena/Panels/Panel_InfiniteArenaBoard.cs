/*
 * Mirrors the room's state onto the score board. Going from hidden to shown runs Open, which
 * clears the way and the stars and then calls Refresh; room events call Refresh again later.
 * Refresh fills in fighters, target and score, while OnFrame writes the clock. The remembered star
 * indices and seconds keep unchanged values from being drawn, or celebrated, twice.
 */
namespace Orvane;

/// <summary>The score of an arena match: who fights whom, how often each side has won, and the time that is left.</summary>
public sealed class Panel_InfiniteArenaBoard : SideBase
{
    const int None = -1, LastSeconds = 30, EffectFrames = 55;

    readonly SceneObject? panel1VS1 = null, panel3VS3 = null;
    readonly Label txtTeamA = null!, txtTeamB = null!, txtLevelA = null!, txtLevelB = null!;
    readonly Image imgJobA = null!, imgJobB = null!;
    readonly Label txtScoreA = null!, txtScoreB = null!, txtScoreTarget = null!;
    readonly Image[] imgScoreStarsA = [], imgScoreStarsB = [];
    readonly Label txtTime = null!;

    int prevIndexA = None, prevIndexB = None;
    int shownSeconds = None;

    /// <summary>
    /// The state is read before the base changes it, so a repeated SetActive(true) does not close
    /// the popups again. Open has to follow the base call, as Refresh does nothing while the object
    /// is inactive.
    /// </summary>
    public override void SetActive(bool active)
    {
        bool isShown = Object.ActiveSelf;
        base.SetActive(active);
        if (active && !isShown)
            Open();
    }

    [OnEvent(GameEventType.MY_ROOM_UPDATED, GameEventType.MY_ROOM_STATE_CHANGED)]
    public void Refresh()
    {
        if (!Object.ActiveSelf || Room.Get() is not { } room)
            return;

        bool isSolo = Room.Mode.IsArena1VS1(room.mode);
        panel1VS1?.SetActive(isSolo);
        panel3VS3?.SetActive(!isSolo);
        if (isSolo)
            room.troom.players.ForEach(ShowFighter);

        var score = room.troom.arenaInfo;
        txtScoreTarget.Text = score == null ? "" : "Panel_InfiniteArenaBoard_Target".L(score.scoreTarget);
        if (isSolo && score != null)
        {
            LightStars(imgScoreStarsA, ref prevIndexA, score.scoreA);
            LightStars(imgScoreStarsB, ref prevIndexB, score.scoreB);
        }
        else if (!isSolo)
        {
            ShowScore(txtScoreA, score?.scoreA);
            ShowScore(txtScoreB, score?.scoreB);
        }
        // Forgetting the shown second makes the next frame of a running match write the clock
        // anew.
        shownSeconds = None;
        if (room.state != Room.State.PLAYING)
            txtTime.Text = "";
    }

    public void ClearScoreA() => Clear(imgScoreStarsA, ref prevIndexA);

    public void ClearScoreB() => Clear(imgScoreStarsB, ref prevIndexB);

    protected override void OnFrame()
    {
        // Text and ink change only with the whole second: from 30.4 to 30.1 nothing is written,
        // and at 29.9 the clock shows 29 in the "bad" ink.
        if (Room.Get() is not { state: Room.State.PLAYING } room || (int)room.timer == shownSeconds)
            return;
        shownSeconds = (int)room.timer;
        txtTime.Text = Utility.BeautyTime(shownSeconds);
        txtTime.Ink = room.timer < LastSeconds ? "bad" : "quiet";
    }

    static void Clear(Image[] stars, ref int lit)
    {
        lit = None;
        foreach (var star in stars)
            Light(star, isLit: false);
    }

    static void Light(Image star, bool isLit)
    {
        star.Icon = Theme.Current.Symbols[isLit ? "star-full" : "star"];
        star.Ink = isLit ? "accent" : "quiet";
    }

    /// <summary>Every star up to the score is lit, and the last one shines.</summary>
    static void LightStars(Image[] stars, ref int lit, int score)
    {
        // Index of the last lit star. With five stars, a score of 3 gives 2 and lights 0 to 2, a
        // score of 7 is capped at 4, and a score of 0 gives -1, the same as None, so nothing
        // shines.
        int last = Math.Min(score, stars.Length) - 1;
        if (last == lit)
            return;
        Clear(stars, ref lit);
        lit = last;
        for (int i = 0; i <= last; i++)
            Light(stars[i], isLit: true);
        if (last >= 0)
            UIEffectManager.Get().PlayEffectOnUI("Endless_point_solo", stars[last].Object, framesTotal: EffectFrames);
    }

    static void ShowScore(Label label, int? score)
    {
        string text = score is { } number ? ValueGrammar.Print(number) : "";
        // The label still holds the old text here, so the comparison must come before the
        // assignment. A null score empties the label without an effect.
        if (score > 0 && text != label.Text)
            UIEffectManager.Get().PlayEffectOnUI("Endless_point_party", label.Object, framesTotal: EffectFrames);
        label.Text = text;
    }

    void ShowFighter(TPlayer player)
    {
        // Players of neither team, or without public data, are passed over and leave the labels as
        // they were.
        if (player is not { game.team_tag: Constants.TeamTag.RED or Constants.TeamTag.BLUE, @public: { } known })
            return;
        bool isRed = player.game!.team_tag == Constants.TeamTag.RED;
        (isRed ? txtTeamA : txtTeamB).Text = known.name;
        (isRed ? txtLevelA : txtLevelB).Text = "PlayerLevel_F".L(known.level);
        (isRed ? imgJobA : imgJobB).Sprite = GlobalData.Get().GetJobIcon(known.job, known.jobLevel);
    }

    /// <summary>Closes everything else as the match begins.</summary>
    void Open()
    {
        Shell.HideAllPopups();
        // SUCCESS makes the waiting panel close without giving a reason.
        if (Panel_SideMenu.IsActive<Panel_WaitInfiniteArenaRank>())
            Panel_SideMenu.GetStagePanel<Panel_WaitInfiniteArenaRank>()!.OnCancel(StatusCode.SUCCESS);
        ClearScoreA();
        ClearScoreB();
        Refresh();
    }
}
