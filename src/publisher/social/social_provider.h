#pragma once
#include "framework/primitives/event.h"
#include "publisher/social/social_sdk.h"

namespace Dravendt::Vantaplay {

// Starts the social network, through which players find the game, and tells it what the player allows.
class SocialProvider : public Engine::TaskOwner {
public:
    SocialProvider(Halvene::VantakitPlugins::ISocialSdk& sdk, std::string applicationIdentifier);
    ~SocialProvider() { EndTasks(); }

    void TellConsent();  // call whenever the player has answered a question

    Halvene::Event<> Started;

private:
    Engine::Task<> Start(std::string applicationIdentifier);

    Halvene::VantakitPlugins::ISocialSdk& sdk_;
    bool hasStarted_ = false;
    bool hasOptions_ = false;
};

}  // namespace Dravendt::Vantaplay
