/*
 * The tickets run from 1 without a gap and LAST repeats the highest, so a further ticket must
 * raise LAST.
 */
namespace Orvane.Wire;

/// <summary>The values of <see cref="BuyChatTicket.ticket_type"/>.</summary>
public static class ChatTicketType
{
    public const int NONE = 0;
    public const int MEGAPHONE_TICKET = 1;
    public const int ADVERTISE_PARTY_TICKET = 2;
    public const int PUBLIC_ROOM_CREATE_TICKET = 3;
    public const int LAST = 3;
}
