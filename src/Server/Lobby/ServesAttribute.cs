namespace Orvane.Practice;

/// <summary>
/// Marks a static method that takes a <see cref="WebRequest"/> and the server and returns a <see cref="WebReply"/>.
/// A path that ends in a slash takes all files of that folder.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
sealed class ServesAttribute(string path) : Attribute
{
    public string Path { get; } = path;
}
