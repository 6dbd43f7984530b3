using System.Globalization;

namespace Orvane.Practice;

// What a feature does with a player whatever it is about: send, keep state, do something later.
sealed partial class Player
{
    readonly List<ServerTimer> timers = [];
    readonly Transients transients = [];

    /// <summary>Null while the client is not logged in to chat.</summary>
    public ChatSession? Chat { get; set; }

    public bool IsOnline => Session.Player == this;

    /// <summary>Null for a person.</summary>
    public Bot? Bot => Session.IsBot ? Server.Bots.Find(bot => bot.Character == Character) : null;

    public T State<T>() where T : CharacterState, new() => Character.State<T>();

    /// <summary>What a feature keeps until the player leaves.</summary>
    public T Transient<T>() where T : class, new() => transients.Get<T>();

    /// <summary>Sends it on the chat connection, if there is one.</summary>
    public void SendChat(IExtensible record) => Chat?.Send(record);

    /// <inheritdoc cref="Session.SendAfterReply"/>
    public void SendAfterReply(IExtensible record) => Session.SendAfterReply(record);

    /// <inheritdoc cref="Session.ReplyFirst"/>
    public void ReplyFirst()
    {
        Session.ReplyFirst();
        Chat?.ReplyFirst();
    }

    /// <summary>A text of the string tables in the player's language, its blanks filled with the values.</summary>
    public string Translate(string key, params object[] values)
    {
        string text = Server.Data.Translate(key, Language);
        return values.Length == 0 ? text : KoreanParticles.Settle(string.Format(CultureInfo.InvariantCulture, text, values));
    }

    /// <summary>The text of a <see cref="StatusCode"/>.</summary>
    public string Translate(int status) => Translate(ValueGrammar.Print(status));

    /// <summary>Shows a translated text as a passing notice.</summary>
    public void ShowToast(string key, params object[] values) => Send(new Toast { text = Translate(key, values) });

    /// <summary>Shows a translated text in large letters in the middle of the screen.</summary>
    public void ShowLabel(string key, params object[] values) =>
        Send(new SendCenterLabel { text = Translate(key, values), color = 0xFFFFFF });

    /// <summary>Puts the player anywhere, without asking whether it may be there.</summary>
    public void Teleport(Field field, Vector2 position)
    {
        if (field == Field)
            Place(position);
        else
            MoveTo(field, position);
    }

    /// <summary>A timer that is cancelled when the player leaves.</summary>
    public ServerTimer After(double seconds, Action action) => Own(Server.Timers.After(seconds, action));

    /// <inheritdoc cref="After"/>
    public ServerTimer Every(double seconds, Action action) => Own(Server.Timers.Every(seconds, action));

    [OnLogin]
    static void NoteVisit(Player player) => player.Character.Public.lastConnectedAt = (long)player.Server.Now;

    [OnLogout(Order = int.MinValue)]
    static void Release(Player player)
    {
        NoteVisit(player);
        player.timers.ForEach(timer => timer.Cancel());
        player.Chat?.End();
    }

    ServerTimer Own(ServerTimer timer)
    {
        timers.RemoveAll(earlier => !earlier.IsPending);
        timers.Add(timer);
        if (!IsOnline)
            timer.Cancel();
        return timer;
    }
}
