using System.Text.Json;
using ZKQuorl.Services;

namespace Framework.Tests.Services;

/// <summary>A store that answers when it's told. It forgets a payment only when the game has finished it, and nothing when the game dies.</summary>
sealed class Till(string? file = null) : IStore
{
    public List<StorePurchase> Open { get; init; } = file is not null && File.Exists(file) ? JsonSerializer.Deserialize<List<StorePurchase>>(File.ReadAllText(file))! : [];
    /// <summary>What players want to pay for.</summary>
    public List<string> Asked { get; } = [];
    public event Action<StorePurchase>? Purchased;
    public event Action<string, StoreFailure>? Failed;
    public event Action? Finishing;
    public bool IsSilent { get; set; }
    public void Connect(IReadOnlyCollection<string> storeIds, Action<bool> done)
    {
        if (IsSilent) return;
        done(true);
        foreach (var purchase in Open.ToList()) Purchased?.Invoke(purchase);
    }
    public StorePrice? PriceOf(string storeId) => new("$1.99", 1.99f, "USD");
    public void Buy(string storeId) => Asked.Add(storeId);
    public void Pay(StorePurchase purchase)
    {
        Open.Add(purchase);
        Write();
        Tell(purchase);
    }
    public void Tell(StorePurchase purchase) => Purchased?.Invoke(purchase);
    public void Refuse(string storeId, StoreFailure why) => Failed?.Invoke(storeId, why);
    public void Restore(Action<bool> done) => done(true);
    public bool IsSubscribed(string storeId) => false;
    public void Finish(StorePurchase purchase)
    {
        Finishing?.Invoke();
        Open.Remove(purchase);
        Write();
    }

    void Write()
    {
        if (file is null) return;
        File.WriteAllText(file + ".new", JsonSerializer.Serialize(Open));
        File.Move(file + ".new", file, overwrite: true);
    }
}
