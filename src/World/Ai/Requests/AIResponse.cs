namespace Vexils.World.Ai.Requests;

/// <summary>The answer to a request, on its way to the requester's next decision.</summary>
public abstract class AIResponse(long subMask, Character sender) : SuperClass(GameConst.idMaskAIResponse + subMask)
{
    public Character sender = sender;
    public bool answer;

    /// <summary>An empty response of the kind that a saved id names.</summary>
    public static new AIResponse? Create(long id) => GameConst.GetSubMask(id) switch
    {
        GameConst.idSubMaskMoneyRobberyResponse => new MoneyRobberyResponse(null!),
        GameConst.idSubMaskAttackResponse => new AttackResponse(null!),
        GameConst.idSubMaskGoodsRobberyResponse => new GoodsRobberyResponse(null!),
        GameConst.idSubMaskTruceResponse => new TruceResponse(null!),
        GameConst.idSubMaskBreakPartnerResponse => new BreakPartnerResponse(null!),
        GameConst.idSubMaskPartnerTheEndResponse => new PartnerTheEndResponse(null!),
        GameConst.idSubMaskPartnerAssaultResponse => new PartnerAssaultResponse(null!),
        GameConst.idSubMaskScenarioResponse => new ScenarioResponse(null!),
        GameConst.idSubMaskDismissMissilesResponse => new DismissMissilesResponse(null!),
        _ => null,
    };

    public override void Serialize(SaveArchive archive)
    {
        base.Serialize(archive);
        archive.Ref(ref sender);
        archive.Value(ref answer);
    }
}
