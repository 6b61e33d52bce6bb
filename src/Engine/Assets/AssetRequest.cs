/*
 * Carries a request for an asset to its end. Deliver has Resolve settle the outcome and run the
 * arrival callback, then tells the listeners of OnEnded. The fetch runs only inside Resolve, so
 * nothing is read or built when the request is made.
 */
namespace Quorvan.Engine;

public enum AssetOutcome { Pending, Arrived, Failed, OwnerGone }

/// <summary>One request for an asset, to wait for or to hear the end of.</summary>
public abstract class AssetRequest : IWaitable
{
    private Action<AssetOutcome>? ended;

    private protected AssetRequest(string key, Node requester)
    {
        Key = key;
        Requester = requester;
    }

    public string Key { get; }
    public AssetOutcome Outcome { get; private protected set; }
    public bool IsDone => Outcome != AssetOutcome.Pending;

    /// <summary>
    /// Assets.Deliver compares it with the current frame: a request made in frame 10 ends in frame
    /// 11 at the earliest.
    /// </summary>
    internal long Frame { get; } = Clock.Frame;

    /// <summary>The request ends with it.</summary>
    internal Node Requester { get; }

    /// <summary>Hears every end, after the arrival callback if there was one. Give back locks and reservations here.</summary>
    public AssetRequest OnEnded(Action<AssetOutcome> listener)
    {
        // The listeners are called just once, so one that comes after the end must be answered
        // here.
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

internal sealed class AssetRequest<T>(string key, Node parent, Node? owner, Func<T?> fetch, Action<T>? onArrived)
    : AssetRequest(key, owner ?? parent)
    where T : class
{
    private protected override void Resolve()
    {
        // Checked before the fetch, so that nothing is built under a dead parent.
        if (!parent.IsAlive() || !Requester.IsAlive())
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
            Log.Error($"Could not load '{Key}': {failure.Message}", Requester);
            return;
        }

        // Set before the callback, which thus sees a finished request, and outside the try, so its
        // failure is not taken for a failed load.
        Outcome = AssetOutcome.Arrived;
        Log.Guard(onArrived, asset, Requester);
    }
}
