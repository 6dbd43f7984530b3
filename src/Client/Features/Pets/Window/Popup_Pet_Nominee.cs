/*
 * Lists the offered pets and lets the player exchange one for rubies or accept it. The cells call
 * ShowChange or ShowDecide, which ask first; on consent, Change or Decide checks the nominee again
 * and sends the request. The reply updates the player's nominees, and then either an animation or
 * a toast shows the outcome.
 */
using static Orvane.Popup_Alert.TargetButton;

namespace Orvane;

/// <summary>The pets that are on offer, to change or to accept.</summary>
public sealed class Popup_Pet_Nominee : PetPage
{
    readonly Label txtTip = null!;
    readonly UIScrollList nomineeList = null!;

    public override void Refresh()
    {
        if (_parent is not { IsOpen: true } || MyPlayer.Get() is not { } player)
            return;
        txtTip.Text = "Popup_Pet_Nominee_Tip".L();
        // Ascending by the sum of both values, so of two offers with the same until_at the one
        // with the smaller count comes first.
        var sorted = player.GetAllTPetNominees().OrderBy(static nominee => nominee.until_at + nominee.count).ToList();
        // The callback keeps this sorted list, so each Refresh has to set it again. An index past
        // the end should reach the cell as null, which it draws blank.
        nomineeList.SetCallback((index, cell) => cell.Get<Popup_Pet_Nominee_Cell>()!.Refresh(this, sorted.GetSafe(index)));
        nomineeList.RefreshByDataCount(sorted.Count);
    }

    public void ShowTooltip(ResourceItem pet) => Describe(pet.id);

    public void ShowChange(TPetNominee? nominee)
    {
        if (KindOf(nominee) is not { } pet)
            return;
        var question = Question("Change_Pet", "Do_you_want_to_Change_Pet", "Popup_Pet_Nominee_Change", () => Change(nominee));
        string address = "Url_PetItemGachaRatingInfo_Live".L();
        // A negative cost leaves the question without a price, while 0 is still shown as one.
        if (CostOf(pet, nominee!) is >= 0 and var cost)
            question.SetPrice(Currency.RUBY, cost, showRatioInfo: address != "", address: address);
    }

    public void Change(TPetNominee? nominee)
    {
        // Tested again although ShowChange has done so, since this is public and runs later, when
        // the question is accepted.
        if (KindOf(nominee) is not { } pet)
            Shell.HandleCommonStatus(StatusCode.BAD_REQUEST);
        else if (MyPlayer.Get()?.GetCurrency(Currency.RUBY) < CostOf(pet, nominee!))
            Shell.HandleCommonStatus(StatusCode.NOT_ENOUGH_CASH_MONEY);
        else
            Send(
                new ChangePet { nomineeID = nominee!.id }, reply => Reveal(pet, reply.nominee),
                static reply => MyPlayer.Get()?.UpdateTPetNominee(reply.nominee));
    }

    public void ShowDecide(TPetNominee? nominee) =>
        Question("Popup_PetConfirn_Title", "Popup_PetConfirn_Desc", "Popup_Pet_Nominee_Decide", () => Decide(nominee));

    public void Decide(TPetNominee? nominee)
    {
        // An absent nominee or an unknown pet is refused here, which is why nominee can be used
        // without a null test below.
        if (KindOf(nominee) == null)
            Shell.HandleCommonStatus(StatusCode.BAD_REQUEST);
        else
            Send(
                new DecidePet { nomineeID = nominee!.id }, reply => Announce(reply.pet_data_id),
                _ => MyPlayer.Get()?.RemoveTPetNominee(nominee.id));
    }

    static ResourceItem? KindOf(TPetNominee? nominee) => nominee == null ? null : ResourceItem.Get(nominee.pet_data_id);

    /// <summary>
    /// The price depends on the pet's lowest grade and on the nominee's count, so it can differ
    /// from one change to the next.
    /// </summary>
    static int CostOf(ResourceItem pet, TPetNominee nominee) =>
        GameData.PET!.Get_PET_CHANGE_RUBY_COSTS(pet.minGrade, nominee.count);

    static Popup_Alert Question(string titleKey, string textKey, string deed, Action onOK) =>
        Shell.ShowQuestionOnTop(textKey.L(), onOK).SetDeed(deed).SetTitle(titleKey.L());

    /// <summary>What was paid for is stored at once, but drawn only after the animation.</summary>
    void Reveal(ResourceItem former, TPetNominee? changed)
    {
        if (changed == null)
            return;
        Result.Get_PetSummon()?.Play(new Result_PetSummon.Data
        {
            gachaID = GameData.PET!.Get_CHANGE_GACHA_IDS(former.petType, former.minGrade),
            tpets = [ToNetwork.GetFakeTPet(changed.pet_data_id)],
            onClick = Refresh,
        });
    }

    void Announce(long petID)
    {
        // The window may be gone when the reply comes. The toast is separate from it, and is
        // skipped if the player's data does not hold the pet.
        _parent.OrNull()?.Refresh();
        if (MyPlayer.Get()?.GetMyPet(petID)?.ResPet is { } pet)
            Shell.ShowToast(ItemRule.GetToastText(pet, 1), pet.sprite.Get());
    }
}
