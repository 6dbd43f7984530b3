namespace Orvane.Content.Art;

/// <summary>
/// Marks a static property that lists art for the builder: <c>Prop[]</c>, <c>Dictionary&lt;string, EffectSheet&gt;</c> by name,
/// or <c>Dictionary&lt;string, Func&lt;Canvas&gt;&gt;</c> by path.
/// </summary>
[AttributeUsage(AttributeTargets.Property)]
sealed class InCatalogAttribute : Attribute;
