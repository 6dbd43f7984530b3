/*
 * Keeps one UnitBuff per buff id and carries its effects over to the unit: an animation key and
 * reversed movement. RefreshBuffs takes a whole list and works through RemoveBuff and AddBuff.
 * Init clears the buffs before it swaps the unit, so the keys come off the old one.
 */
namespace Orvane;

// The buffs that are shown on the unit.
public sealed partial class UnitStarter
{
    readonly Dictionary<long, UnitBuff> _buffs = [];

    public bool HasBuff(long dataBuffID) => _buffs.ContainsKey(dataBuffID);

    public bool HasBuffByTag(ResourceTag tag)
    {
        foreach (var buff in _buffs.Values)
        {
            if (buff.resBuff.ContainsTag(tag))
                return true;
        }

        return false;
    }

    public List<UnitBuff> GetBuffs() => [.. _buffs.Values];

    /// <summary>Brings the shown buffs in line with the server's list.</summary>
    public void RefreshBuffs(List<TBuff> buffs)
    {
        // Removing inside the loop relies on current .NET, where Dictionary.Remove leaves a
        // running enumeration valid; adding would break it.
        foreach (long id in _buffs.Keys)
        {
            if (!buffs.Exists(buff => buff.id == id))
                RemoveBuff(id);
        }

        foreach (var buff in buffs)
            AddBuff(buff.id, buff.level);
    }

    public void AddBuff(long dataBuffID, int level)
    {
        // A buff that is already shown keeps its object and its level, even when the list brings
        // another level.
        if (unit == null || HasBuff(dataBuffID) || ResourceBuff.Get(dataBuffID) is not { } record)
            return;
        _buffs[dataBuffID] = new UnitBuff(unit, record, level);
        if (record.animationKey != "")
            unit.SetAnimationKey(record.animationKey, true);
        RefreshState();
    }

    public void RemoveBuff(long dataBuffID)
    {
        if (_buffs.Remove(dataBuffID, out var removed))
        {
            removed.Destroy();
            RefreshState();
        }

        // Buffs can share a key, so it goes off only when no remaining buff has it: of two with
        // one key, the first to leave changes nothing.
        if (ResourceBuff.Get(dataBuffID)?.animationKey is { Length: > 0 } key
            && !_buffs.Values.Any(buff => buff.resBuff.animationKey == key))
        {
            unit?.SetAnimationKey(key, false);
        }
    }

    /// <summary>For a new body, so that whoever is stunned stays down.</summary>
    public void ReapplyAnimationKeys()
    {
        foreach (var buff in _buffs.Values.Where(static buff => buff.resBuff.animationKey != ""))
            unit?.SetAnimationKey(buff.resBuff.animationKey, true);
    }

    /// <summary>
    /// Worked out from all the buffs, so one reversing buff may leave while another still holds.
    /// </summary>
    public void RefreshState() => unit?._moveReverse = HasBuffByTag(ResourceTag.MOVE_REVERSE);

    void ClearBuffs()
    {
        foreach (long id in _buffs.Keys)
            RemoveBuff(id);
    }
}
