namespace Lunvik.Core;

/// <summary>Whole numbers from one to another, both included.</summary>
public readonly record struct IntRange(int Min, int Max)
{
    public bool Contains(int value) => Min <= value && value <= Max;
}
