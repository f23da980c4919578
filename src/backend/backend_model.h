// What the client knows about its backend connection, and the player's state. Only the latter is saved.
#pragma once
#include "data/records/player_state/user_data.h"
#include "toolkit/observable/set_safely.h"
#include "toolkit/storage/save_data.h"

#include <map>
#include <memory>
#include <string>

namespace Tarnwick::Backend {

using UserData = Tarnwick::BackendModel::UserData::UserData;

class BackendModel : public SaveDataBase, public ISaveConsumer<BackendModel> {
public:
    static constexpr auto SaveKey = "BackendModel";

    BackendModel()
    {
        UserData.Subscribe([this](const std::shared_ptr<Backend::UserData>& userData) { _userData = userData; });
    }
    void Setup(BackendModel* loaded, BackendModel& defaultValue) override
    {
        SetSafely(UserData, loaded && loaded->_userData ? loaded->_userData : defaultValue._userData);
    }

    ObservableProperty<bool> IsBackendReady;  // true from the end of the start-up on
    bool IsLoggingIn = false;
    std::map<std::string, std::string> TitleData;
    ObservableProperty<std::shared_ptr<Backend::UserData>> UserData;  // null until it is loaded; the rules change it in place
    ObservableProperty<bool> IsCheckingConnection;
    ObservableProperty<bool> HasConnection;  // whether calls may be tried
    std::string PlayerId;
    int StableCodeVersion = 0;
    int MinimumCodeVersion = 0;
    bool IsClientConfigSet = false;

private:
    std::shared_ptr<Backend::UserData> _userData;

public:
    FIELDS_OF(SaveDataBase, BackendModel, _userData)
};

}  // namespace Tarnwick::Backend
