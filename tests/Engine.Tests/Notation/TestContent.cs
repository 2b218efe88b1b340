using System.Runtime.CompilerServices;
using Rendmark.Engine.Notation;

namespace Rendmark.Engine.Tests.Notation;

internal static class TestContent
{
    /// <summary>Lets content name the classes of these tests.</summary>
    [ModuleInitializer]
    internal static void Register() => ContentTypes.Register(typeof(TestContent).Assembly);
}
