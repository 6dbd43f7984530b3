namespace Orvane.Content.Art;

/// <summary>What a face shows in a gesture, whoever's it is.</summary>
enum Grimace { Own, Glad, Wink, Kiss, Shy, Ashamed, Cheeky, Shocked, Doubtful, Weary, Yawning, Cross, Weeping, Furious, Asleep }
