namespace Marrowvale.Workbench.Shots;

/// <summary>An option of "shot" that adds to the picture or makes several of it. It acts only when it is given.</summary>
internal interface IShotOption
{
    Option Option { get; }

    /// <summary>Brings the staging to each moment worth a picture in turn, and yields its label.</summary>
    IEnumerable<string> Moments(Staging staging, ParseResult line) => [];

    /// <summary>Adds drawables under a node that is destroyed again after the picture.</summary>
    void Decorate(Staging staging, Node marks, ParseResult line) { }
}
