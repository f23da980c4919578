#pragma once
#include "data/records/general/game_constants.h"
#include "match/flow/entry/ingame_entry_mock_service.h"
#include "match/flow/entry/ingame_entry_player_data_service.h"
#include "match/records/current_match.h"
#include "meta/arenas/arenas_facade.h"
#include "meta/game/game_facade.h"

namespace Tarnwick::Pellaro::IngameEntry {

// The invented opponent of the last match that a developer started.
struct IngameEntryModel : SaveDataBase, ISaveConsumer<IngameEntryModel> {
    static constexpr auto SaveKey = "IngameMatchEntry";

    Player::PlayerMockProperties UsedMocksData;
    void Setup(IngameEntryModel* loaded, IngameEntryModel&) override
    {
        if (loaded) UsedMocksData = loaded->UsedMocksData;
    }
    FIELDS_OF(SaveDataBase, IngameEntryModel, UsedMocksData)
};

// The way into a match. It fills CurrentMatch, which makes everything in the match start afresh, and switches the game to the pitch.
class IngameEntryFacade : public Engine::Kernel, public IMatchEntry {
public:
    IngameEntryFacade(Engine::Container& module, IngameEntryModel& model, Ingame::CurrentMatch& match, const IngameEntryMockService& teams,
                      const IngameEntryPlayerDataService& strengths, const Arenas::ArenasFacade& arenas,
                      const Tournament::TournamentFacade& tournaments, const Talents::TalentsFacade& talents,
                      const Match::MatchFacade& matches, const Player::PlayerFacade& player, const BalancingFacade& balancing,
                      Game::GameFacade& game, StorageFacade& storage);
    ~IngameEntryFacade() override { EndTasks(); }

    void StartIngame(const Player::PlayerData& opponent, const PlayerDataForMock& strength, const MatchEntryData& match) override
    {
        Enter(opponent, strength, match);
    }
    void StartNextMatch(const Player::PlayerData& opponent, const PlayerDataForMock& strength, const MatchEntryData& match) override
    {
        Enter(opponent, strength, match);  // on the pitch where the last one was
    }
    bool CanEnterIngame() const override { return !game_.IsSwitchingState(); }

    const Ingame::CurrentMatch& CurrentMatch() const { return match_; }  // or the last one
    std::string CurrentArenaId() const override { return arenaId_; }
    PlayerDataForMock GetBasePlayerDataForMock() const override { return strengths_.GetBasePlayerDataForMock(); }

    void ReplaceIngameInitData(std::shared_ptr<const Ingame::IngameInitData> data)  // for a lesson; the player keeps their skills
    {
        match_.data = std::move(data);
        match_.skills = talents_.UnlockedSkills();
    }
    void DebugEnterIngame(const std::string& aiId, const std::string& arenaId, int tournamentIndex);

private:
    void Enter(const Player::PlayerData& opponent, const PlayerDataForMock& strength, const MatchEntryData& entry);
    void Prepare(const Arenas::ArenaSettings& arena, int tournamentIndex);
    Engine::Task<> GoToPitch();  // and back if it cannot be loaded

    IngameEntryModel& model_;
    Ingame::CurrentMatch& match_;
    const IngameEntryMockService& teams_;
    const IngameEntryPlayerDataService& strengths_;
    const Arenas::ArenasFacade& arenas_;
    const Tournament::TournamentFacade& tournaments_;
    const Talents::TalentsFacade& talents_;
    const Match::MatchFacade& matches_;
    const Player::PlayerFacade& player_;
    const GeneralSettingsProvider general_;
    Game::GameFacade& game_;
    StorageFacade& storage_;
    std::string arenaId_{BackendModel::GameConstants::TutorialArenaId};
};

}  // namespace Tarnwick::Pellaro::IngameEntry
