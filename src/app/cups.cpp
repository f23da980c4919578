#include "app/cups.h"

#include "app/game.h"
#include "app/stepped_world.h"
#include "debug/players/pitch_finger.h"
#include "engine/scenes/scenes.h"
#include "engine/window/input.h"
#include "match/character/boosts/ingame_boosts_facade.h"
#include "match/flow/ingame_match_facade.h"
#include "meta/characters/team/team_facade.h"
#include "meta/match/match_facade.h"
#include "meta/player/talents/talents_facade.h"
#include "meta/shop/shop_facade.h"
#include "meta/tournament/ingame_tournament_facade.h"
#include "toolkit/collections/sequences.h"

#include <fmt/format.h>

#include <numeric>

namespace App {

using namespace Tarnwick::Pellaro;
using Ingame::IngameMatchFacade;
using Ingame::MatchResult;

namespace {
constexpr double longestCup = 6000;  // seconds on the match's clock; one that lasts longer has got stuck
constexpr std::size_t offeredBoosts = 3;
constexpr float hurt = 0.7f;  // share of his health, below which he wants to be healed

struct Round {
    int played = 0, won = 0;
};

class Career {
public:
    explicit Career(SteppedWorld& stepped) : stepped_(stepped) {}

    // He wins a cup without playing it, and does with what it brings what helps his team.
    void WinCup()
    {
        auto rounds = Of<Tournament::TournamentFacade>().GetTournamentToPlayBalancing().MatchesBalances.size();
        for (std::size_t round = 0; round < rounds; ++round)
            Wait(Of<Match::MatchFacade>().HandleMatchResultAsync({static_cast<int>(round), MatchResult::Win, 5, {}}));
        while (Of<Player::PlayerFacade>().PendingLevelUps() > 0) Wait(Of<Player::PlayerFacade>().ShowLevelUp());
        LineUp();
        while (Learn() || Train()) {
        }
    }
    void TryCup(std::vector<Round>& rounds, const FingerSkill& skill, int seed);

private:
    template <class T> T& Of(const char* scene = "Meta") { return stepped_.world.scenes.Find(scene)->GetContainer().Resolve<T>(); }
    template <class T> T Wait(Engine::Task<T> task)
    {
        while (!task.IsCompleted()) stepped_.Step();
        return task.await_resume();
    }
    void OpenChests();
    void LineUp();
    bool Learn();
    bool Train();
    void ChooseBoost();

