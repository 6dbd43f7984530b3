/*
 * Plays whole units through their life: joining, dressing, turning, riding, dying, dancing and
 * going back to the pool. The constructor joins one unit in the Warrior outfit, facing the viewer;
 * Update sends it a new record as the world would, and the stage has to advance before clothes
 * that load later can show. Most results are read as Worn, a string of texture names in drawing
 * order, or as Move, the name of the animator's state. Skin is looked up anew at each use because
 * a record may exchange the body.
 */
using static Orvane.UnitSkinSlot;

namespace Orvane.Tests;

/// <summary>Real units in the starter world's bodies and clothes.</summary>
public class FigureTests : ScreenTest
{
    const int Female = 101, Bristler = 301, Duskcap = 304, Warden = 305, Tunic = 21000, Stag = 911013;

    static readonly Outfit Warrior = Outfit.OfJobs[1];

    readonly UnitLineup lineup;
    readonly MovableUnit unit;

    public FigureTests()
    {
        lineup = new UnitLineup(1, 1, Vector2.One);
        unit = Join(Warrior);
    }

    UnitSkin Skin => unit.Object.GetInChildren<UnitSkin>()!;

    string Move => Skin.animator!.State!.Name;

    /// <summary>The sheets that show, back to front.</summary>
    string Worn => string.Join(" ", Skin.Object.GetAllInChildren<SpriteRenderer>()
        .Where(layer => layer is { IsActive: true, Sprite: not null, Material: not null })
        .OrderBy(layer => layer.SortingOrder)
        .Select(layer => layer.Material!.Texture!.Name.Replace("equip_", "")));

    [Fact]
    public void AFigureIsNeverSeenHalfDressedAndItsLayersChangeTheirOrderAsItTurns()
    {
        StepUntilSeen();
        // The first picture that is not empty must already be the complete one. Seen from the
        // front, the shield and weapon (22001 and 10001) are drawn last, over the rest.
        Assert.Equal("23000 502_4 605_m 21001_m 23000_2 502_2 20011 22001 10001", Worn);

        unit.gs_direction = Vector2.UnitY;
        Stage.Step();

        // Seen from behind, the same two sheets come first, so the body covers them.
        Assert.StartsWith("10001 22001 ", Worn);
    }

    [Fact]
    public void OtherClothesGoOnTogether()
    {
        Stage.Play(1);
        List<string> seen = [Worn];
        Update(Outfit.OfJobs[3] with { Body = Warrior.Body });
        for (int frame = 0; frame < 20; frame++)
        {
            Stage.Step();
            // Only changes are noted, so a frame with half of the new clothes would appear as a
            // third entry between the two expected ones.
            if (Worn != seen[^1])
                seen.Add(Worn);
        }

        Assert.Equal(
            [
                "23000 502_4 605_m 21001_m 23000_2 502_2 20011 22001 10001",
                "23001 504_4 603_m 21003_m 23001_2 504_2 20013 10003",
            ],
            seen);
    }

    [Fact]
    public void TheFirstPictureOfANewBodyHasItsPose()
    {
        Stage.Play(1);
        Update(Warrior with { Body = Female });
        Stage.Play(1);
        unit.gs_direction = Vector2.UnitY;

        Update(Warrior);
        // No step lies between the record and this look: the body that comes back has to face away
        // at once, as the unit was turned while it wore the other one.
        Assert.StartsWith("10001 22001 ", Worn);
        Update(Warrior with { Body = Female }, record => record.dead = true);
        StepUntilSeen();

        // The new body is seen for the first time here and must already lie dead, without a frame
        // of standing.
        Assert.Equal(BodyMoves.Dead, Move);
    }

    [Fact]
    public void NobodySitsOnAMountThatIsNotThereYet()
    {
        Stage.Play(1);
        Update(Warrior, record =>
        {
            record.pet2 = new TPet { pet_data_id = Stag };
            record.clothes!.pet = new TItem { data_id = Stag };
        });
        for (int frame = 0; frame < 20; frame++)
        {
            Stage.Step();
            // The rider's pose and the mount's skin have to appear in the same frame. Sitting down
            // on the record alone would leave him riding on air while the mount loads.
            Assert.Equal(unit.gs_ridePetSkin != null, Move == BodyMoves.Ride);
        }

        Assert.Equal(BodyMoves.Ride, Move);
    }

