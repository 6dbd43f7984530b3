namespace Orvane.Practice;

/// <summary>The unsaved counterpart of <see cref="Sections"/>: one object of each type, made when it is first needed.</summary>
sealed class Transients : Dictionary<Type, object>
{
    public T Get<T>() where T : class, new() => (T)(this.GetValueOrDefault(typeof(T)) ?? (this[typeof(T)] = new T()));
}
