namespace Match3Base;

/// <summary>An effect that tells when it begins and when it's over.</summary>
public interface IBasicFX
{
    void OnFxBegin(Action callback);
    void OnFxComplete(Action callback);
}
