namespace ZorvathNet.UserInterface;

/// <summary>Gives the layout element on its object the sizes for the display mode.</summary>
public sealed class LayoutElementModifier : DisplayFollower
{
    public List<DisplayModeToLayoutElement> displayModeToLayoutElementParameters = [];

    protected override void Follow()
    {
        DisplayModeToLayoutElement values = Choose(displayModeToLayoutElementParameters);
        LayoutElement element = Get<LayoutElement>()!;
        (element.Ignore, element.LayoutPriority) = (values.ignoreLayout, values.layoutPriority);
        (element.MinSize, element.PreferredSize, element.FlexibleSize) = (values.minSize, values.preferredSize, values.flexibleSize);
    }

    public sealed class DisplayModeToLayoutElement : DisplayValues
    {
        public bool ignoreLayout;
        public Vector2 minSize = new(-1);
        public Vector2 preferredSize = new(-1);
        public Vector2 flexibleSize = new(-1);
        public int layoutPriority = 1;
    }
}
