/*
 * Hands out floating damage and healing numbers from pools that work in two ways. A damage number
 * is popped off a stack of free ones and comes back through the Return method that matches its
 * Get, which UIDamageObject calls itself when its time is up. Healing numbers have no return: Show
 * searches the list of those made for a hidden one. A pool with nothing to spare makes a new
 * number, so it grows to what the busiest moment needed.
 */
namespace Orvane;

/// <summary>Keeps the numbers of damage and healing that float over units, so that a busy fight makes no new ones.</summary>
public sealed class Panel_TextObjects : Component
{
    const int ReadyDamageNumbers = 5, ReadyHealingNumbers = 2;
    const float HealingHeight = 60;

    readonly Template Obj_DamageLocal = null!, Obj_Damage = null!, Obj_Hp = null!, Obj_Mp = null!;

    /// <summary>Only the free ones.</summary>
    readonly Stack<UIDamageObject> uIDamageObjects = [], uIDamageLocalObjects = [];

    /// <summary>All that were made; one is free while it is hidden.</summary>
    readonly List<HealingNumber> healingHpObjects = [], healingMpObjects = [];

    public UIDamageObject GetUIDamageObject() => Take(uIDamageObjects, Obj_Damage);

    public UIDamageObject GetUIDamageLocalObject() => Take(uIDamageLocalObjects, Obj_DamageLocal);

    public void ReturnUIDamageObject(UIDamageObject uIDamageObject) => Return(uIDamageObjects, uIDamageObject);

    public void ReturnUIDamageLocalObject(UIDamageObject uIDamageObject) => Return(uIDamageLocalObjects, uIDamageObject);

    public HealingNumber GetHealingHpObject(Vector2 position, int amount) => Show(healingHpObjects, Obj_Hp, position, amount);

    public HealingNumber GetHealingMpObject(Vector2 position, int amount) => Show(healingMpObjects, Obj_Mp, position, amount);

    protected override void OnCreated()
    {
        for (int i = 0; i < ReadyDamageNumbers; i++)
        {
            uIDamageObjects.Push(Make<UIDamageObject>(Obj_Damage));
            uIDamageLocalObjects.Push(Make<UIDamageObject>(Obj_DamageLocal));
        }

        for (int i = 0; i < ReadyHealingNumbers; i++)
        {
            healingHpObjects.Add(Make<HealingNumber>(Obj_Hp));
            healingMpObjects.Add(Make<HealingNumber>(Obj_Mp));
        }
    }

    /// <summary>
    /// The stack does not look for duplicates, so a number must come back once for each Take;
    /// pushed twice, it would be handed out for two hits at once.
    /// </summary>
    static void Return(Stack<UIDamageObject> free, UIDamageObject number)
    {
        number.Disable();
        free.Push(number);
    }

    UIDamageObject Take(Stack<UIDamageObject> free, Template template)
    {
        // Only one spare is tried. If it has been destroyed, it is dropped and a new number takes
        // its place.
        var number = free.TryPop(out var spare) && spare.Exists() ? spare : Make<UIDamageObject>(template);
        number.Init();
        return number;
    }

    HealingNumber Show(List<HealingNumber> made, Template template, Vector2 position, int amount)
    {
        // Destroyed numbers go first, so that the search below does not pick one or read its
        // Object.
        made.RemoveAll(static number => !number.Exists());
        if (made.Find(static number => !number.Object.ActiveSelf) is not { } free)
        {
            free = Make<HealingNumber>(template);
            made.Add(free);
        }

        free.Show(position + new Vector2(0, HealingHeight), amount);
        return free;
    }

    T Make<T>(Template template) where T : Component
    {
        // Made inactive, which marks a healing number as free, while a damage number stays hidden
        // until Init.
        var number = template.Create<T>(Object, active: false);
        number.Object.SetLayerDeep(UnitUI.OverheadLayer);
        return number;
    }
}
