/*
 * Shows the reconnecting popup as it is, with no data filled in.
 */
namespace Orvane;

sealed class Popup_ReconnectingSample : Sample<Popup_Reconnecting>;
