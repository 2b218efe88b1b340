/*
 * Lights a mesh on the processor and packs the outcome into one number per vertex. Shade gathers
 * what holds for the whole mesh in a Job, then runs it at once or in parts on several threads; the
 * parts share only what they read, and each writes its own range of the result, which needs room
 * for all vertices. A vertex gets lamp, sky, ground, fire and shine added up in linear light,
 * fades into the darkness, and is then brought to screen colours.
 */
namespace Rendmark.Engine.World;

/// <summary>
/// Works out the finished colour of each vertex for machines that are too slow to do it for each pixel. It happens
/// only when a thing comes, moves or changes its colour, and looks like what the shader makes of the same light.
/// </summary>
internal static class VertexShading
{
    private const int VerticesInPart = 4096;

    /// <summary>Three bytes of colour, and one for the part of it that comes from fires and flickers with them.</summary>
    public static void Shade(MeshRenderer renderer, Mesh mesh, Surroundings room, uint[] result)
    {
        var job = new Job(renderer, mesh, room, result);
        int count = mesh.Vertices.Length;
        // Small meshes aren't worth the cost of threads. 10000 vertices make three parts, the last
        // from 8192 to 10000.
        if (count <= VerticesInPart) job.Run(0, count);
        else Parallel.For(0, (count + VerticesInPart - 1) / VerticesInPart,
            part => job.Run(part * VerticesInPart, Math.Min(count, (part + 1) * VerticesInPart)));
    }

    private sealed class Job(MeshRenderer renderer, Mesh mesh, Surroundings room, uint[] result)
    {
        private readonly MeshVertex[] _vertices = mesh.Vertices;
        /// <summary>
        /// Names the entry of the baked light for each vertex, so several may share one; without it
        /// a vertex uses its own index.
        /// </summary>
        private readonly int[]? _lightFrom = mesh.LightFrom;
        private readonly uint[]? _light = renderer.Light;
        private readonly Vector4 _place = BakedLight.At(renderer.Transform.Position);
        private readonly Matrix4x4 _toWorld = renderer.Transform.ToWorld;
        private readonly Vector3 _tint = Rgb(renderer.Color);
        private readonly Vector3 _lamp = room.Transform.Position;
        private readonly Vector3 _lampColor = Rgb(room.LampColor) * room.LampStrength;
        private readonly Vector3 _sky = Rgb(room.Sky) * room.SkyStrength;
        private readonly Vector3 _ground = Rgb(room.Ground) * room.GroundStrength;
        private readonly Vector3 _fire = Rgb(room.Fire) * room.FireStrength;
        /// <summary>
        /// Squared like the paint below, since the mixing is done in linear light and a square root
        /// ends it.
        /// </summary>
        private readonly Vector3 _darkness = Rgb(room.Darkness) * Rgb(room.Darkness);

        public void Run(int from, int to)
        {
            for (int i = from; i < to; i++)
            {
                // What moves knows its own hollows; the rest of its light is that of its cell.
                Vector4 light = _light != null ? MeshVertex.Unpack(_light[_lightFrom?[i] ?? i])
                    : _place with { X = MeshVertex.Unpack(_vertices[i].Light).X };
                result[i] = Shade(_vertices[i], light);
            }
        }

        private uint Shade(in MeshVertex vertex, Vector4 light)
        {
            Vector3 position = Vector3.Transform(vertex.Position, _toWorld);
            Vector3 normal = Vector3.Normalize(Vector3.TransformNormal(
                new Vector3(vertex.NormalX, vertex.NormalY, vertex.NormalZ), _toWorld));
            Vector4 color = MeshVertex.Unpack(vertex.Color), surface = MeshVertex.Unpack(vertex.Surface);
            // W tells how much of the tint a vertex takes: at 0 the paint stays as it is, at 1 it
            // is multiplied in full.
            Vector3 paint = new Vector3(color.X, color.Y, color.Z) * Vector3.Lerp(Vector3.One, _tint, color.W);
            paint *= paint;

            Vector3 towardsLamp = Vector3.Normalize(_lamp - position);
            float slope = Vector3.Dot(normal, towardsLamp);
            // With surface.W at 1 light also comes through from behind: a slope of -1 gives 0.6 *
            // 0.9 = 0.54 instead of 0.
            float facing = float.Lerp(MathF.Max(slope, 0), MathF.Abs(slope) * 0.4f + 0.5f, surface.W * 0.6f);
            float away = Vector2.Distance(new(position.X, position.Z), new(room.Target.X, room.Target.Z));
            // Falls to 35 percent at the rim. With a pool of 4 and 10 the fall runs from 1 to 8.
            Vector3 lamp = _lampColor * (1 - 0.65f * Numbers.SmoothStep(room.Pool.X * 0.25f, room.Pool.Y * 0.8f, away));
            Vector3 around = Vector3.Lerp(_ground, _sky, normal.Y / 2 + 0.5f) * light.X * light.X;
            Vector3 fire = _fire * ((light.Z * light.Z + light.W * light.W) * 2);
            float shine = surface.X * 0.5f * light.Y * MathF.Pow(
                MathF.Max(Vector3.Dot(normal, Vector3.Normalize(towardsLamp + new Vector3(0, 0.6f, -0.6f))), 0), 12);

            Vector3 steady = paint * (lamp * facing * light.Y + around + new Vector3(surface.Z * 3))
                + lamp * shine * Vector3.Lerp(new Vector3(0.3f), paint * 2, surface.Y);
            Vector3 all = steady + paint * fire;
            // The part of the brightness that is fire: 0.3 steady out of 0.4 gives 0.25. The lower
            // bound avoids dividing by zero in full darkness. It is taken before the darkness is
            // mixed in, which belongs to neither.
            float flickering = 1 - Light(steady) / MathF.Max(Light(all), 1e-5f);
            all = Vector3.Lerp(all, _darkness, Numbers.SmoothStep(room.Pool.X, room.Pool.Y, away));
            return MeshVertex.Pack(new Vector4(Grade(Vector3.SquareRoot(Film(all * room.Exposure))), flickering));
        }

        private static Vector3 Film(Vector3 color)
        {
            float peak = MathF.Max(MathF.Max(color.X, color.Y), MathF.Max(color.Z, 1e-4f));
            // The curve on each channel alone bleaches strong colours; scaling by the brightest
            // channel keeps their hue. This mixes both.
            Vector3 mixed = Vector3.Lerp(Curve(color), color / peak * Curve(new Vector3(peak)), 0.55f);
            return Vector3.Clamp(mixed, Vector3.Zero, Vector3.One);
        }

        /// <summary>
        /// Presses bright values together: 0 stays 0, and 1 becomes 2.54 / 3.16 = 0.80.
        /// </summary>
        private static Vector3 Curve(Vector3 c) =>
            c * (2.51f * c + new Vector3(0.03f)) / (c * (2.43f * c + new Vector3(0.59f)) + new Vector3(0.14f));

        /// <summary>
        /// Takes 14 percent of the colour towards grey of the same brightness.
        /// </summary>
        private static Vector3 Grade(Vector3 color) => Vector3.Lerp(new Vector3(Light(color)), color, 0.86f);

        private static float Light(Vector3 color) => Vector3.Dot(color, new Vector3(0.299f, 0.587f, 0.114f));

        private static Vector3 Rgb(Color color) => new(color.R, color.G, color.B);
    }
}
