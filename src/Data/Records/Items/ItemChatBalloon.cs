/*
 * Reads a balloon's style from an item's node when it is constructed. The pictures are one
 * background, one tail, four borders and four corners, each from a child element of its own and
 * nullable, so whoever draws the balloon must allow for missing pieces. The piece classes share
 * the sprite through Piece, and tail and corners add an offset on both axes through PlacedPiece.
 */
namespace Orvane;

/// <summary>The style of a speech balloon: a colour and up to ten pictures.</summary>
public sealed class ItemChatBalloon(SmartXmlNode node)
{
    /// <summary>
    /// Kept apart from the colour, whose own alpha is always 1; 0.8 applies where the table gives
    /// none.
    /// </summary>
    public readonly float chatBalloonAlpha = node.GetChildFloat("ChatBalloonAlpha", 0.8f);
    public readonly Color chatBalloonColor = node.GetChild("ChatBalloonColor") is { } color ? ReadColor(color) : Color.Black;
    public readonly ChatBalloon_Background? chatBalloon_Background = node.GetChild("ChatBalloon_Background", Background);
    public readonly ChatBalloon_Tail? chatBalloon_Tail = node.GetChild("ChatBalloon_Tail", e => new ChatBalloon_Tail(e));
    public readonly ChatBalloon_Border? chatBalloon_Up = node.GetChild("ChatBalloon_Up", Border);
    public readonly ChatBalloon_Border? chatBalloon_Down = node.GetChild("ChatBalloon_Down", Border);
    public readonly ChatBalloon_Border? chatBalloon_Left = node.GetChild("ChatBalloon_Left", Border);
    public readonly ChatBalloon_Border? chatBalloon_Right = node.GetChild("ChatBalloon_Right", Border);
    public readonly ChatBalloon_Corner? chatBalloon_LeftUp = node.GetChild("ChatBalloon_LeftUp", Corner);
    public readonly ChatBalloon_Corner? chatBalloon_LeftDown = node.GetChild("ChatBalloon_LeftDown", Corner);
    public readonly ChatBalloon_Corner? chatBalloon_RightUp = node.GetChild("ChatBalloon_RightUp", Corner);
    public readonly ChatBalloon_Corner? chatBalloon_RightDown = node.GetChild("ChatBalloon_RightDown", Corner);

    /// <summary>
    /// Channels are written as 0 to 255 and scaled to 0 to 1. The divisor must stay a float: 128 /
    /// 255f is about 0.502, whereas whole-number division would give 0.
    /// </summary>
    static Color ReadColor(TXMLElement e) =>
        new(e.GetAttributeInt("R") / 255f, e.GetAttributeInt("G") / 255f, e.GetAttributeInt("B") / 255f, 1);

    static ChatBalloon_Background Background(TXMLElement element) => new(element);

    static ChatBalloon_Border Border(TXMLElement element) => new(element);

    static ChatBalloon_Corner Corner(TXMLElement element) => new(element);

    public abstract class Piece(TXMLElement element)
    {
        public readonly LazyLoad<Sprite> sprite = new(element.GetAttributeText("Sprite"));
    }

    /// <summary>
    /// A piece that is shifted on both axes; a border has a single offset instead.
    /// </summary>
    public abstract class PlacedPiece(TXMLElement element) : Piece(element)
    {
        public readonly float offsetX = element.GetAttributeFloat("OffsetX");
        public readonly float offsetY = element.GetAttributeFloat("OffsetY");
    }

    public sealed class ChatBalloon_Background(TXMLElement element) : Piece(element)
    {
        public readonly Vector4 inset = element.GetAttributeVector("Inset");
    }

    public sealed class ChatBalloon_Border(TXMLElement element) : Piece(element)
    {
        /// <summary>
        /// Only two components are read, unlike the background's four, and the vector is then
        /// narrowed to match.
        /// </summary>
        public readonly Vector2 inset = element.GetAttributeVector("Inset", size: 2).AsVector2();
        public readonly float offset = element.GetAttributeFloat("Offset");
    }

    public sealed class ChatBalloon_Tail(TXMLElement element) : PlacedPiece(element);

    public sealed class ChatBalloon_Corner(TXMLElement element) : PlacedPiece(element);
}
