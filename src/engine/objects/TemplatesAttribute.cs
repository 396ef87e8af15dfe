namespace Engine;

/// <summary>Marks a function that gives the templates of a whole family, each with its own path.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class TemplatesAttribute : Attribute;
