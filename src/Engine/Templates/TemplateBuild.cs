/*
 * Turns a parsed template into live objects in one pass down the tree, followed by two passes over
 * what that pass collected. Fill attaches components, applies values and recurses through
 * AddChild, while Name enters each finished part in its scope and binds it to fields of the
 * objects around it. Settings that name parts or methods wait in a list until every name is known.
 * Create is called on the collected components last, when those references are set. Most failures
 * are reported at their source line and the build goes on.
 */
namespace Orvane.Engine;

/// <summary>One building of a template: objects and values first, then references between them, then the hooks.</summary>
sealed class TemplateBuild
{
    /// <summary>No screen is this deep; a template that includes itself is.</summary>
    const int Deepest = 64;

    /// <summary>
    /// Filled from the inside out: an element's components follow those of its included template
    /// and its children, and Create runs in this order.
    /// </summary>
    readonly List<Component> made = [];
    readonly List<(TemplateSetting Setting, SceneObject Target, Scope Scope)> references = [];

    public static SceneObject Run(Template template, SceneObject? parent, bool active, Component? owner = null)
    {
        var root = new SceneObject(template.Name == "" ? template.Root.ObjectName : template.Name, parent, active);
        var build = new TemplateBuild();
        // The owner becomes an outer scope with names of its own, so Bind can climb from the new
        // tree into the owner's fields.
        var around = owner == null ? null : new Scope(null, owner.Object, []);
        build.Fill(root, template.Root, new Scope(around, root, []), template.Root);
        if (around != null)
            Name(template.Root, root, around);
        // Runs after the whole tree is filled, so a setting may name an element written further
        // down. The try is inside the loop, so one bad reference doesn't stop the rest.
        foreach (var (setting, target, scope) in build.references)
        {
            try
            {
                Refer(setting, target, scope);
            }
            catch (Exception error)
            {
                setting.Source.Report($"{setting.Name}: {error.GetBaseException().Message}");
            }
        }

        // The caller's word holds over the markup's: a hidden row is copied in order to be shown.
        root.SetActive(active);
        foreach (var component in build.made)
            component.Create();
        root.SyncComponents();
        return root;
    }

    static void Refer(TemplateSetting setting, SceneObject target, Scope scope)
    {
        var owner = setting.ComponentOn(target);
        var member = setting.Member!;
        if (member.IsHandler)
        {
            if (FindHandler(target, member, setting.Text) is { } handler)
                member.Set(owner, handler);
            else
                setting.Source.Report($"Nothing around it has a method \"{setting.Text}\" that fits \"{setting.Name}\".");
            return;
        }

        // TryBind refuses a single-valued member that is already set, so it is emptied first and
        // the setting replaces what was bound by name. Lists and dictionaries keep their entries
        // and gain more. Two names for a single-valued member leave the first in place and report
        // the second.
        if (member.ItemType == member.Type)
            member.Set(owner, null);
        foreach (string name in TemplateValues.Split(setting.Text))
        {
            // A part named in the same file hides a library template of that name. The name also
            // serves as the dictionary key.
            object? part = scope.Names.GetValueOrDefault(name) ?? target.Markup!.Library.Find(name);
            if (part == null || !member.TryBind(owner, part, _ => name))
                setting.Source.Report($"{setting.Name}: there is no {member.ItemType.Name} \"{name}\".");
        }
    }

    /// <summary>Looks beyond the template too, so that a row which is built later still calls its screen.</summary>
    static Delegate? FindHandler(SceneObject? target, ClassMember member, string method)
    {
        for (; target != null; target = target.Parent)
        {
            foreach (var component in target.Components)
            {
                if (member.HandlerOn(component, method) is { } handler)
                    return handler;
            }
        }

        return null;
    }

    /// <summary>Gives a part to the nearest component around it that has a free field of that name and kind.</summary>
    static bool Bind(TemplateElement element, string field, object part, Scope? scope)
    {
        for (; scope != null; scope = scope.Outer)
        {
            foreach (var owner in scope.Owners)
            {
                if (ClassMember.Find(owner.GetType(), field) is { IsReference: true, IsEngineMember: false } member
                    && member.TryBind(owner, part, element.ReadKey))
                    return true;
            }
        }

        return false;
    }

