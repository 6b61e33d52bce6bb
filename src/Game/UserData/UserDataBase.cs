namespace Quorvan;

/// <summary>
/// One of the player's saved records. In a record and its parts, the public fields are the file format: they are saved under their
/// names, misspelt or not, so never rename one. Properties and private fields are not saved. A new instance is a new game.
/// </summary>
public abstract class UserDataBase
{
    /// <summary>Rebuilds what is not saved, after every load. It may rely on the records before it in the key table only.</summary>
    public virtual void Init()
    {
    }
}
