#pragma once
#include "framework/tree/property_tree.h"
#include "publisher/social/social_sdk.h"

namespace Halvene::VantakitPlugins {

struct Invitation {
    std::string subject, inviteMessage, inviteLink;
    std::vector<std::string> toFacebookUsers;  // without any, the player chooses them
};

struct GraphAnswer {
    std::string error;                    // empty when there is a value
    std::shared_ptr<PropertyTree> value;  // none when there is an error
};

// What takes more than one question to the social network. Single ones go to the ISocialSdk itself.
class Facebook : public Engine::TaskOwner {
public:
    explicit Facebook(ISocialSdk& sdk) : sdk_(sdk) {}
    ~Facebook() { EndTasks(); }

    Engine::Task<GraphAnswer> GraphRequest(GraphCall call);  // one after the other, in the order of asking
    Engine::Task<std::optional<std::string>> GetUserName();  // none unless the player is logged in
    Engine::Task<bool> Invite(Invitation invitation);        // whether all invitations were sent

private:
    Engine::Task<GraphAnswer> AskAfter(std::optional<Engine::Task<GraphAnswer>> previous, GraphCall call);

    ISocialSdk& sdk_;
    std::optional<Engine::Task<GraphAnswer>> lastRequest_;
};

}  // namespace Halvene::VantakitPlugins
