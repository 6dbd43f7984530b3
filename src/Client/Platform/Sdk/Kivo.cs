namespace Orvane;

/// <summary>
/// The publisher's platform service, as far as the game calls it. Every operation that takes an action answers through it:
/// in order, on the main thread, and never inside the call. Without another service it is the <see cref="LocalAccountService"/>.
/// </summary>
public abstract partial class Kivo
{
    readonly VKPKivoMainThread mainThread = new(Stage.Current);

    public static Kivo Instance => Stage.Local<Kivo>(static () => new LocalAccountService(Preferences.Current));

    /// <summary>Makes the service the one of this run. It has to come before the first use of <see cref="Instance"/>.</summary>
    public static void Use(Kivo service)
    {
        if (Stage.Local(() => service) != service)
            throw new InvalidOperationException("Another platform service is in use already.");
    }

    public abstract void EnterKivo(Action<VKPResult>? action);

    public abstract void Login(Action<VKPKivoLoginResult>? action);

    public abstract void GetUserInfo(Action<VKPKivoUserInfoResult>? action);

    public abstract void Logout(Action<VKPResult>? action);

    /// <summary>The account leaves this game for good.</summary>
    public abstract void UnregisterService(Action<VKPResult>? action);

    /// <summary>The account leaves the publisher for good.</summary>
    public abstract void UnregisterVarkelMembership(Action<VKPResult>? action);

    /// <summary>Offers to take back an account's leaving.</summary>
    public abstract void RecoverUser(Action<VKPKivoLoginResult>? action);

    /// <summary>Lets the player choose between two accounts that claim the same login.</summary>
    public abstract void ResolveAlreadyLoginedUser(Action<VKPKivoLoginResult>? action);

    /// <summary>Lets a guest link the account, or change to another.</summary>
    public abstract void ShowAccountMenu(Action<VKPKivoLoginResult>? action);

    public abstract void GetVarkelSN(bool useNative, Action<VKPKivoVarkelSNResult>? action);

    /// <returns>A <see cref="VPLoginType"/>.</returns>
    public abstract int GetLoginType();

    /// <summary>The code says that the stored login is no good any more.</summary>
    public abstract bool IsAuthCrashError(int code);

    public abstract string GetCountryLetterCode();

    public abstract VPLocale GetLocale();

    public abstract void SetLocale(VPLocale locale);

    /// <summary>May be called from any thread. A caller who gave no action is told nothing.</summary>
    protected void Answer<T>(Action<T>? action, T result)
    {
        if (action != null)
            mainThread.Execute(() => action(result));
    }

    /// <inheritdoc cref="Answer{T}"/>
    protected void Answer(Action? action)
    {
        if (action != null)
            mainThread.Execute(action);
    }
}
