namespace Orvik.Core;

/// <summary>Rounds a number up to a whole one.</summary>
public sealed class CeilToInt : ActionTask
{
    public Parameter<float> input = 0;
    [Output] public Parameter<int> result = new();

    public override string Info => $"{result} = Ceiling({input})";

    protected override void OnExecute()
    {
        result.Value = (int)MathF.Ceiling(input.Value);
        EndAction();
    }
}
