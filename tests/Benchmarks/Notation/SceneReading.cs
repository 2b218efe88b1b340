/*
 * Compares parsing a scene and building its objects with loading the same bytes into an XDocument.
 * The file is made once, in memory, so neither the disk nor the making of the text is timed.
 */
using System.Text;
using System.Xml.Linq;
using Rendmark.Engine.Notation;

namespace Rendmark.Benchmarks.Notation;

/// <summary>Players wait for each scene to be built: 12,000 elements, as the largest may have.</summary>
public sealed class SceneReading : SideBySide
{
    /// <summary>
    /// Holds 11 elements, so 1,100 rows and the Scene element make 12,101. The number replaces each
    /// {0}, which keeps the ids apart.
    /// </summary>
    private const string Row = """
        <Object id="row{0}" name="Row {0}" rect="left top 10 {0} 400 60">
          <OpacityGroup alpha="0.5"/>
          <Label id="count{0}" text="Number {0}" style="Strong" size="24" rect="left 72 0 140 48"/>
          <Button style="Button" rect="right 0 0 56 56"/>
          <Panel style="Slab" rect="fill 4 4 4 4"/>
          <Object rect="fill"><Label text="more"/></Object>
          <Panel style="Row" active="false"/>
          <Toggle/>
          <Object name="deep"><Panel style="Row"/></Object>
        </Object>
        """;

    private readonly byte[] _file = Encoding.UTF8.GetBytes(
        $"<Scene>{string.Concat(Enumerable.Range(0, 1100).Select(i => Row.Replace("{0}", i.ToString())))}</Scene>");

    protected override string Name => "a scene of 12,000 elements read and built";
    protected override string YardstickName => "XDocument.Load";
    protected override double Goal => 8;

    protected override void Work()
    {
        // A problem in the scene throws, so that a reading with faults can't count as a result.
        var reader = new ContentReader((_, _) => null, problem => throw new FormatException(problem.ToString()));
        reader.ReadObjects("scene", reader.Parse("scene", new MemoryStream(_file))!);
    }

    /// <summary>
    /// Line numbers are kept, which adds their cost to the yardstick.
    /// </summary>
    protected override void Yardstick() => XDocument.Load(new MemoryStream(_file), LoadOptions.SetLineInfo);
}
