namespace Quorvan.Workshop;

/// <summary>The instruments of instruments.json, by name.</summary>
public sealed class Orchestra : Dictionary<string, Instrument>
{
    public Instrument Get(string name) =>
        this.GetValueOrDefault(name) ?? throw new SoundMistake($"\"{name}\"", $"there is no instrument '{name}'");
}
