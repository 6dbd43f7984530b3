/*
 * Shows one option of the enchant tab and holds the toggle that keeps it. SetOption redraws the
 * row for an option and a scroll and decides whether it can be kept; the popup then reads GetFixed
 * to build its flag. A changed toggle refreshes the popup, since the number of kept rows goes into
 * the offer.
 */
namespace Orvane;

public sealed partial class Popup_Advance
{
    /// <summary>A row of the enchant tab: one option of the item, and for a base option the toggle that keeps it.</summary>
    public sealed class Option
    {
        public readonly SceneObject gameObject;

        readonly int _index;
        readonly Label txtGrade, txtStat, txtValue, txtName;
        readonly SceneObject rectZodiac, txtDisable;
        readonly Toggle tglFix;
        /// <summary>
        /// Set by SetOption alone, so GetFixed is false until the row has been filled once.
        /// </summary>
        bool canBeKept;

        internal Option(Popup_Advance popup, SceneObject row, int index)
        {
            gameObject = row;
            _index = index;
            txtGrade = row.Get<Label>("Grade")!;
            txtStat = row.Get<Label>("Stat")!;
            txtValue = row.Get<Label>("Value")!;
            txtName = row.Get<Label>("Placeholder")!;
            rectZodiac = row.Find("Zodiac")!;
            txtDisable = row.Find("Untouched")!;
            tglFix = row.Get<Toggle>("Fix")!;
            tglFix.Changed = _ =>
            {
                popup.PlayClick();
                popup.RefreshInfo();
                Shell.DispatchEvent(GameEventType.TOUCH_ENCHANT_OPTION);
            };
        }

        /// <summary>The chosen scroll does not change this row.</summary>
        public bool gs_showDisabled { get; private set; } = true;

        /// <summary>
        /// The toggle may still be on under a scroll that does not allow keeping, so its state
        /// alone is not enough.
        /// </summary>
        public bool GetFixed() => canBeKept && tglFix.On;

        internal void Release() => tglFix.SetSilently(false);

        internal void SetOption(TItemOption? option, ResourceItem? scroll)
        {
            var type = ItemRule.GetEnchantType(scroll);
            // An option whose data_id has no resource is drawn like an empty row.
            bool isKnown = option != null && ResourceOption.Get(option.data_id) != null;
            bool isSpecial = _index == EnchantOffer.BaseOptions;
            gs_showDisabled = !EnchantOffer.Changes(scroll, _index);
            gameObject.Get<CanvasGroup>()!.Opacity = gs_showDisabled ? 0.6f : 1;
            txtDisable.SetActive(gs_showDisabled && type != EnchantType.ZODIAC);

            txtName.SetActive(!isKnown);
            txtName.Text = $"Popup_Advance_Option_{_index}".L();
            txtName.Ink = isSpecial ? ItemLooks.InkOfGrade(ItemGrade.MYTH) : "quiet";
            txtStat.SetActive(isKnown);
            // Base rows show their value unless the scroll is a YELLOWDRAGON one; the special row
            // shows it only then.
            txtValue.SetActive(isKnown && isSpecial == (type == EnchantType.YELLOWDRAGON));
            txtGrade.SetActive(isKnown && !option!.is_zodiac_enchant);
            rectZodiac.SetActive(isKnown && option!.is_zodiac_enchant);
            if (isKnown)
            {
                txtGrade.ShowGrade(option!.grade);
                txtStat.Text = ResourceOption.GetName(option.data_id, Job.NONE);
                txtValue.Text = $"+{option.value.ToMoneyNum()}";
            }

            canBeKept = isKnown && !gs_showDisabled && EnchantOffer.AllowsKeeping(type);
            // Switched off so that the next option to fill this row does not start out as kept.
            if (!isKnown)
                Release();
            tglFix.SetActive(canBeKept);
            // Needs canBeKept and the toggle to be settled, as GetFixed reads both. The key ends
            // in True or False.
            tglFix.Text = $"Popup_Advance_Enchant_Fix_{GetFixed()}".L();
        }
    }
}
