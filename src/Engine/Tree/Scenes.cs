namespace Quorvan.Engine;

/// <summary>The loaded scenes. A scene is a layout instantiated at the top of the tree; what lies below it ends with it.</summary>
public sealed class Scenes
{
    private readonly Node root = Node.CreateRoot();
    private readonly Node lasting;

    public Scenes() => lasting = new Node("Lasting", root);

    public static Node Root => I.root;

    /// <summary>The parent of what survives every change of scene.</summary>
    public static Node Lasting => I.lasting;

    /// <summary>In the order of their arrival.</summary>
    public static IEnumerable<Node> Loaded => Root.Children.Where(scene => scene != Lasting);

    /// <summary>The scene that arrived last.</summary>
    public static Node Newest => Root.Children[^1];

    private static Scenes I => Stage.Service<Scenes>();

    /// <summary>Adds the scene to those already loaded.</summary>
    public static AssetRequest Load(string name) => Assets.Instantiate(name, Root);

    public static void Unload(string name) => Get(name)?.DestroyNow();

    public static Node? Get(string name) => Loaded.FirstOrDefault(scene => scene.Name == name);

    /// <summary>A shown node of that name in any scene.</summary>
    public static Node? Find(string name) => Root.FindBelow(name, node => node.IsActiveInHierarchy);

    /// <summary>The first shown component of a type in any scene. Walks the whole tree.</summary>
    public static T? Find<T>() where T : Component => Root.GetAllBelow<T>().Find(component => component.IsActive);

    /// <summary>For classes with one instance at a time: that instance, shown or not, from before its created hook. Cheap.</summary>
    public static T? Only<T>() where T : Component => (T?)Stage.Service<FrameHooks>().Newest(typeof(T)).IfAlive();
}
