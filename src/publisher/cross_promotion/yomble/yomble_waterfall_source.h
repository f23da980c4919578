// Requests this game's ads from the server, once, as soon as the player has allowed or denied the use of the advertising identifier.
#pragma once
#include "framework/neighbours/consent.h"
#include "publisher/cross_promotion/waterfalls_source.h"

namespace Halvene::CrossPromo::Yomble {

class YombleWaterfallSource final : public IWaterfallsSource, public Engine::TaskOwner {
public:
    ~YombleWaterfallSource() override { EndTasks(); }
    void Initialize(SetWaterfallsData set) override;

private:
    void OnConsent(Privacy::ConsentType type, Privacy::ConsentStatus status);
    Engine::Task<> QueryService();
    Engine::Task<std::optional<std::string>> FetchQueue(std::string address, std::string request, std::string identifier);
    void ReadQueue(const std::string& text, const std::string& appId) const;

    SetWaterfallsData set_;
    bool hasAsked_ = false;
};

}  // namespace Halvene::CrossPromo::Yomble
