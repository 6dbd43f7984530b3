/*
 * Checks that display settings and photo mode change only what is drawn, not which pets are out.
 * Summon gives and calls a companion and a shape through the model, and the journey then hides
 * them in two ways.
 */
namespace Orvane.Tests;

public sealed class PetOptionJourneys : SettingsJourney
{
    const int Kitten = 911002, Fox = 911023;
    const string Name = "Cinder Kitten";

    [Fact]
    public void TheSettingsHideACompanionsNameAndAShapeAndThePhotoHidesTheCompanion()
    {
        EnterWorld();
        Summon(Kitten);
        Summon(Fox);
        WaitUntil(() => Sees(Name) && Ann.gs_resUnit!.id == Fox);
        var kitten = Scene.unitList.Single(unit => unit.gs_tunit!.type == UnitType.PET);
        Pass(1);
        SavePicture("shown");

        Click("[camera]");
        Click("Pets");
        Pass(0.5);
        // For the photo the companion's sprites move to a layer that is not seen; the unit itself
        // stays in the scene.
        Assert.All(kitten.Object.GetAllInChildren<SpriteRenderer>(),
            drawn => Assert.Equal(CameraManager.UnseenLayer, drawn.Object.Layer));
        SavePicture("photo");
        Press(Key.Escape);
        WaitFor(Name);

        OpenSettings("Display");
        Click(ScrollTo("Pets").At);
        Click(ScrollTo("Take the shape of my pet").At);
        Click("Done");
        WaitUntil(() => !Sees(Name) && Ann.gs_resUnit!.id != Fox);
        // The body looks plain again, yet the transformation goes on.
        Assert.True(Ann.IsTransforming);
        Pass(1);
        SavePicture("hidden");
    }

    void Summon(int petID)
    {
        Command($"//item {petID} 1");
        Me.pet.SpawnPet(petID, null, spawn: true);
        WaitFor("is with you.");
        // Without this the second summons could take the first one's message for its own.
        WaitUntilGone("is with you.");
    }
}
