namespace Vexils.Engine.Rendering;

/// <summary>A shader with values for its uniforms. Renderers may share one, or each have a copy.</summary>
public sealed class Material(ShaderProgram shader)
{
    private readonly Dictionary<string, (Vector4 Value, int Size)> values = [];

    public ShaderProgram Shader => shader;
    public Texture2D? Texture { get; set; }

    public bool Has(string uniform) => shader.Has(uniform);

    public void Set(string uniform, float value) => values[uniform] = (new Vector4(value), 1);

    public void Set(string uniform, Vector2 value) => values[uniform] = (new Vector4(value, 0, 0), 2);

    public void Set(string uniform, Vector3 value) => values[uniform] = (new Vector4(value, 0), 3);

    public void Set(string uniform, Vector4 value) => values[uniform] = (value, 4);

    public void Set(string uniform, Colour value) => Set(uniform, value.ToVector());

    /// <summary>Hands the values to the shader, which all its materials share.</summary>
    public void Apply()
    {
        foreach (var (uniform, (value, size)) in values)
        {
            switch (size)
            {
                case 1: shader.Set(uniform, value.X); break;
                case 2: shader.Set(uniform, value.AsVector2()); break;
                case 3: shader.Set(uniform, value.AsVector3()); break;
                default: shader.Set(uniform, value); break;
            }
        }
    }
}
