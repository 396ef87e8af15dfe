namespace Engine;

/// <summary>How a screen of the kit comes and goes. What it returns isn't playing yet.</summary>
public interface IScreenMotion
{
    Sequence Open();
    Sequence Close();
}
