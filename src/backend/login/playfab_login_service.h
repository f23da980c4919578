/*
 * Declares the login service that keeps one controller per configured key and the state of the
 * latest login and link. Tasks are stored after they finish, and the progress queries look at
 * whether the stored task is completed. The getters for keys read the settings, so they may be
 * called only after OnInitialize.
 */
#pragma once
#include "backend/login/login_controller.h"
#include "backend/login/login_service.h"
#include "data/service/i_data_service.h"

namespace Halvene::PlayFab {

class PlayFabLoginService final : public CoreService, public GameBackend::IGameBackendLoginService {
public:
    using RequiredServices = ServiceTypes<Data::IDataService, IPlayFabClient>;
    ~PlayFabLoginService() override;

    Engine::Task<LoginResult> LogInAsync() override;
    Engine::Task<LoginResult> LogInAsync(std::string controllerKey) override;
    // Stays true after PlayerLoggedIn is raised, until the follow-up requests of the login are
    // done as well.
    bool IsLoggingIn() const override { return login_ && !login_->IsCompleted(); }
    bool IsLoggedIn() const override { return isLoggedIn_; }
    // Null until a login has succeeded. The pointer leads into answer_, whose content the next
    // successful login overwrites, so copy what has to last.
    LoginAnswer* LastLoginAnswer() override { return answer_ ? &*answer_ : nullptr; }
    Event<>& PlayerLoggedIn() override { return playerLoggedIn_; }
    Event<const PlayFabError&>& LoginFailed() override { return loginFailed_; }

    Engine::Task<AccountLinkResult> LinkAsync(ConflictHandler onConflict) override;
    Engine::Task<AccountLinkResult> LinkAsync(std::string controllerKey, ConflictHandler onConflict) override;
    bool IsLinking() const override { return linking_ && !linking_->IsCompleted(); }
    Engine::Task<AccountLinkResult> UnlinkAsync() override;
    Engine::Task<AccountLinkResult> UnlinkAsync(std::string controllerKey) override;
    bool IsLinked(const std::string& controllerKey) override;
    Engine::Task<bool> SetLinkedState(std::string controllerKey, bool isLinked) override;
    Engine::Task<bool> MergeAccount(std::string fromAccount, std::string toAccount, std::string controllerName,
                                    BackendLoginType loginType) override;

    std::string AnonymousLoginControllerKey() const override { return settings_->anonymousLoginControllerDefinition.key; }
    std::string DefaultLoginControllerKey() const override { return settings_->defaultLoginControllerKey; }
    // Set when a login starts, so it also names a controller whose login is still running or has
    // failed. Empty before the first login.
    std::string CurrentLoginControllerKey() const override { return current_ ? current_->Name() : ""; }
    // Only ChooseActive reads this, so it has to be set before LogInAsync without a key makes its
    // choice.
    void SetUseDefaultControllerBeforeAnonymous(bool mayTry) override { mayTryDefault_ = mayTry; }

protected:
    void OnInitialize() override;

private:
    using Controller = std::shared_ptr<PlayFabLoginController>;
    void Create(const PlayFabLoginControllerDefinition& definition);
    Controller Find(const std::string& key) const;  // null if there is none
    Engine::Task<> WaitForFlags();
    // Has a side effect: picking the default controller uses up its single attempt, so call it
    // only when a login really follows.
    Controller ChooseActive();
    Engine::Task<LoginResult> LogInWith(Controller controller);
    Engine::Task<LoginResult> StartLogIn(Controller controller);

    std::shared_ptr<PlayFabLoginConfigNode> settings_;
    std::map<std::string, Controller> controllers_;  // by their keys
    Controller anonymous_;                           // null if the configuration names no known class
    Controller current_;                             // of the latest login
    // Callers with the same controller get a copy of this task while it runs.
    std::optional<Engine::Task<LoginResult>> login_;
    std::optional<Engine::Task<AccountLinkResult>> linking_;
    std::optional<LoginAnswer> answer_;  // to the latest login that succeeded
    bool isLoggedIn_ = false;
    bool mayTryDefault_ = true;
    Event<> playerLoggedIn_;
    Event<const PlayFabError&> loginFailed_;
};

}  // namespace Halvene::PlayFab
