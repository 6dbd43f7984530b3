/*
 * Shows the events of a battle room one at a time, three seconds each. Show adds a notice to the
 * open popup's queue, or opens the popup and starts it through Initialize. ShowNext takes notices
 * off the queue until Draw accepts one, then sets a timer that calls it again, and it hides the
 * popup once the queue is empty. Draw turns the notice's type into icons and words.
 */
using static Orvane.Popup_ZodiacBattleRoomNotify.NotifyType;

namespace Orvane;

/// <summary>Tells the fighters of a zodiac battle what happens in their room, one thing after the other.</summary>
public sealed class Popup_ZodiacBattleRoomNotify : UIPopup
{
    public enum NotifyType
    {
        /// <summary>
        /// The server's number is cast to this enum, so the order is part of the protocol. The
        /// three kills and the three respawns must also stay in the same order, since Draw
        /// subtracts the first of each group to get an index: KILL_WARLORD gives 5 - 3 = 2 and
        /// RESPAWN_WARLORD gives 8 - 6 = 2.
        /// </summary>
        NONE, UNSEAL_ZODIAC, SEAL_ZODIAC, KILL_RED_SIREN, KILL_BLUE_SIREM, KILL_WARLORD, RESPAWN_RED_SIREN, RESPAWN_BLUE_SIREN,
        RESPAWN_WARLORD,
    }

    const float MaxShowTime = 3;

    readonly Label txt_info = null!;
    readonly Image img_icon_0 = null!, img_icon_1 = null!;
    readonly Queue<NotifyZodiacBattleRoom> notifyQueue = [];

    public override PopupKind Kind => PopupKind.Notice;

    /// <summary>Shows it at once, or after those that came before it.</summary>
    public static void Show(NotifyZodiacBattleRoom notice)
    {
        if (Shell.GetPopup<Popup_ZodiacBattleRoomNotify>() is { } open)
            open.AddNotify(notice);
        else
            Shell.ShowPopup<Popup_ZodiacBattleRoomNotify>().Initialize(notice);
    }

    public void Initialize(NotifyZodiacBattleRoom l)
    {
        // Queued first, because ShowNext hides the popup when it finds the queue empty.
        AddNotify(l);
        ShowNext();
    }

    public void AddNotify(NotifyZodiacBattleRoom l) => notifyQueue.Enqueue(l);

    /// <summary>One of an unknown kind is passed over.</summary>
    void ShowNext()
    {
        while (notifyQueue.TryDequeue(out var notice))
        {
            if (!Draw(notice))
                continue;
            After(MaxShowTime, ShowNext);
            return;
        }
        Hide();
    }

    bool Draw(NotifyZodiacBattleRoom notice)
    {
        var shared = GlobalData.Get();
        var type = (NotifyType)notice.type;
        string nation = $"Hometown_{notice.nation}".L().InNight(ThemeInks.OfNation(notice.nation));
        // Nations and zodiacs are numbered from 1 and their icons from 0, hence the - 1 here and
        // below.
        var nationIcon = shared.GetNationIcon(notice.nation - 1);
        var (icon, second, words) = type switch
        {
            UNSEAL_ZODIAC => (shared.GetZodiacIcon(notice.zodiac - 1), nationIcon, (object[])[nation, ZodiacName()]),
            SEAL_ZODIAC => (shared.GetZodiacIcon(notice.zodiac - 1), null, [ZodiacName()]),
            KILL_RED_SIREN or KILL_BLUE_SIREM or KILL_WARLORD =>
                (shared.GetZodiacBattleUnitIcon(type - KILL_RED_SIREN), nationIcon, [nation, MonsterName(type - KILL_RED_SIREN)]),
            RESPAWN_RED_SIREN or RESPAWN_BLUE_SIREN or RESPAWN_WARLORD =>
                (shared.GetZodiacBattleUnitIcon(type - RESPAWN_RED_SIREN), null, [MonsterName(type - RESPAWN_RED_SIREN)]),
            _ => (null, null, []),
        };
        // No words marks an unknown type. Leaving before the labels and icons are touched lets
        // ShowNext go straight on to the next notice.
        if (words.Length == 0)
            return false;

        txt_info.Text = Fill(notice.key.L(), words);
        img_icon_0.Sprite = icon;
        img_icon_1.Sprite = second;
        img_icon_1.SetActive(second != null);
        return true;

        // The server sends the text's key, which may name a text with other placeholders.
        static string Fill(string text, object[] words)
        {
            try
            {
                // Format throws when the text asks for more words than there are, such as {1} in a
                // seal notice, which has one word. The text is then shown unfilled.
                return KoreanParticles.Settle(string.Format(text, words));
            }
            catch (FormatException)
            {
                return text;
            }
        }

        string ZodiacName() => $"Zodiac_{notice.zodiac}".L();

        static string MonsterName(int monster) => $"ZoidacBattle_Monster_{monster}".L();
    }
}
