namespace Orvik.Qelm.Developer;

/// <summary>Hears of an edit. With <paramref name="updateActOnly"/> the value shows, but is not handed to the game.</summary>
public delegate void DebugBlackboardVariableChanged(int varAct, string varName, object varValue, bool updateActOnly);
