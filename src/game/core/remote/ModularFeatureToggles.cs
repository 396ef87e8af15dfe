namespace Lunvik.Core;

/// <summary>Parts of the display that can be switched off from outside. What isn't named is on.</summary>
public class ModularFeatureToggles
{
    public Dictionary<string, bool> ModularFeatureToggle = [];
}
