namespace Orvane;

/// <summary>The top of a pet's page: its walking figure, which can be turned, its name and its description.</summary>
public sealed class PetHeading : Component
{
    readonly CharacterFigure playerPreview = null!;
    readonly Label txtPetName = null!, txtPetDesc = null!, txtGrade = null!, registeredSign = null!;

    public void Show(ResourceItem pet)
    {
        txtPetName.Text = PetTexts.TitleOf(pet);
        txtPetDesc.Text = pet.desc;
        txtGrade.Text = ItemGrade.GetGradeText(pet.minGrade);
        registeredSign.SetActive(MyPlayer.Get()?.IsRegisteredPet(pet.id) == true);
        ShowPetPreview(pet.id);
    }

    public void ShowPetPreview(long petDataID) => playerPreview.ShowPet(petDataID);

    void OnTurnLeft()
    {
        Shell.PlayClick();
        playerPreview.TurnLeft();
    }

    void OnTurnRight()
    {
        Shell.PlayClick();
        playerPreview.TurnRight();
    }
}
