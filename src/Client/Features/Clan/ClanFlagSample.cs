/*
 * Shows a flag with fixed ids and opaque colours, needing no clan.
 */
namespace Orvane;

sealed class ClanFlagSample : Sample<ClanFlag>
{
    protected override void Fill(ClanFlag screen) =>
        screen.SetFlag(new TClan { flag_id = 1, emblem_id = 2, flag_color = 0xFF7F2333, emblem_color = 0xFFF3C34F });
}
