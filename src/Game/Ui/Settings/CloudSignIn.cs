namespace Vexils.Game.Ui.Settings;

/// <summary>Signing in at the player's wish, behind the wait panel.</summary>
public static class CloudSignIn
{
    public static void Run()
    {
        var command = new SocialPlatformAuthenticationCommand(forceAuthenticate: true);
        var patience = Routines.Delay(SocialPlatformAuthenticationCommand.TIMEOUT_IN_SECONDS, command.ForceFail);
        command.Run().BehindWaitPanel().OnFinish += signIn =>
        {
            patience.Stop();
            if (signIn.Success)
                return;
            ServiceLocator.Get<ISocialPlatformService>().SetWasAutentificatedKey(false);
            UIManager.Instance.ShowModalWindow("UI_SocialPlatformAuth_Error".Translate());
        };
    }
}
