namespace Orvane;

/// <summary>The lines that the player has the character say by itself when something happens to it.</summary>
public sealed partial class ChatMacroSettings
{
    public enum TYPE { HP, MP, DEBUFF, DEAD, HPMP_SKILL, BUFF, NONE }

    const int SlotCount = 10;
    const float PauseSeconds = 5;

    public MacroSettings[] arrMacroSettings { get; private set; } =
        [.. Enumerable.Range(0, SlotCount).Select(_ => new MacroSettings())];

    static float Now => (float)Time.Unscaled;

    /// <summary>The macros of the character that is being played.</summary>
    public static ChatMacroSettings Get() => Stage.Local<Loaded>().Settings ??= Load();

    public static void Clear() => Stage.Local<Loaded>().Settings = null;

    public static bool HasThreshold(TYPE type) => type is TYPE.HP or TYPE.MP;

    /// <summary>The player's own text, or else the default one.</summary>
    public string GetMessage(int index) =>
        arrMacroSettings[index].strMsg is { Length: > 0 } own ? own : FormattableString.Invariant($"ChatMacros_{index}").L();

    /// <summary>The slot's condition in words.</summary>
    public string GetStringByIndex(int index)
    {
        var slot = arrMacroSettings[index];
        string key = FormattableString.Invariant($"Chat_Macro_Setting_{(int)slot.type}");
        return HasThreshold(slot.type) ? key.L(slot.value) : key.L();
    }

    /// <summary>Looks at a new record of the player's unit.</summary>
    public void CheckEvent(TUnit unit)
    {
        if (!ChatClient.Get().IsLogined || Panel_Tutorials.IsRunning)
            return;
        for (int index = 0; index < arrMacroSettings.Length; index++)
        {
            if (arrMacroSettings[index].Fires(unit, Now))
                SubmitMacroChatMessage(index);
        }
    }

    /// <summary>Handles healing only; the other conditions are read from the unit's record.</summary>
    public void CheckEvent(TYPE type)
    {
        if (type != TYPE.HPMP_SKILL || !ChatClient.Get().IsLogined)
            return;
        foreach (var (index, slot) in arrMacroSettings.Index())
        {
            if (slot.type != type || slot.IsPausing(Now))
                continue;
            slot.fEventTime_at = Now;
            SubmitMacroChatMessage(index);
        }
    }

    internal void SubmitMacroChatMessage(int index) =>
        Panel_Chat.Get()?.SubmitChat(ChatMessageType.LOCAL, GetMessage(index), forceNormal: false, isFromPopupChat: false);

    /// <summary>One macro.</summary>
    public sealed class MacroSettings
    {
        public TYPE type = TYPE.NONE;

        /// <summary>The threshold in percent, or how many buffs or debuffs there were at the last look.</summary>
        public int value;

        public string? strMsg;

        /// <summary>The condition has been false since the macro last fired, so that it can fire again.</summary>
        public bool IsReady = true;

        public float fEventTime_at;

        public bool IsPausing(float now) => now < fEventTime_at + PauseSeconds;

        /// <summary>Takes note of the unit's state, and says whether the text is to be said now.</summary>
        public bool Fires(TUnit unit, float now)
        {
            if (IsPausing(now) || (unit.dead && type != TYPE.DEAD))
                return false;

            bool fires = type switch
            {
                TYPE.HP => Begins(value * 0.01f * unit.maxHP >= unit.hp),
                TYPE.MP => Begins(value * 0.01f * unit.maxMP >= unit.mp),
                TYPE.DEAD => Begins(unit.dead),
                TYPE.DEBUFF => Rises(unit, ResourceBuff.Type.DEBUFF),
                TYPE.BUFF => Rises(unit, ResourceBuff.Type.BUFF),
                _ => false,
            };
            if (fires)
                fEventTime_at = now;
            return fires;
        }

        bool Begins(bool holds)
        {
            bool begins = holds && IsReady;
            IsReady = !holds;
            return begins;
        }

        bool Rises(TUnit unit, ResourceBuff.Type kind)
        {
            int count = 0;
            foreach (var buff in unit.buff)
            {
                if (ResourceBuff.Get(buff.id)?.type == kind)
                    count++;
            }

            bool rises = count > value;
            value = count;
            IsReady = !rises;
            return rises;
        }
    }

    sealed class Loaded
    {
        public ChatMacroSettings? Settings;
    }
}
