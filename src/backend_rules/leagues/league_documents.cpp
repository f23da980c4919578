#include "backend_rules/leagues/league_documents.h"

namespace Tarnwick::Pellaro::BackendLogic::League {

ILeagueDocuments& NoLeagueDocuments()
{
    struct None final : ILeagueDocuments {
        BackendResponse<std::string> Read(const std::string&, const std::string&) override { return Fail(); }
        BackendResponse<> Write(const std::string&, const std::string&, const std::string&) override { return Fail(); }
        // The untyped failure converts to the response type of Read as well.
        static BackendResponse<> Fail() { return BackendResponse<>::Fail("Failed to get league data", 1); }
    };
    static None none;
    return none;
}

}  // namespace Tarnwick::Pellaro::BackendLogic::League
