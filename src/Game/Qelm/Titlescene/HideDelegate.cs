namespace Orvik.Qelm.Titlescene;

/// <summary>What follows when a screen has gone, as a rule the next screen's <see cref="TitlesceneScreenTemplate.Show"/>.</summary>
public delegate void HideDelegate(bool tween);
