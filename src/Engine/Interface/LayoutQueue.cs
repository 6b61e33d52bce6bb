namespace Quorvan.Engine;

/// <summary>A component that sizes its node or arranges the node's children. A node has one at most.</summary>
internal interface ILayout
{
    void LayOut();
}

/// <summary>The nodes whose layout is out of date. Inner ones go first, so that a group sees the final sizes of its children.</summary>
internal sealed class LayoutQueue
{
    /// <summary>A width handed down and a height handed up take two rounds for each level; more than this never settles.</summary>
    private const int MostRounds = 32;

    private readonly List<Node> stale = [];
    private readonly List<(Node Node, int Level)> due = [];

    public void Add(Node node) => stale.Add(node);

    public void Run(Node branch)
    {
        for (int round = 0; round < MostRounds && TakeDue(branch); round++)
        {
            due.Sort(static (a, b) => b.Level - a.Level);
            foreach (var (node, _) in due)
            {
                // The flag stays up meanwhile: what a layout does to its own node and children is no news to it.
                if (node.IsAlive())
                    Log.Guard(static layout => layout.LayOut(), node.Layout!, node);
                node.IsLayoutStale = false;
            }
        }

        due.Clear();
    }

    private static int LevelOf(Node node) => node.Parent is null ? 0 : LevelOf(node.Parent) + 1;

    private bool TakeDue(Node branch)
    {
        due.Clear();
        int kept = 0;
        for (int i = 0; i < stale.Count; i++)
        {
            if (stale[i].IsWithin(branch))
                due.Add((stale[i], LevelOf(stale[i])));
            else
                stale[kept++] = stale[i];
        }

        stale.RemoveRange(kept, stale.Count - kept);
        return due.Count > 0;
    }
}
