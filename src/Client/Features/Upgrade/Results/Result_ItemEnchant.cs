/*
 * Lays a seal effect over each enchant row that got a new option, then clears the stage and
 * announces the end. CoPlayResult checks the data and starts the routine, which chooses the rows
 * by the type of enchant and leaves each seal to Stamp. The seals start together, and a single
 * wait covers them all.
 */
using System.Collections;

namespace Orvane;

/// <summary>Stamps a seal on each row of the enchant tab whose option is new; the better the option, the brighter.</summary>
public sealed class Result_ItemEnchant : Result_Base
{
    const int HoldFrames = 60, SealFrames = 90;

    public sealed class Data : IResultData
    {
        public EnchantType type;
        public TItem? titem;

        /// <summary>The effects take over its scale.</summary>
        public UIRect? rtSize;

        public List<Popup_Advance.Option>? options;
        public Popup_Advance.Option? specialOption;
    }

    protected override IEnumerator CoPlayResult(IResultData? playData)
    {
        // Without the item or either kind of row nothing plays, and ENCHANT_END is not raised from
        // here.
        if (playData is Data { titem: not null, options: not null, specialOption: not null } data)
            yield return CoPlayEnchantEffect(data.type, data.titem, data.rtSize, data.options, data.specialOption);
    }

    static void Stamp(Popup_Advance.Option row, TItemOption? option, UIRect? rtSize)
    {
        // A null option is how the caller passes over a row. The row itself may be gone by now.
        if (option == null || !row.gameObject.Exists())
            return;
        // Effect names count from 1 and grades from 0, so grade 2 plays "UI_Effect_seal_03".
        var seal = Effects.PlayEffect(
            $"UI_Effect_seal_0{option.grade + 1}", row.gameObject, localScale: rtSize?.Object.LocalScale ?? default,
            framesTotal: SealFrames, alignment: UIEffectManager.EffectAlignment.TOP);
        seal?.EffectObject?.GetInChildren<SealEffect>()?.Cover(row.gameObject.Rect.Size);
    }

    IEnumerator CoPlayEnchantEffect(
        EnchantType type, TItem titem, UIRect? rtSize, List<Popup_Advance.Option> options, Popup_Advance.Option specialOption)
    {
        try
        {
            RaiseVeil(isDark: false);
            if (type == EnchantType.YELLOWDRAGON)
            {
                // This type stamps the special option's row and no other.
                Stamp(specialOption, titem.special_option, rtSize);
            }
            else
            {
                // Pairs rows with options by position and stops at the shorter list. Fixed and
                // disabled rows get null, and so no seal.
                foreach (var (row, option) in options.Zip(EnchantOffer.RowsOf(titem).Take(EnchantOffer.BaseOptions)))
                    Stamp(row, row.GetFixed() || row.gs_showDisabled ? null : option, rtSize);
            }
            yield return WaitFrame(HoldFrames, canSkip: false);
        }
        finally
        {
            // Runs even if the animation breaks off, so that those who wait for ENCHANT_END are
            // not left waiting.
            ClearStage();
            Shell.DispatchEvent(GameEventType.ENCHANT_END);
        }
    }
}
