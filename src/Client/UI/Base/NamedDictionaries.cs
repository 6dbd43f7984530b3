/*
 * Gives each pairing of key and value type a plain class name of its own, while all behaviour
 * comes from SerializableDictionary.
 */
namespace Orvane;

// Tables that templates fill: with parts through into="texts" key="Title", with values as colors="a: good, b: bad".

public sealed class StringTextDict : SerializableDictionary<string, Label>;

/// <summary>
/// Holds the same types as StringTextDict, but is a separate class, so neither can be assigned to
/// the other.
/// </summary>
public sealed class StringRichTextDict : SerializableDictionary<string, Label>;

public sealed class StringImageDict : SerializableDictionary<string, Image>;

public sealed class StringButtonDict : SerializableDictionary<string, Button>;

public sealed class StringInputDict : SerializableDictionary<string, InputField>;

public sealed class StringThumbDict : SerializableDictionary<string, Thumb>;

public sealed class StringGaugeDict : SerializableDictionary<string, UIGauge>;

public sealed class StringSceneObjectDict : SerializableDictionary<string, SceneObject>;

public sealed class StringRectTransformDict : SerializableDictionary<string, UIRect>;

/// <summary>
/// Values come back as plain objects, so readers must cast them.
/// </summary>
public sealed class StringObjectDict : SerializableDictionary<string, object>;

[Unused]
public sealed class StringSpriteDict : SerializableDictionary<string, Sprite>;

[Unused]
public sealed class StringColorDict : SerializableDictionary<string, Color>;

[Unused]
public sealed class IntSpriteDict : SerializableDictionary<int, Sprite>;

/// <summary>
/// A key is one UTF-16 unit, so a character that needs a surrogate pair cannot be one.
/// </summary>
[Unused]
public sealed class FontDictionary : SerializableDictionary<char, Sprite>;