    [Fact]
    public void ANewcomersNameComesWithHim()
    {
        var samples = new SampleUnits();
        var newcomer = samples.Add(samples.Player("Ann", outfit: 4, Vector2.Zero));
        Assert.False(newcomer.GetStatUIActive());
        for (int frame = 0; frame < 20; frame++)
        {
            Stage.Step();
            // A missing skin counts as not shown, so the name must wait for the body and then come
            // in the same frame.
            Assert.Equal(newcomer.Object.GetInChildren<UnitSkin>()?.IsActive == true, newcomer.GetStatUIActive());
        }

        Assert.True(newcomer.GetStatUIActive());
    }

    [Fact]
    public void OfRecordsInQuickSuccessionTheLastIsWorn()
    {
        Stage.Step(3);
        Update(Warrior with { Shirt = Tunic, Hat = 0, Cape = 0 });
        // Both records arrive before a step, and only the second takes away the shield and weapon.
        // Neither may show at the end, whichever clothes finish loading first.
        Update(Warrior with { Shirt = Tunic, Hat = 0, Cape = 0, Shield = 0, Weapon = 0 });
        Stage.Play(2);

        // Without a hat the hair uses sheets 502_3 and 502 in place of 502_4 and 502_2.
        Assert.Equal("502_3 605_m 21000_m 502", Worn);
    }

    [Fact]
    public void AUnitThatWasHiddenWhileItDressedCatchesUp()
    {
        Stage.Step(3);
        // The new body and clothes arrive during the hidden second, so showing the unit must bring
        // out the present outfit and not the one it was hidden in.
        unit.gs_visible = false;
        Update(new Outfit("", Female, 603, 0, Tunic, 0));
        Stage.Play(1);
        unit.gs_visible = true;
        Stage.Play(1);

        Assert.Equal("603_f 21000_f", Worn);
    }

    [Fact]
    public void ABodyFromThePoolKeepsNothingOfItsLastWearer()
    {
        var skin = Skin;
        Update(Warrior, record => record.dead = true);
        Stage.Play(1);
        // Death and fading both leave marks on the body, a pose and a lowered opacity, which the
        // next wearer must not inherit.
        unit.DestroyUnit(fadeOut: true);
        Stage.Play(3);

        var next = Join(Outfit.OfJobs[0]);
        Stage.Play(1);

        // The test means something only if the pool hands out the very same body.
        Assert.Same(skin, next.Object.GetInChildren<UnitSkin>());
        Assert.Equal(
            ["501_3", "601_m", "21000_m", "501", "10000"],
            Shown().Select(layer => layer.Material!.Texture!.Name.Replace("equip_", "")));
        Assert.All(Shown(), layer => Assert.Equal(Color.White, layer.Color));
        Assert.Equal(BodyMoves.Stand, skin.animator!.State!.Name);

        // Unlike Worn, this does not filter out active layers without a picture, so a leftover
        // layer would be noticed.
        IEnumerable<SpriteRenderer> Shown() => skin.Object.GetAllInChildren<SpriteRenderer>().Where(layer => layer.IsActive);
    }

    [Fact]
    public void ABodyGivesWayToAPlainSheetAndAnUnknownOneChangesNothing()
    {
        Stage.Play(1);
        string worn = Worn;
        Update(Warrior with { Body = 99999 });
        Stage.Step();
        // A body number without a unit behind it must not undress the figure.
        Assert.Equal(worn, Worn);

        Update(Warrior with { Body = Duskcap });
        Stage.Step();

        // This unit is one flat sheet: the layered body goes, and the unit's own sprite renderer
        // takes over.
        Assert.Null(unit.Object.GetInChildren<UnitSkin>());
        Assert.Equal(
            ("mob_304", true), (unit.SpriteAnimator.renderer!.Sprite!.Texture.Name, unit.SpriteAnimator.renderer.IsActive));
    }

    [Fact]
    public void ASheetLiesOverItsShadowAndShowsATurnAtOnce()
    {
        var monster = lineup.Add(new TUnit { type = UnitType.ENEMY, skin_id = Bristler }, 0, -900, -Vector2.UnitY);
        var sheet = monster.SpriteAnimator;
        Stage.Play(0.5);
        Assert.Equal(sheet.renderer!.SortingOrder - 1, monster.gs_s.GetShadowRenderer().SortingOrder);

        monster.gs_direction = Vector2.UnitX;
        Stage.Step();
        monster.gs_direction = -Vector2.UnitY;
        Stage.Step();

        // The monster is back to facing down after a single step, and its sheet stands still
        // instead of playing on.
        Assert.Equal(("down", false), (sheet.actionName, sheet.playing));
    }