    SteppedWorld& stepped_;
};

// With all keys that he has.
void Career::OpenChests()
{
    using namespace Tarnwick::BackendModel::Shop;
    auto& shop = Of<Shop::ShopFacade>();
    for (auto* chest : shop.GetAdvancedOffers(ShopGroup::KeyPacks))
        for (auto key : {ShopCostType::KeyCommon, ShopCostType::KeyRare})
            while (Wait(shop.PurchaseAdvancedOffer(*chest, key))) {
            }
}

// The best card in every place.
void Career::LineUp()
{
    auto& team = Of<Team::TeamFacade>();
    for (auto& slot : team.AllSlots()) {
        auto cards = team.GetCharacterItemsForCharacterType(slot.CharacterType);
        auto isWorse = [](auto& one, auto& other) {
            if (one->Rarity() != other->Rarity()) return RarityExtensions::IsBetterThan(other->Rarity(), one->Rarity());
            return one->Level().QtyValue() < other->Level().QtyValue();
        };
        if (!cards.empty()) team.AssignItemToSlot(*std::ranges::max_element(cards, isWorse));
    }
}

bool Career::Learn()
{
    auto& talents = Of<Talents::TalentsFacade>();
    auto* skill = talents.TryGetFirstLockedSkill();
    if (skill && talents.CanBeUnlocked(*skill)) return Wait(talents.TryPurchaseSkillAsync(*skill));
    auto* perk = talents.TryGetFirstLockedPerk();
    return perk && talents.CanBeUnlocked(*perk) && Wait(talents.TryPurchasePerkAsync(*perk));
}

bool Career::Train()
{
    auto& cards = Of<Characters::CharactersFacade>();
    for (auto& slot : Of<Team::TeamFacade>().AllSlots())
        if (auto& card = slot.Card.Value(); card && cards.CanUpgrade(*card)) return Wait(cards.TryUpgradeAsync(card, 1));
    return false;
}

// One of three, as between the rounds on the screen.
void Career::ChooseBoost()
{
    auto& boosts = Of<Ingame::IngameBoostsFacade>("ComputerMatch");
    auto offered = Tarnwick::Shuffle(boosts.GetBoostsPossibleToSelect(TeamId::TeamA, true));
    if (offered.empty()) return;
    offered.resize(std::min(offered.size(), offeredBoosts));
    auto& health = Of<IngameMatchFacade>("ComputerMatch").GetTeamHealth(TeamId::TeamA);
    bool isHurt = static_cast<float>(health.CurrentHealth().Value()) < hurt * static_cast<float>(health.MaxHealth().Value());
    auto healing = std::ranges::find(offered, Boosts::BoostType::Healing, &Boosts::BoostSettings::BoostType);
    boosts.AddBoost(TeamId::TeamA, (isHurt && healing != offered.end() ? *healing : offered.front())->BoostType);
}

void Career::TryCup(std::vector<Round>& rounds, const FingerSkill& skill, int seed)
{
    auto& cups = Of<Tournament::IngameTournamentFacade>();
    cups.StartTournament();
    Wait(stepped_.world.scenes.Load("ComputerMatch"));
    auto& match = Of<IngameMatchFacade>("ComputerMatch");
    auto& steps = Of<Ingame::MatchSteps>("ComputerMatch");
    auto& input = Of<Tarnwick::InputFacade>("ComputerMatch");
    steps.Random().Seed(static_cast<std::uint64_t>(seed));
    PitchFinger finger(stepped_.world.scenes.Find("ComputerMatch")->GetContainer(), skill, static_cast<std::uint64_t>(seed));

    bool isOver = false;
    Engine::Subscriptions watched;
    match.IsGameFinished().Subscribe({watched, [&](const bool& isFinished) {
                                          if (!isFinished) return;
                                          bool isWon = match.GetMatchResult().Result == MatchResult::Win;
                                          auto& round = rounds.at(static_cast<std::size_t>(cups.CurrentTournament().CurrentRoundIndex));
                                          ++round.played;
                                          round.won += isWon;
                                          isOver = !isWon || cups.IsCurrentRoundFinal();
                                      }});
    cups.OnTournamentProceed().Subscribe({watched, [this] { ChooseBoost(); }});
    double end = steps.Now() + longestCup;
    while (!isOver) {
        if (steps.Now() > end) throw std::runtime_error("a cup does not end");
        finger.Play();
        if (match.IsGameInProgress().Value()) {
            Engine::Input::Current().BeginFrame();
            input.Tick();
            steps.Run();
        } else stepped_.Step();  // what happens between the stretches of play waits in real time
        match.HandleExtraTimeGrantDecision(false);
    }
    finger.LiftOff();
    Wait(stepped_.world.scenes.Unload("ComputerMatch"));
}
}  // namespace

void PlayCups(const MatchSeries& series)
{
    SteppedWorld stepped;
    Game game(false);
    game.LoadPlayer([&] { stepped.Step(); });
    Career career(stepped);
    for (int cup = 0; cup < *series.cup; ++cup) career.WinCup();

    auto& tournaments = stepped.world.scenes.Find("Meta")->GetContainer().Resolve<Tournament::TournamentFacade>();
    std::vector<Round> rounds(tournaments.GetTournamentToPlayBalancing().MatchesBalances.size());
    for (int number = 1; number <= series.count; ++number) career.TryCup(rounds, series.isSteady ? steady : beginner, series.seed + number);

    auto percent = [](int part, int whole) { return whole > 0 ? 100.0 * part / whole : 0; };
    Round all;
    for (auto& round : rounds) {
        fmt::print("round {}: {:.0f} % of {} won\n", &round - rounds.data() + 1, percent(round.won, round.played), round.played);
        all.played += round.played, all.won += round.won;
    }
    fmt::print("cup {} by a {} player: {:.0f} % of the matches won, {:.0f} % of the cups\n", *series.cup,
               series.isSteady ? "steady" : "beginning", percent(all.won, all.played), percent(rounds.back().won, series.count));
    stepped.world.scenes.Clear(&Halvene::Core::Scene());
    game.End([&] { stepped.Step(); });
}

}  // namespace App
