/*
 * Fills a sample of the rank badge with first place.
 */
namespace Orvane;

sealed class RankBadgeSample : Sample<RankBadge>
{
    protected override void Fill(RankBadge badge) => badge.Show(1);
}
