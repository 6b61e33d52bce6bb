namespace Quorvan.Workshop;

/// <summary>Contributes figures. The build finds every such class by itself.</summary>
public abstract class FigurePainter : IPainter
{
    public abstract IEnumerable<Figure> Figures();

    public virtual IEnumerable<Picture> Paint() => Figures().SelectMany(figure => figure.Pictures());
}
