using System.Collections;
using System.Diagnostics;
using System.Reflection;
using Rendmark.Game.Tests.Play;

namespace Rendmark.Game.Tests;

/// <summary>What tests run in a process of its own: the real program, and work that gets killed.</summary>
public static class ChildProgram
{
    /// <summary>The first argument names a public static method. A routine plays the real program.</summary>
    public static int Main(string[] args)
    {
        if (args.Length == 0) return 0;
        MethodInfo job = Find(args[0]);
        if (job.ReturnType == typeof(IEnumerator)) return RealGame.Run((IEnumerator)job.Invoke(null, null)!, args[1..]);
        job.Invoke(null, args[1..]);
        return 0;
    }

    /// <summary>Starts a job whose output the test can read.</summary>
    public static Process Start(Action<string> job, string argument) => Process.Start(
        new ProcessStartInfo("dotnet", [typeof(ChildProgram).Assembly.Location, GetName(job), argument])
        {
            RedirectStandardOutput = true,
        })!;

    public static MethodInfo Find(string name)
    {
        int dot = name.LastIndexOf('.');
        return typeof(ChildProgram).Assembly.GetType(name[..dot])!.GetMethod(name[(dot + 1)..])!;
    }

    public static string GetName(Delegate job) => $"{job.Method.DeclaringType!.FullName}.{job.Method.Name}";
}
