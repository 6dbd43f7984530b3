namespace Orvane;

/// <summary>How many failed upgrades an item can still take: a full heart for each, an empty one for each lost.</summary>
public sealed class DurabilityPips : Component
{
    /// <summary>Limits a number that comes from the server.</summary>
    const int MaxPips = 12;

    const float SwellSeconds = 0.2f, SettleSeconds = 0.4f, SwollenSize = 1.4f;

    ObjectPoolManager Pool => field ??= Get<ObjectPoolManager>()!;

    /// <param name="before">If it had another number left, the pip that was lost swells and empties.</param>
    public void Show(TItem? item, TItem? before = null)
    {
        Tween.StopAll(this);
        Pool.Clear();
        for (int i = 0; i < Math.Min(item?.up_durability_max ?? 0, MaxPips); i++)
        {
            var pip = Pool.CloneCell().Get<Image>()!;
            int left = item!.up_durability;
            pip.Object.LocalScale = Vector2.One;
            Draw(pip, i, before?.up_durability ?? left);
            if (before != null && before.up_durability != left)
                Change(pip, i, left);
        }
    }

    /// <summary>The last one is a warning, and turns the whole row red.</summary>
    static void Draw(Image pip, int index, int left)
    {
        pip.Icon = Symbol.Parse(index < left ? "heart-full" : "heart");
        pip.Ink = left == 1 ? "bad" : index < left ? "text" : "faint";
    }

    void Change(Image pip, int index, int left)
    {
        float size = index == left ? SwollenSize : 1;
        Tween.To(1, size, SwellSeconds, Scale).Eased(Ease.OutSine).On(this).OnComplete(() =>
        {
            Draw(pip, index, left);
            Tween.To(size, 1, SettleSeconds, Scale).Eased(Ease.OutSine).On(this);
        });

        void Scale(float factor) => pip.Object.LocalScale = new Vector2(factor);
    }
}
