namespace Quorvan.Engine;

/// <summary>The device of a stage without a window: it is whatever a test says, and remembers what it was asked to do.</summary>
public sealed class StandInDevice : IDevice
{
    public const int MostFelt = 100;

    public bool IsNetworkReachable { get; set; } = true;
    public bool OpensAddresses { get; set; } = true;
    public bool CanVibrate { get; set; }
    public string Clipboard { get; set; } = "";
    public float? BatteryLevel { get; set; }
    public string Model => "Stand-in";
    public string SystemName => "None";
    public string Language { get; set; } = "en";

    /// <summary>The pixels that are covered at each edge of the screen.</summary>
    public Edges Notches { get; set; }

    public List<string> Opened { get; } = [];

    /// <summary>The last <see cref="MostFelt"/> haptics and vibrations, oldest first: a simulated year asks for over 100,000.</summary>
    public List<string> Felt { get; } = [];

    public Rect SafeArea => new(new Vector2(Notches.Left, Notches.Bottom), Screen.Size - new Vector2(Notches.Right, Notches.Top));

    public bool Open(string address)
    {
        Opened.Add(address);
        return OpensAddresses;
    }

    public void PlayHaptic(string name) => Feel(name);

    public void Vibrate(long[] pattern, int repeat) => Feel($"{string.Join(' ', pattern)} from {repeat}");

    private void Feel(string what)
    {
        Felt.Add(what);
        if (Felt.Count > MostFelt)
            Felt.RemoveAt(0);
    }
}
