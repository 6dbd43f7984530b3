namespace Orvane;

/// <summary>The ten pieces of a balloon's frame, which an <see cref="ItemChatBalloon"/> has pictures for.</summary>
[Unused]
public static class ChatBalloonIndex
{
    public const int BACKGROUND = 0, TAIL = 1;
    public const int LEFT_UP = 2, LEFT_DOWN = 3, RIGHT_UP = 4, RIGHT_DOWN = 5;
    public const int UP = 6, DOWN = 7, LEFT = 8, RIGHT = 9;
}
