using System.Collections.Frozen;
using System.Reflection;

namespace Orvane.Practice;

/// <summary>
/// Marks a static method that returns a <see langword="long"/>; achievements name it in their "Goal". It takes what it needs of
/// the <see cref="Player"/> and the <see cref="ResourceAchievement"/>. If it also takes a kind of <see cref="ProgressEvent"/>,
/// it says how much that event adds; if not, it measures how things stand, and the highest standing counts.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
sealed class GoalAttribute : Attribute;

/// <summary>What moves an achievement: a marked method, or else the progress event of that name, each counting as one.</summary>
sealed class Goal
{
    static readonly FrozenDictionary<string, Goal> all = FindAll();

    readonly MethodInvoker? method;
    readonly Type[] parameters;

    Goal(MethodInfo marked)
    {
        method = MethodInvoker.Create(marked);
        parameters = [.. marked.GetParameters().Select(parameter => parameter.ParameterType)];
        Counted = Array.Find(parameters, IsEvent);
    }

    Goal(Type counted)
    {
        parameters = [];
        Counted = counted;
    }

    /// <summary>The kind of progress event; null for a measure.</summary>
    public Type? Counted { get; }

    /// <summary>Null for an achievement that a feature completes by itself.</summary>
    /// <exception cref="InvalidDataException">It names a goal that does not exist.</exception>
    public static Goal? Of(ResourceAchievement data)
    {
        if (data.goal.Length > 0)
            return all.GetValueOrDefault(data.goal) ?? throw new InvalidDataException($"{data}: no goal is named {data.goal}.");
        if (data.ContainsTag(ResourceTag.KILL_UNIT))
            return all[nameof(CommonGoals.Killed)];
        return data.ContainsTag(ResourceTag.CONNECTING_TIME) ? all[nameof(CommonGoals.TimeOnline)] : null;
    }

    public long WorthFor(Player player, ResourceAchievement data, ProgressEvent? progress)
    {
        object?[] offered = [player, data, progress];
        object?[] arguments = Array.ConvertAll(parameters, type => Array.Find(offered, type.IsInstanceOfType));
        return method == null ? 1 : (long)method.Invoke(null, arguments.AsSpan())!;
    }

    static bool IsEvent(Type type) => type.IsAssignableTo(typeof(ProgressEvent));

    static FrozenDictionary<string, Goal> FindAll()
    {
        var goals = Dispatcher.MethodsWith<GoalAttribute>().ToDictionary(method => method.Name, method => new Goal(method));
        foreach (var type in FeatureAssemblies.All.SelectMany(assembly => assembly.GetTypes()).Where(IsEvent))
            goals.TryAdd(type.Name, new(type));
        return goals.ToFrozenDictionary();
    }
}
