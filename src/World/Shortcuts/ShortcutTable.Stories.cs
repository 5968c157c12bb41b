using Vexils.World.Stories;

namespace Vexils.World.Shortcuts;

// What rulers would ask of the clan's people, which nothing begins yet.
public static partial class ShortcutTable
{
    private static Shortcut[] Errands =>
        [.. GameUtils.GetAllSubTypes(typeof(Errand)).Where(type => !type.IsAbstract).Select(type => type.Name).Order()
            .Select(name => new Shortcut($"The ruler speaks of {name}", () => OnPlanet() ?? WhyNotBegin(name), () =>
            {
                var planet = (Planet)Player.port!;
                Stories.CreateScenarioByName(planet.star, planet, name);
                Stories.Globals.request_dialog = 1;
                ShowPlaceAnew();
            }))];

    private static IScenarioService Stories => ServiceLocator.Get<IScenarioService>();

    private static string? WhyNotBegin(string story) =>
        Stories.GetScenario(story) is null ? null : "That errand goes on already";
}
