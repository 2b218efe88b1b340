/// <summary>The part of the way that is done after a part of the time. Both run from 0 to 1; some curves overshoot.</summary>
public delegate float Easer(float t);
