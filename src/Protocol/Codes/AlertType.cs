/*
 * Plain int constants, so a received number compares without a cast, and one that is not listed
 * here raises no error by itself. The numbers have gaps (2, 4, 5, 9, 10, 17, 20 and 21), so they
 * do not follow from the position in the list, and a loop or table over the range must allow for
 * holes.
 */
namespace Orvane.Wire;

/// <summary>The kinds of alert that a server sends, alone or with a refusal.</summary>
public abstract class AlertType
{
    public const int NORMAL = 0;
    public const int INVITE_CLAN = 1;
    public const int INVITE_ROOM = 3;
    public const int YES_NO = 6;
    public const int INPUT = 7;
    public const int NOTICE = 8;
    public const int REQUEST = 11;
    public const int BUY_ITEM = 12;
    public const int FOUND_ITEM = 13;
    public const int INACTIVE_REWARD = 14;
    public const int MINI_ALERT = 15;
    public const int CONNECT_SNS = 16;
    public const int DAY_CONTINUED_2 = 18;
    public const int INVITE_PARTY = 19;
    public const int BANNED = 22;
    public const int EVENT_DAY_CONTINUED = 23;
    public const int DEAD_RESPAWN = 24;
    public const int MAPALERT_BOSS = 25;
    public const int VOTE_KICK_PARTY = 26;
    public const int FAILED_QUEST_TIME = 27;
    public const int GET_ITEM = 28;
    public const int VOTE_PARTY_RETRY_GAME = 29;
    public const int VOTE_PARTY_SIMPLE = 30;
    public const int KILLED_MESSAGE = 31;
    public const int JOIN_QUEST_FIELD = 32;
    public const int JOIN_TO_PARTY_MASTER = 33;
    public const int REQUEST_JOIN_PARTY = 34;
    public const int VOTE_PARTY_ENTER_GAME = 35;
    public const int INVITE_HOUSING_FIELD = 36;
}
