namespace Vexils.World.Characters;

public partial class Character
{
    public virtual bool hasRequests => requestList.Count > 0;

    public virtual void PutRequest(AIRequest request) => requestList.Add(request);

    public virtual AIResponse? GetResponse(int index) => brain?.GetResponse(index);

    public virtual void PutResponse(AIResponse response) => brain?.PutResponse(response);

    public virtual void HandleRequests()
    {
        // A request that arrives meanwhile is answered in the same pass.
        for (var i = 0; i < requestList.Count; i++)
            requestList[i].Handle(this);

        requestList.Clear();
    }

    public MoneyRobberyResponse GetMoneyRobberyResponse(bool answer, Character requester, int money)
    {
        if (answer)
            Negotiation.GiveMoneyOk(this, requester, money);

        return new(this) { answer = answer };
    }

    public GoodsRobberyResponse GetGoodsRobberyResponse(bool answer, Character requester)
    {
        var response = new GoodsRobberyResponse(this) { answer = answer };
        if (answer)
            Negotiation.GoodsOk(this, requester, response.drop);

        return response;
    }

    public TruceResponse GetTruceResponse(bool answer, Character requester, int money)
    {
        if (answer)
            Negotiation.TruceOk(this, requester, money);

        return new(this) { answer = answer };
    }

    public DismissMissilesResponse GetDismissMissilesResponse(bool answer, Character requester)
    {
        if (answer)
            Negotiation.DismissMissilesOk(this, requester);

        return new(this) { answer = answer };
    }

    public AttackResponse GetAttackResponse(bool answer, Character requester, Character target)
    {
        if (answer)
            Negotiation.AttackOk(this, requester, target);

        return new(this) { answer = answer };
    }

    public ScenarioResponse GetScenarioResponse(bool answer) => new(this) { answer = answer };

    public PartnerTheEndResponse GetPartnerTheEndResponse(bool answer) => new(this) { answer = answer };

    public PartnerAssaultResponse GetPartnerAssaultResponse(bool answer) => new(this) { answer = answer };

    public BreakPartnerResponse GetPartnerBreakResponse(bool answer) => new(this) { answer = answer };
}
