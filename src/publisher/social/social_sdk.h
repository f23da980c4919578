// The social network that a player may belong to. The configuration chooses the implementation.
#pragma once
#include "framework/core/service_class.h"
#include "publisher/answer_later.h"

#include <map>

namespace Halvene::VantakitPlugins {

// Anybody with this token can act for the player: never log it.
struct FacebookAccessToken {
    std::string tokenString, userId;
    std::int64_t expirationTime = 0;  // seconds since 1970
    std::vector<std::string> permissions;
};

enum class HttpMethod : std::int32_t { Get, Post };

struct GraphCall {
    std::string path;
    HttpMethod method = HttpMethod::Get;
    std::map<std::string, std::string> parameters;
};

struct AppRequest {
    std::string title, message;
    std::vector<std::string> recipients;  // if empty, the player chooses them
};

struct SocialStart {
    std::string applicationIdentifier;
    std::string locale = "en_US";
    bool hasFrictionlessRequests = true;  // the player confirms requests to the same person only once
};

struct ISocialSdk {
    static constexpr ServiceTypeKey TypeKey{"socialSdkType", "Halvene.VantakitPlugins.LocalSocialSdk"};
    virtual ~ISocialSdk() = default;

    virtual Engine::Task<> Start(const SocialStart& start) = 0;                         // call once; the rest can be used when it ends
    virtual void SetDataProcessingOptions(const std::vector<std::string>& limits) = 0;  // on its use of the player's data
    virtual void SetAdvertiserTracking(bool isAllowed) = 0;

    virtual Engine::Task<std::optional<FacebookAccessToken>> LogIn(const std::vector<std::string>& permissions) = 0;  // empty: failed
    virtual void LogOut() = 0;
    virtual bool IsLoggedIn() const = 0;

    // These return JSON, or an empty text if there is no response.
    virtual Engine::Task<std::string> Ask(const GraphCall& call) = 0;
    virtual Engine::Task<std::string> Send(const AppRequest& request) = 0;

    virtual void ShareLink(const std::string& link, const std::string& title, const std::string& text, const std::string& pictureUrl) = 0;
};

// A stand-in in which nobody can log in.
class LocalSocialSdk final : public CoreService, public ISocialSdk {
public:
    using RequiredServices = ServiceTypes<>;
    static constexpr bool LastsThroughRestarts = true;
    Engine::Task<> Start(const SocialStart&) override { co_await Engine::NextFrame{}; }
    void SetDataProcessingOptions(const std::vector<std::string>&) override {}
    void SetAdvertiserTracking(bool) override {}
    Engine::Task<std::optional<FacebookAccessToken>> LogIn(const std::vector<std::string>&) override
    {
        return AnswerLater(std::optional<FacebookAccessToken>());
    }
    void LogOut() override {}
    bool IsLoggedIn() const override { return false; }
    Engine::Task<std::string> Ask(const GraphCall&) override { return AnswerLater(std::string()); }
    Engine::Task<std::string> Send(const AppRequest&) override { return AnswerLater(std::string()); }
    void ShareLink(const std::string&, const std::string&, const std::string&, const std::string&) override {}

protected:
    void OnInitialize() override {}
};

}  // namespace Halvene::VantakitPlugins
