namespace Orvane.Engine;

/// <summary>
/// Keeps objects that were given back, hidden, and hands them out again instead of building new ones. One that is taken again
/// is placed as its template says and gets <c>OnActivate</c> and <c>OnFirstActivate</c> again; the rest is its own to reset there.
/// </summary>
public sealed class TemplatePool
{
    readonly Dictionary<Template, Stack<Member>> spare = [];
    readonly List<Component> scratch = [];
    readonly SceneObject holder = new("Pool", active: false) { OutlivesScene = true };

    public static TemplatePool Shared => Stage.Local<TemplatePool>();

    public SceneObject Take(Template template, SceneObject? parent = null, bool active = true)
    {
        var stack = SpareOf(template);
        Member? member = null;
        while (!member.Exists() && stack.Count > 0)
            member = stack.Pop();
        if (!member.Exists())
            member = Make(template, parent);

        member.IsSpare = false;
        member.Object.SetParent(parent);
        member.PutInPlace();
        member.Object.SetActive(active);
        return member.Object;
    }

    /// <summary>Takes an object back; one that no pool made is destroyed instead.</summary>
    public void Return(SceneObject? used)
    {
        if (!used.Exists())
            return;
        if (used.Get<Member>() is not { } member)
        {
            used.SetActive(false);
            used.Destroy();
        }
        else if (!member.IsSpare)
        {
            CancelReturn(used);
            member.IsSpare = true;
            used.SetActive(false);
            used.SetParent(holder);
            foreach (var component in used.GetAllInChildren(scratch))
                component.Renew();
            scratch.Clear();
            SpareOf(member.Template).Push(member);
        }
    }

    public void ReturnAfter(SceneObject used, float seconds)
    {
        CancelReturn(used);
        if (used.Get<Member>() is { } member)
            member.Timer = used.Stage.Routines.Start(Routine.Delayed(seconds, () => Return(used)));
        else
            used.Destroy(seconds);
    }

    public void CancelReturn(SceneObject used) => used.Get<Member>()?.Timer?.Stop();

    /// <summary>Builds objects ahead of need, until so many are spare.</summary>
    public void Prepare(Template template, int count)
    {
        while (SpareOf(template).Count < count)
            Return(Make(template, holder).Object);
    }

    /// <summary>Destroys all that is spare.</summary>
    public void Clear()
    {
        spare.Clear();
        holder.DestroyChildren();
    }

    static Member Make(Template template, SceneObject? parent) =>
        template.Create(parent, active: false).Add(new Member(template));

    Stack<Member> SpareOf(Template template) => spare.TryGetValue(template, out var stack) ? stack : spare[template] = new();

    sealed class Member(Template template) : Component
    {
        Vector3 position;
        Vector2 scale, anchoredPosition;
        float rotation;

        public Template Template => template;

        public bool IsSpare { get; set; }

        public Routine? Timer { get; set; }

        public void PutInPlace()
        {
            Object.LocalPosition = position;
            Object.LocalRotation = rotation;
            Object.LocalScale = scale;
            if (Object.HasRect)
                Rect.AnchoredPosition = anchoredPosition;
        }

        protected override void OnCreated()
        {
            position = Object.LocalPosition;
            rotation = Object.LocalRotation;
            scale = Object.LocalScale;
            anchoredPosition = Object.HasRect ? Rect.AnchoredPosition : default;
        }
    }
}
