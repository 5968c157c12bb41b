namespace Vexils.World.Foundation.Tasks;

/// <summary>Joins several operations into one outcome: the first failure, or success once all have succeeded.</summary>
public sealed class CallbackCombinator<TError>(int callsRemains, Action? onSuccess, Action<TError>? onFailure = null)
{
    private bool failed;

    public void OnSuccess()
    {
        if (!failed && --callsRemains == 0)
            onSuccess?.Invoke();
    }

    public void OnFailure(TError error)
    {
        if (!failed)
        {
            failed = true;
            onFailure?.Invoke(error);
        }
    }
}
