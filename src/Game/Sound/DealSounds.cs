namespace Vexils.Game.Sound;

/// <summary>
/// Buying, selling and repairs are heard, once for each deed: what pays for something new makes no sound of its own.
/// </summary>
public sealed class DealSounds : Component
{
    private SFXType? due;

    protected override void OnEnabled()
    {
        EventManager.AddListener<PlayerBoughtItemEvent>(OnBought);
        EventManager.AddListener<PlayerSoldItemEvent>(OnSold);
        EventManager.AddListener<PlayerRepairItemEvent>(OnRepaired);
        EventManager.AddListener<PlayerRepairEvent>(OnRepaired);
        EventManager.AddListener<DeedDoneEvent>(OnDone);
    }

    protected override void OnDisabled() => EventManager.RemoveListenersByTarget(this);

    private void OnBought(PlayerBoughtItemEvent bought) => due = SFXType.Buy;

    private void OnSold(PlayerSoldItemEvent sold) => due ??= SFXType.Sell;

    private void OnRepaired(IGameEvent repair) => due = SFXType.Repair;

    private void OnDone(DeedDoneEvent done)
    {
        if (due is { } sound)
            SoundManager.Play(sound);
        due = null;
    }
}
