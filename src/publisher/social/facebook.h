#pragma once
#include "framework/tree/property_tree.h"
#include "publisher/social/social_sdk.h"

namespace Halvene::VantakitPlugins {

struct Invitation {
    std::string subject, inviteMessage, inviteLink;
    std::vector<std::string> toFacebookUsers;  // if empty, the player chooses them
};

struct GraphAnswer {
    std::string error;                    // empty if there is a value
    std::shared_ptr<PropertyTree> value;  // null if there is an error
};

// Functions that may need several requests to the social network. For everything else, use ISocialSdk directly.
class Facebook : public Engine::TaskOwner {
public:
    explicit Facebook(ISocialSdk& sdk) : sdk_(sdk) {}
    ~Facebook() { EndTasks(); }

    Engine::Task<GraphAnswer> GraphRequest(GraphCall call);  // sends one request after the other
    Engine::Task<std::optional<std::string>> GetUserName();  // empty unless the player is logged in
    Engine::Task<bool> Invite(Invitation invitation);        // whether all invitations were sent

private:
    Engine::Task<GraphAnswer> AskAfter(std::optional<Engine::Task<GraphAnswer>> previous, GraphCall call);

    ISocialSdk& sdk_;
    std::optional<Engine::Task<GraphAnswer>> lastRequest_;
};

}  // namespace Halvene::VantakitPlugins
