namespace Quorvan.Engine;

public enum AssetOutcome { Pending, Arrived, Failed, OwnerGone }

/// <summary>One request for an asset, to wait for or to hear the end of.</summary>
public abstract class AssetRequest : IWaitable
{
    private Action<AssetOutcome>? ended;

    private protected AssetRequest(string key) => Key = key;

    public string Key { get; }
    public AssetOutcome Outcome { get; private protected set; }
    public bool IsDone => Outcome != AssetOutcome.Pending;

    internal long Frame { get; } = Clock.Frame;

    /// <summary>Hears every end, after the arrival callback if there was one. Give back locks and reservations here.</summary>
    public AssetRequest OnEnded(Action<AssetOutcome> listener)
    {
        if (IsDone)
            listener(Outcome);
        else
            ended += listener;
        return this;
    }

    public override string ToString() => $"{Key}: {Outcome}";

    internal void Deliver()
    {
        Resolve();
        Log.Guard(ended, Outcome);
    }

    private protected abstract void Resolve();
}

internal sealed class AssetRequest<T>(string key, Node parent, Node? owner, Func<T?> fetch, Action<T>? onArrived) : AssetRequest(key)
    where T : class
{
    private protected override void Resolve()
    {
        var requester = owner ?? parent;
        if (!parent.IsAlive() || !requester.IsAlive())
        {
            Outcome = AssetOutcome.OwnerGone;
            return;
        }

        T asset;
        try
        {
            asset = fetch() ?? throw new FileNotFoundException("nothing is shipped under this key");
        }
        catch (Exception failure)
        {
            Outcome = AssetOutcome.Failed;
            Log.Error($"Could not load '{Key}': {failure.Message}", requester);
            return;
        }

        Outcome = AssetOutcome.Arrived;
        Log.Guard(onArrived, asset, requester);
    }
}
