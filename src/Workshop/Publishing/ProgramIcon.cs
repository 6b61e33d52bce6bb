namespace Quorvan.Workshop;

/// <summary>The lantern as an icon file, which the program for Windows carries: the Explorer shows nothing else of it.</summary>
public static class ProgramIcon
{
    public const string Usage = "icon OUT.ico";

    private const int HeaderBytes = 6, EntryBytes = 16;

    private static readonly int[] Sizes = [16, 24, 32, 48, 64, 256];

    public static int Run(string file)
    {
        var lantern = new AppIcon().Paint().Single().Drawing;
        byte[][] pictures = Array.ConvertAll(Sizes, size => ContactSheet.Png(lantern.FittedTo(new Area(0, 0, size, size)), size, size));

        // The list of sizes gives the side of the largest as 0.
        using var icon = new BinaryWriter(File.Create(file));
        icon.Write([0, 0, 1, 0, (byte)Sizes.Length, 0]);
        int start = HeaderBytes + EntryBytes * Sizes.Length;
        foreach (var (side, picture) in Sizes.Zip(pictures))
        {
            icon.Write([(byte)side, (byte)side, 0, 0, 1, 0, 32, 0]);
            icon.Write(picture.Length);
            icon.Write(start);
            start += picture.Length;
        }

        Array.ForEach(pictures, icon.Write);
        return 0;
    }
}
