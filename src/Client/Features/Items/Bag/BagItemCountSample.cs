/*
 * Previews 37 of 120 with the button, whose empty callback is needed because null would hide it.
 */
namespace Orvane;

sealed class BagItemCountSample : Sample<BagItemCount>
{
    protected override void Fill(BagItemCount screen) => screen.RefreshLimit(37, 120, showButton: true, () => { });
}
