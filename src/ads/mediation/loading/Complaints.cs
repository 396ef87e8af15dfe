namespace ZKQuorl.Ads.Mediation;

/// <summary>What fails again and again is said once, until it has gone well.</summary>
sealed class Complaints
{
    readonly HashSet<(object About, string Text)> said = [];

    public void Say(object about, string text)
    {
        if (said.Add((about, text))) this.LogError(text);
    }

    public void Forget(object about) => said.RemoveWhere(complaint => complaint.About.Equals(about));
}
