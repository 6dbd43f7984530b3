/*
 * Draws the friendship of the selected pet and handles feeding it and taking its presents. Refresh
 * fills the gauge, the foods and the reward cells, whose clicks lead to GiveFriendlyMaterial and
 * GetFriendlyReward. Both test the conditions locally and report a status when one fails;
 * otherwise they send a request, update the player's record from the reply and show the effect.
 */
namespace Orvane;

/// <summary>The selected pet's friendship: treats raise it, and each third of the way brings a present.</summary>
public sealed class Popup_Pet_Friendly : PetPage
{
    public readonly FeedGauge objFriendlyGauge = null!;
    public readonly SceneObject objFriendlyFeeds = null!, objFriendlyFormPanel = null!;
    public readonly List<PetFoodCell> feedCells = [];

    readonly List<PetRewardCell> rewardCells = [];
    readonly SceneObject panelFriendly = null!, panelFeeding = null!;
    readonly PetHeading heading = null!;
    readonly Label txtEmpty = null!, txtNoFriendship = null!;

    public override void Refresh()
    {
        if (_parent.SelectedPet is not { } kind)
        {
            RefreshEmpty();
            return;
        }

        // The selected kind need not be owned. Without an owned pet the record is null and the
        // gauge stands at 0.
        var record = OwnedPet?.TPet;
        int reached = kind.GetPetFriendlyStep();
        txtEmpty.SetActive(false);
        panelFriendly.SetActive(true);
        heading.Show(kind);
        // petFriendlyValue is the full mark of the gauge, so 0 means a kind without friendship:
        // the text appears and the feeding parts go.
        txtNoFriendship.SetActive(kind.petFriendlyValue < 1);
        panelFeeding.SetActive(kind.petFriendlyValue > 0);
        objFriendlyFormPanel.SetActive(kind.petFriendlyValue > 0);
        objFriendlyGauge.Show(kind.id, "Popup_PetFriendly_F".L(reached), record?.friendly ?? 0, kind.petFriendlyValue);
        ShowFoods(feedCells, PetRule.GetFriendlyMaterials(record, kind).Select(static food => (food.id, food.count)), Feed);
        foreach (var (index, cell) in rewardCells.Index())
        {
            // Steps count from 1, so cell 0 shows step 1. Being declared inside the loop, step
            // keeps its own value in each cell's click handler.
            int step = index + 1;
            var reward = kind.PetFriendlyStepData.GetValueOrDefault(step)?.Reward;
            if (cell.SetActiveReturn(reward != null))
            {
                cell.Show(step, reward!, reached >= step, PetRule.HasTakenReward(record, step),
                    () => Describe(reward!.id, reward.count), () => Shell.Click(() => GetFriendlyReward(step)));
            }
        }
    }

    public void RefreshEmpty()
    {
        txtEmpty.SetActive(true);
        panelFriendly.SetActive(false);
    }

    public void GiveFriendlyMaterial(long itemDataID)
    {
        if (OwnedPet is not { } pet)
            return;
        // Read before sending, because the gain shown later is the difference between this and the
        // updated value.
        int old = pet.TPet.friendly;
        if (old >= pet.ResPet.petFriendlyValue)
        {
            Shell.HandleCommonStatus(StatusCode.ALREADY_FULL_PET_FRIENDLY);
        }
        else if (MyPlayer.Get()?.GetBagItemByDataID(ItemIDs.GAME_BAG, itemDataID, withSealed: true) == null)
        {
            Shell.HandleCommonStatus(StatusCode.NOT_ENOUGH_ITEM);
        }
        else
        {
            Send(new UseItemPetFriendly { use_data_id = itemDataID, pet_id = pet.PetID }, _ =>
            {
                // The selection may have changed before the reply, and the gain must not appear on
                // another pet's gauge.
                if (IsShowing(pet))
                    ShowGaugeEffect(old, pet.TPet.friendly, pet.ResPet.petFriendlyValue);
            }, static reply => MyPlayer.Get()?.UpdateMyPet(reply.pet));
        }
    }

    public void GetFriendlyReward(int rewardStep)
    {
        // The order picks the message: a step not yet reached is reported before one already
        // taken.
        if (OwnedPet is not { } pet)
            RefreshEmpty();
        else if (pet.ResPet.GetPetFriendlyStep() < rewardStep)
            Shell.HandleCommonStatus(StatusCode.NOT_ENOUGH_REWARD_CONDITION);
        else if (PetRule.HasTakenReward(pet.TPet, rewardStep))
            Shell.HandleCommonStatus(StatusCode.ALREADY_GOT_REWARD);
        else
            Send(new GetPetFriendlyReward { pet_id = pet.PetID, reward_step = rewardStep }, _ => Announce(pet, rewardStep), _ =>
            {
                // The reply's content is not used here; the step is marked on the local record,
                // and the event then tells listeners that the pet changed.
                PetRule.MarkRewardTaken(pet.TPet, rewardStep);
                Shell.DispatchEvent(GameEventType.MY_PET_UPDATED, pet.PetID);
            });
    }

    public void ShowGaugeEffect(int oldFriendly, int newFriendly, int maxFriendly)
    {
        string text = $"{"Popup_PetFriendly".L()} +{newFriendly - oldFriendly}";
        // Going from 30 to 45 of 90 shows +15 and starts at 0.33. The cast avoids integer
        // division, and a maximum of 0 is skipped because it cannot be divided by.
        if (maxFriendly > 0)
            objFriendlyGauge.ShowGain(text, (float)oldFriendly / maxFriendly);
    }

    void Feed(long itemDataID, int cellIndex)
    {
        GiveFriendlyMaterial(itemDataID);
        // Sound and event follow the click at once and do not wait for the reply.
        Shell.PlaySE("sfx_pet_feed_1");
        Shell.DispatchEvent(GameEventType.TOUCH_PET_FRIENDLY_FEED, cellIndex);
    }

    static void Announce(MyPet pet, int step)
    {
        // The indexer throws for an unknown step, so step must exist in PetFriendlyStepData. The
        // reward cells meet this, as they show just the steps that have a reward.
        if (pet.ResPet.PetFriendlyStepData[step].Reward is { } gift && ResourceItem.Get(gift.id) is { } kind)
            Shell.ShowToast("Center_GotItem".L(NotationRule.ItemNotation(kind.id, gift.count)), kind.sprite.Get());
    }
}
