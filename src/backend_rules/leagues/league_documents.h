// Where the leagues that several players share are kept: JSON documents in the database "SoccerMainDB", in the collections
// "LeaguesContainers" and "Leagues".
#pragma once
#include "data/records/general/backend_response.h"

namespace Tarnwick::Pellaro::BackendLogic::League {

using Backend::BackendResponse;

struct ILeagueDocuments {
    virtual ~ILeagueDocuments() = default;
    virtual BackendResponse<std::string> Read(const std::string& collection, const std::string& id) = 0;  // without data if missing
    virtual BackendResponse<> Write(const std::string& collection, const std::string& id, const std::string& text) = 0;
};

ILeagueDocuments& NoLeagueDocuments();  // without a database: every call fails

}  // namespace Tarnwick::Pellaro::BackendLogic::League