    [Fact]
    public void ANewBodyBringsItsBoxAndIsNotLeftForAStrangerWithoutOne()
    {
        Update(Warrior with { Body = Warden });
        // The collider has the new width as soon as the record is handled, before a step.
        Assert.Equal(ResourceUnit.Get(Warden)!.colliderWidth, unit.GetColliderSize().X);

        unit.DestroyUnit(fadeOut: false);

        // The pool returns the same unit. Its new body is unknown and brings no picture, so the
        // renderer has to be off.
        Assert.Same(unit, Join(Warrior with { Body = 99999 }));
        Assert.False(unit.SpriteAnimator.renderer!.IsActive);
    }

    [Fact]
    public void ABaldHeadArrivesInItsCap()
    {
        var bald = Join(Warrior with { Hair = ItemIDs.BALD_HAIR, Hat = 0 });
        Stage.Play(1);

        // Hat 0 together with bald hair puts on the EMPTY_HAT item instead of leaving the slot
        // bare.
        Assert.Equal(ItemIDs.EMPTY_HAT, bald.Object.GetInChildren<UnitSkin>()!.slots[(int)Hat]!.dataID);
    }

    [Fact]
    public void TheDeadLieUnmirroredAndStayDownThroughLaterRecords()
    {
        unit.gs_direction = Vector2.UnitX;
        Stage.Play(1);
        // A unit that faces right is drawn mirrored, with an X scale of -1. The dead pose below
        // has to reset it to 1.
        Assert.Equal(-1, Skin.Object.LocalScale.X);

        Update(Warrior, record => record.dead = true);
        Stage.Play(1);
        // A second record that says dead must neither raise the unit nor start another move.
        Update(Warrior, record => record.dead = true);
        Stage.Step();

        Assert.Equal((BodyMoves.Dead, 1f), (Move, Skin.Object.LocalScale.X));
    }

    [Fact]
    public void AListedTriggerFiresOnceAndTheWalkGoesOnAfterIt()
    {
        Stage.Play(1);
        Update(Warrior, record =>
        {
            record.state = UnitState.STUCK;
            record.activatedAnimationKeys.AddRange(["Attack", "Unknown"]);
        });
        Stage.Play(0.2);
        Assert.Equal(BodyMoves.Strike, Move);
        // The key that fired is taken off the unit's record, so it cannot fire again; the one the
        // animator does not know stays in the list.
        Assert.Equal(["Unknown"], unit.gs_tunit!.activatedAnimationKeys);

        Stage.Play(0.2);

        // The strike is over within 0.4 s, and the unit falls back to the walk that its STUCK
        // state stands for here.
        Assert.Equal(BodyMoves.Walk, Move);
    }

    [Fact]
    public void AGestureIsSeenFromTheFrontWithEmptyHandsAndEndsByItself()
    {
        StepUntilSeen();
        unit.gs_direction = Vector2.UnitX;
        Stage.Step();
        string standing = Worn;

        unit.PlayActionAnimation("action_5", useSound: false);
        Stage.Play(0.5);
        // The gesture has sheets of its own, with "_gestures" in their names. The shield and
        // weapon, 22001 and 10001, are missing from the list.
        Assert.Equal(
            ["23000", "502_4", "605_m", "21001_m", "23000_2", "502_2", "20011"], Worn.Replace("_gestures", "").Split(' '));
        // The unit faces right, yet the gesture is not mirrored. Afterwards the scale must be -1
        // again.
        Assert.Equal((1f, true), (Skin.Object.LocalScale.X, Skin.Object.Get<SpriteRenderer>("Marks")!.IsActive));
        Stage.Play(1);

        Assert.Equal((standing, -1f), (Worn, Skin.Object.LocalScale.X));
        Assert.False(Skin.Object.Get<SpriteRenderer>("Marks")!.IsActive);
    }

