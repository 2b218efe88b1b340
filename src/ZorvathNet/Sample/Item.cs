namespace ZorvathNet.Sample;

/// <summary>A row of a list that can be switched on and off, and stands for a number.</summary>
public sealed class Item : Component
{
    [Saved] private Toggle m_Toggle = null!;
    [Saved] private Label m_Label = null!;

    /// <summary>Raised for the player's clicks only.</summary>
    public event Action? OnSelectedChanged;

    public int Value { get; set; } = -1;

    public string Name { get => m_Label.Text; set => m_Label.Text = value; }

    public bool Selected { get => m_Toggle.IsOn; set => m_Toggle.SetSilently(value); }

    protected override void OnCreated() => m_Toggle.Changed.Add(_ => OnSelectedChanged?.Invoke());
}
