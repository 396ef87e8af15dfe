using ZKMatch3Base;

namespace Match3Base;

/// <summary>A bar of booster buttons. It tells the controller what is selected.</summary>
public interface IBoosterView
{
    void Init(Match3BoosterController controller, Match3Context context, ICanSelectBooster? canSelectBooster);
}

public interface IInGameBoosterButton
{
    Match3BoosterBase Booster { get; }
    void ForceDeselect();
}

/// <summary>May forbid boosters while it shows something else.</summary>
public interface ICanSelectBooster
{
    bool CanSelectBooster(Match3BoosterBase booster);
}
