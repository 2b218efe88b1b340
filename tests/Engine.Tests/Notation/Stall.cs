/*
 * Supplies the component, records and enums that the notation tests fill from XML. Its handler
 * methods leave their traces in Heard and Greeted, where the tests read what the signals have
 * called.
 */
using Rendmark.Engine.Scenes;
using Rendmark.Engine.Values;

namespace Rendmark.Engine.Tests.Notation;

/// <summary>A component with every kind of field that a scene can fill.</summary>
public sealed class Stall : Component
{
    /// <summary>
    /// A private field that content fills through the attribute "keeper", thanks to Saved.
    /// </summary>
    [Saved] private Keeper? _keeper;
    public bool Open = true;
    public Mood Mood;
    public Season Season;
    public Cell Corner;
    public Color Tint;
    public string[] Tools = [];
    public List<Ware> Wares = [];
    public Ware? Best;
    /// <summary>
    /// Starts at a value other than zero, so a test can tell an untouched field from a cleared one.
    /// </summary>
    public int Untouched = 7;
    public Signal Rung = new();
    public Signal Opened = new();
    public Signal<int> Paid = new();

    [NotSaved] public int Heard;
    [NotSaved] public Keeper? Greeted;

    public Keeper? Keeper => _keeper;

    public void Hear() => Heard++;
    public void HearMany(int times) => Heard += times;
    public void Greet(Keeper keeper) => Greeted = keeper;
}

public sealed class Keeper : Component;

public class Ware
{
    public string Label = "";
    public int Price;
}

public sealed class RareWare : Ware
{
    public Ware? Next;
}

/// <summary>
/// The values are separate bits, so content may join several words; Season below takes just one.
/// </summary>
[Flags]
public enum Mood { Calm = 0, Busy = 1, Loud = 2 }

public enum Season { Summer, Winter }