    /// <returns>The object that takes the children of an element that includes this one.</returns>
    SceneObject? Fill(SceneObject target, TemplateElement element, Scope scope, TemplateElement outermost, bool inBox = false)
    {
        // The marks firstOwn and endOfOwn enclose only what this element attaches. If it adds two
        // components and its included template one more, the outer slice is 0..2 and the inner
        // 2..3.
        int firstOwn = target.Components.Length;
        foreach (var type in element.ComponentTypes)
        {
            if (target.Find(type) == null && Make(type, element.Source) is { } component)
                target.Attach(component);
        }

        int endOfOwn = target.Components.Length;
        SceneObject? holder = null;
        // The included root fills the same object, but its scope has no outer one and fresh names,
        // so its parts don't bind to fields around the including element. Values are applied once,
        // at the innermost level, from the outermost element, whose list puts included settings
        // first so that its own win.
        if (element.Included is { } included && scope.Depth <= Deepest)
            holder = Fill(target, included.Root, new Scope(null, target, [], scope.Depth + 1), outermost, inBox);
        else
            Settle(target, outermost, inBox);
        target.Markup = element;
        foreach (var link in element.Links)
            references.Add((link, target, scope));

        // If an included template marks a child as its slot, holder is that child's object and the
        // children written here go into it; with no slot they go into the target. A slot found
        // among the children replaces this one, and the last found wins.
        var slot = element.IsSlot ? holder ?? target : null;
        foreach (var child in element.Children)
            slot = AddChild(holder ?? target, child, scope) ?? slot;
        made.AddRange(target.Components[firstOwn..endOfOwn]);
        return slot ?? holder;
    }

    static Component? Make(Type type, SourceLine source)
    {
        try
        {
            return (Component)Activator.CreateInstance(type, nonPublic: true)!;
        }
        catch (Exception error)
        {
            source.Report($"A {type.Name} cannot be made: {error.GetBaseException().Message}");
            return null;
        }
    }

    /// <summary>
    /// Gives an object all its values, before it has children. Its box starts now, since theirs are placed by it.
    /// </summary>
    static void Settle(SceneObject target, TemplateElement element, bool inBox)
    {
        // A box attached here lies beyond endOfOwn, so it never enters the made list; its Create
        // call is the one at the end of this method.
        if ((inBox || element.IsUI) && target.Get<Box>() == null)
            target.Attach(new Box());
        var box = target.Get<Box>();
        box?.IsPlaced = !element.IsCanvas;
        foreach (var value in element.Values)
            value.Apply(target);
        // Must follow the values, because the form takes landscape values from the members as they
        // now stand.
        if (element.HasPortraitForm)
            target.Add<PortraitForm>().Learn(element.AllSettings);
        box?.Create();
    }

    SceneObject? AddChild(SceneObject parent, TemplateElement element, Scope scope)
    {
        // Children and inclusions both add one to the depth. The root has depth 0, so a parent at
        // 64 may still get children, and one at 65 may not.
        if (scope.Depth > Deepest)
        {
            element.Source.Report("The template includes itself.");
            return null;
        }

        if (element.Tag == "Template")
        {
            if (element.Inline != null)
                Name(element, element.Inline, scope);
            return null;
        }

        // A child with a name or fields is still built, since others may refer to it.
        if (element is { Name: null, Fields: [] } && parent.Get<IRepeater>() is { } repeater)
        {
            repeater.Repeat(element.AsTemplate);
            return null;
        }

        var child = new SceneObject(element.ObjectName, parent);
        // The child shares the names dictionary of its file but gets its own scope, so that its
        // descendants try its fields before those further out.
        var slot = Fill(
            child, element, new Scope(scope, child, scope.Names, scope.Depth + 1), element, inBox: parent.OwnBox != null);
        Name(element, child, scope);
        return element.HoldsSlot ? slot : null;
    }

    static void Name(TemplateElement element, object part, Scope scope)
    {
        try
        {
            if (element.Name is { } name)
            {
                // The first part to take a name keeps it. Bind's answer is ignored here because a
                // name needs no matching field, whereas each entry in Fields does and is reported
                // without one.
                scope.Names.TryAdd(name, part);
                Bind(element, name, part, scope);
            }

            foreach (string field in element.Fields)
            {
                if (!Bind(element, field, part, scope))
                    element.Source.Report($"Nothing around it has a field \"{field}\" that takes a {element.Tag}.");
            }
        }
        catch (FormatException error)
        {
            element.Source.Report($"key: {error.Message}");
        }
    }

    /// <summary>An object, the objects around it in the same file, and the names given in that file.</summary>
    sealed record Scope(Scope? Outer, SceneObject Object, Dictionary<string, object> Names, int Depth = 0)
    {
        /// <summary>The object's components that may have fields for parts.</summary>
        public Component[] Owners =>
            field ??= [.. Object.Components.ToArray().Where(static component => ClassMember.MayTakeParts(component.GetType()))];
    }
}
