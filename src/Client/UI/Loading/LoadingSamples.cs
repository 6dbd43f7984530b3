/*
 * Declares one sample per loading overlay; neither overlay needs data filled in.
 */
namespace Orvane;

sealed class Popup_LoadingSample : Sample<Popup_Loading>;

sealed class Popup_Loading_BlackSample : Sample<Popup_Loading_Black>;
