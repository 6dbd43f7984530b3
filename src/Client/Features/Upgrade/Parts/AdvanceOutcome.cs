/*
 * Turns a status and an item's two states into a verdict, for upgrades and promotions alike.
 * ShowUpgrade and ShowPromotion each compare the status with their one code of success, and let
 * ShowVerdict set the shared labels and switch to their own set of rows. They then fill those rows
 * and hand the stages before and after to the StatChanges list.
 */
namespace Orvane;

/// <summary>What came of an upgrade or a promotion: the verdict, the item, and its values before and after.</summary>
public sealed class AdvanceOutcome : Component
{
    readonly Label txtResult = null!, txtGradeChange = null!, beforeGrade = null!, afterGrade = null!, txtName = null!;
    readonly SceneObject grades = null!, gradeArrow = null!;
    readonly Thumb icon = null!;
    readonly DurabilityPips pips = null!;
    readonly StatChanges optionList = null!;

    /// <param name="kind">Used when an item's game data is missing.</param>
    public void ShowUpgrade(TItem? before, TItem after, int status, ResourceItem? kind = null)
    {
        // Any other status counts as a failure.
        bool isSuccess = status == StatusCode.SUCCESS_UPGRADED;
        ShowVerdict(isSuccess ? "Success_Upgrade" : "Fail_Upgrade", isSuccess, after, isUpgrade: true);
        // Goes by the levels and not by the verdict, so a failure that takes the item from 4 to 3
        // is reported as a change too.
        txtGradeChange.Text = before == null || before.level == after.level
            ? "None_Change_Upgrade".L()
            : "Change_Upgrade_F".L(before.level, after.level);
        txtGradeChange.Ink = isSuccess ? "warn" : "quiet";
        pips.Show(after, before);
        // Without a state from before, the item is compared with itself, and changesOnly then
        // hides the second values.
        optionList.Show(ItemStage.Of(before ?? after, kind), ItemStage.Of(after, kind), changesOnly: true);

        // The fanfare is for a success; a failure has had its own sound.
        Shell.PlaySE(isSuccess ? "sfx_ui_result_1" : "sfx_ui_result_3");
    }

    /// <inheritdoc cref="ShowUpgrade"/>
    public void ShowPromotion(TItem? before, TItem after, int status, ResourceItem? kind = null)
    {
        bool isSuccess = status == StatusCode.SUCCESS_PROMOTED;
        ShowVerdict(isSuccess ? "Success_Promote" : "Fail_Promote", isSuccess, after, isUpgrade: false);
        beforeGrade.ShowGrade(ItemRule.GetGrade(before ?? after));
        afterGrade.ShowGrade(ItemRule.GetGrade(after));
        // After a failure only the first grade is left, without an arrow.
        afterGrade.SetActive(isSuccess);
        gradeArrow.SetActive(isSuccess);
        // A null second stage makes the list show the old values alone when the promotion failed.
        optionList.Show(
            ItemStage.Of(before ?? after, kind), isSuccess ? ItemStage.Of(after, kind) : null,
            changesOnly: true, withUpgrades: true);
    }

    /// <summary>
    /// Both kinds of outcome share this component, so each call shows one kind's rows and hides the
    /// other's.
    /// </summary>
    void ShowVerdict(string key, bool isSuccess, TItem item, bool isUpgrade)
    {
        txtResult.Text = key.L();
        txtResult.Ink = isSuccess ? "text" : "bad";
        txtGradeChange.SetActive(isUpgrade);
        pips.SetActive(isUpgrade);
        grades.SetActive(!isUpgrade);
        txtName.Text = ItemRule.GetName(item.data_id);
        txtName.Ink = ItemLooks.InkOfGrade(ItemRule.GetGrade(item));
        icon.ShowSubject(item, mine: true);
    }
}
