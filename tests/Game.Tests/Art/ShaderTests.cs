using System.Diagnostics;
using Vexils.Game.Start;

namespace Vexils.Game.Tests.Art;

public sealed class ShaderTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("vexils-shaders-").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    /// <summary>The driver that draws here forgives much that others refuse, and then a player sees black.</summary>
    [Fact]
    public async Task The_reference_compiler_takes_every_shader()
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "./test installs the compiler on Linux only");
        string[] files =
        [
            .. new[] { typeof(ShaderProgram), typeof(Launch) }
                .SelectMany(type => type.Assembly.GetManifestResourceNames())
                .Where(name => Path.GetExtension(name) is ".vert" or ".frag"),
        ];
        Assert.True(files.Length > 60);
        foreach (string file in files)
            File.WriteAllText(Path.Combine(folder, file), ShaderProgram.Source(file));

        using var compiler = Process.Start(new ProcessStartInfo("glslangValidator", files)
        {
            WorkingDirectory = folder, RedirectStandardOutput = true,
        })!;
        string report = await compiler.StandardOutput.ReadToEndAsync(TestContext.Current.CancellationToken);
        await compiler.WaitForExitAsync(TestContext.Current.CancellationToken);
        Assert.True(compiler.ExitCode == 0, report);
    }
}
