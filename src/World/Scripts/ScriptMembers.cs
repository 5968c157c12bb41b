using System.Reflection;

namespace Vexils.World.Scripts;

/// <summary>
/// A story's variables by name. The declarations say what a story needs, and what is found for it goes into the field
/// or property of the same name.
/// </summary>
internal sealed class ScriptMembers(GameScenario script)
{
    private readonly List<MemberInfo> members = Of(script.GetType());

    public static List<MemberInfo> Of(Type type)
    {
        const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
        return [.. type.GetFields(Own), .. type.GetProperties(Own)];
    }

    public T? Get<T>(string name) => GameUtils.SafeGetValue<T>(script, members, name, default);

    /// <summary>A number receives the place in the list of declarations, anything else what was found.</summary>
    public void Bind(string name, int number, object? found)
    {
        var member = members.Find(member => member.Name == name);
        if (member is null)
        {
            Log.Warning(LogCategoryType.HostLog, "Failed to find {0} variable in {1}", name, script.propName);
            return;
        }

        bool wantsNumber = GameUtils.GetMemberType(member) == typeof(int);
        GameUtils.SetMemberValue(member, script, wantsNumber ? number : found);
    }

    public ScenarioItem? FindItem(long id) => members
        .Where(member => GameUtils.GetMemberType(member) == typeof(ScenarioItem))
        .Select(member => (ScenarioItem?)GameUtils.GetMemberValue(member, script))
        .FirstOrDefault(item => item?.id == id);
}
