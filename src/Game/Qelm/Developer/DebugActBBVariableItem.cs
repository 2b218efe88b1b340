/*
 * Shows one variable as a row and turns what is entered back into a value of the right type.
 * SetUpChoice must run first: it stores the variable's act, name and kind, and switches on the one
 * input that fits. OnInputCompleted later reads that input and passes the value to the stored
 * delegate.
 */
namespace Orvik.Qelm.Developer;

/// <summary>One variable of an act, with the input that fits its value.</summary>
public sealed class DebugActBBVariableItem : Component
{
    public Label VariableActText = null!;
    public Label VariableTypeText = null!;
    public Label VariableNameText = null!;
    public DropDown VariableDropdownInput = null!;
    public TextField VariableStringInput = null!;
    public TextField VariableIntInput = null!;
    public Toggle VariableBoolInput = null!;

    /// <summary>
    /// Null until SetUpChoice has run; input that completes before then is dropped.
    /// </summary>
    private DebugBlackboardVariableChanged? _bbVariableChange;
    private BlackboardValueType _bbVariableType;
    private string _bbVariableName = "";
    private int _bbVariableAct;

    /// <param name="bbDropdownValues">The choices for a text. Without any it is typed.</param>
    public void SetUpChoice(string variableName, object? variableValue, int variableAct, DebugActBBVariableType bbVariableType,
        BlackboardValueType bbValueType, List<string> bbDropdownValues, DebugBlackboardVariableChanged bbDelegate)
    {
        (_bbVariableName, _bbVariableAct, _bbVariableType, _bbVariableChange) = (variableName, variableAct, bbValueType, bbDelegate);
        Object.Name = $"{(Act)variableAct} {variableName}";
        VariableNameText.Text = variableName;
        VariableActText.Text = ((Act)variableAct).ToString();
        VariableTypeText.Text = bbVariableType.ToString();

        // The choices count only for a text. An int or bool keeps its own input even if its name
        // brought a list of choices.
        bool isText = bbValueType == BlackboardValueType.String;
        VariableDropdownInput.Object.IsSwitchedOn = isText && bbDropdownValues.Count > 0;
        VariableStringInput.Object.IsSwitchedOn = isText && bbDropdownValues.Count == 0;
        VariableIntInput.Object.IsSwitchedOn = bbValueType == BlackboardValueType.Int;
        VariableBoolInput.Object.IsSwitchedOn = bbValueType == BlackboardValueType.Bool;

        // The invariant culture matches the one ReadInput parses with. A null value becomes an
        // empty text.
        string text = Convert.ToString(variableValue, CultureInfo.InvariantCulture) ?? "";
        VariableDropdownInput.Fill(bbDropdownValues);
        // A text that is not among the choices gives the index -1.
        VariableDropdownInput.SetSilently(bbDropdownValues.IndexOf(text));
        (isText ? VariableStringInput : VariableIntInput).SetSilently(text);
        // Null, or a value that is not a bool, shows as off.
        VariableBoolInput.SetSilently(variableValue is true);
    }

    public void OnInputCompleted() => _bbVariableChange?.Invoke(_bbVariableAct, _bbVariableName, ReadInput(), updateActOnly: false);

    /// <summary>
    /// The boxed result has the type of the variable. "-7" gives -7, while an empty field, "1.5" or
    /// "3000000000", which is too large for an int, gives 0. For a text, a filled dropdown goes
    /// before the typed field, the same choice that SetUpChoice made.
    /// </summary>
    private object ReadInput() => _bbVariableType switch
    {
        BlackboardValueType.Int => int.TryParse(VariableIntInput.Text, CultureInfo.InvariantCulture, out int number) ? number : 0,
        BlackboardValueType.Bool => VariableBoolInput.IsOn,
        _ => VariableDropdownInput.Lines.Count > 0 ? VariableDropdownInput.Caption : VariableStringInput.Text,
    };
}
