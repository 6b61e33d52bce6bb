namespace Quorvan.Tests;

/// <summary>The local store without its sheet and ration: it says OK at once, or whatever and whenever the test wants.</summary>
public sealed class TestStore : LocalAppStore
{
    private readonly Queue<TaskCompletionSource<bool>> orders = new();

    public TestStore() => Stage.Provide<IAppStore>(this);

    /// <summary>Orders wait for <see cref="Answer"/> or <see cref="Fail"/>.</summary>
    public bool IsSlow { get; set; }

    public void Answer(bool isPaid) => orders.Dequeue().SetResult(isPaid);

    public void Fail() => orders.Dequeue().SetException(new RequestFailedException("The till is stuck."));

    public override bool IsInStock(ShopData product) => true;

    protected override Task<bool> AskAsync(ShopData product)
    {
        if (!IsSlow)
            return Task.FromResult(true);

        orders.Enqueue(new TaskCompletionSource<bool>());
        return orders.Last().Task;
    }
}
