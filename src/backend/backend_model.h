// What the client knows of its backend connection, and the player's state.
#pragma once
#include "data/records/player_state/user_data.h"
#include "toolkit/observable/observable_property.h"

#include <map>
#include <memory>
#include <string>

namespace Tarnwick::Backend {

using UserData = Tarnwick::BackendModel::UserData::UserData;

class BackendModel {
public:
    ObservableProperty<bool> IsBackendReady;  // from the end of the start-up on, for good
    bool IsLoggingIn = false;
    std::map<std::string, std::string> TitleData;
    ObservableProperty<std::shared_ptr<Backend::UserData>> UserData;  // none until it is loaded; the rules change it in place
    ObservableProperty<bool> IsCheckingConnection;
    ObservableProperty<bool> HasConnection;  // whether calls may be tried
    std::string PlayerId;
    int StableCodeVersion = 0;
    int MinimumCodeVersion = 0;
    bool IsClientConfigSet = false;
};

}  // namespace Tarnwick::Backend