    [Fact]
    public void ADanceLastsThroughNewRecordsUntilAStepOrAnotherPlaceAndIsNotHandedOnWithTheBody()
    {
        StepUntilSeen();
        string standing = Worn;
        unit.PlayActionAnimation("action_1", useSound: false);
        Stage.Play(12);
        Update(Warrior with { Hat = 0 });
        Stage.Play(1);
        // After 13 seconds the dance still runs, and the record without a hat has changed the hair
        // to 502_3 within it.
        Assert.StartsWith("23000_gestures 502_3_gestures ", Worn);

        // Walking ends the dance, and the plain record after it must not bring it back.
        Update(Warrior, record => record.state = UnitState.STUCK);
        Stage.Step(2);
        Update(Warrior);
        Stage.Play(1);
        Assert.Equal(standing, Worn);

        unit.PlayActionAnimation("action_1", useSound: false);
        Stage.Play(1);
        // Being set down at a place ends the dance too, even with the direction unchanged.
        unit.ClearState(Vector2.Zero, unit.gs_direction);
        Stage.Play(1);
        Assert.Equal(standing, Worn);

        unit.PlayActionAnimation("action_1", useSound: false);
        Stage.Play(1);
        unit.DestroyUnit(fadeOut: false);
        Stage.Step();
        // The next unit may get the body that was dancing, and it has to stand normally.
        Join(Warrior);
        Stage.Play(1);
        Assert.Equal(standing, Worn);
    }

    [Fact]
    public void AUnitKeptOutOfAPhotographIsStillInTheWayAndComesBack()
    {
        var clothes = Skin.slots[(int)Clothes]!.Object;
        var box = unit.Object.Find("blockCollider")!;

        unit.SetChangeLayerForPhotoOption(isShow: false, isForced: true);
        unit.RefreshLayerForPhotoOption();
        // Only the picture moves to the layer "UI". The collider stays on "Enemy", so the unit
        // still blocks the way, and the refresh must not undo either.
        Assert.Equal(("UI", "Enemy"), (clothes.Layer.Name, box.Layer.Name));
        unit.SetChangeLayerForPhotoOption(isShow: true, isForced: true);

        Assert.Equal("Unit", clothes.Layer.Name);
    }

    [Fact]
    public void AnIdlePlayersPictureLooksTheSameAndEndsWhenHeTurns()
    {
        const float ShadowEdge = 0.3f;
        using var renderer = new OffscreenRenderer { SkipsFrames = true };
        Stage.Renderer = renderer;
        new SceneObject().Add<CameraManager>().followCamera.SetActive(false);
        Stage.Play(9);
        // With the animation frozen, the two captures differ only by how the unit is drawn.
        Skin.animator!.Speed = 0;
        var layered = renderer.Capture(Stage);
        Assert.False(unit.IsPreview);

        Stage.Play(2);
        // In these two seconds one flat picture replaces the layers, so Worn is empty although the
        // unit is still seen.
        Assert.Equal((true, ""), (unit.IsPreview, Worn));
        // Pixels are compared pair by pair, with a tolerance for small differences in colour.
        Assert.DoesNotContain(layered.Pixels.Zip(renderer.Capture(Stage).Pixels), pair =>
            Vector4.Distance(Color.FromPacked(pair.First).ToVector(), Color.FromPacked(pair.Second).ToVector()) > ShadowEdge);
        unit.gs_direction = Vector2.UnitY;

        // Turning drops the picture at once, without waiting for a step.
        Assert.Equal((false, true), (unit.IsPreview, unit.IsUnitPreviewTextureCleared()));
    }

    [Fact]
    public void TheColoursThatADyeReplacesAreThoseOfTheHair()
    {
        foreach (var hair in ResourceManager.Get().GetItemsByType(ResourceItemType.HAIR).Where(hair => hair.SkinColors.Count > 0))
        {
            var painted = hair.GetEquipSprite(0, null).Get()!.Texture.Pixels.ToHashSet();
            // A dye can only replace colours that the sheet really contains, so at least three of
            // a hair's listed ones must occur in its front picture.
            Assert.True(hair.SkinColors.Count(color => painted.Contains(color.Packed)) >= 3, $"Hair {hair.id}");
        }
    }

    void StepUntilSeen()
    {
        // Gives up after ten frames, so a body that never appears fails the test's own assertion
        // instead of hanging the loop.
        for (int frame = 0; Worn == "" && frame < 10; frame++)
            Stage.Step();
    }

    MovableUnit Join(Outfit outfit) => lineup.Add(UnitLineup.RecordOf(outfit), 0, 0, -Vector2.UnitY);

    void Update(Outfit outfit, Action<TUnit>? change = null)
    {
        var record = UnitLineup.RecordOf(outfit);
        // Gives the record the id of the unit it is meant for. The change runs after the defaults
        // and may override them.
        record.id = unit.gs_id;
        record.moveEnabled = true;
        change?.Invoke(record);
        unit.HandleTUnit(record, fixPosition: false);
    }
}
