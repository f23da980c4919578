/*
 * Declares the window for a finished league and the data it is opened with. Inject supplies the
 * facades, SetParameters stores the result, and OnWillShow uses both, so they must come first. The
 * presentation runs as a flow in presenting_, which lasts no longer than the window is shown.
 */
#pragma once
#include "engine/canvas/graphics/image.h"
#include "meta/league/league_facade.h"
#include "meta/outfits/dresser.h"
#include "meta/player/hero/club_facade.h"
#include "screens/common/windows.h"
#include "screens/rewards/reward_tokens_controller.h"

namespace Tarnwick::Pellaro::UI {

// The result of one league. The league's name and badge are not included; they are looked up by
// LeagueId.
struct LeagueSummaryWindowParameters {
    std::string LeagueId;
    int Place = 0;  // from 0
    std::vector<Rewards::RewardResult> RewardResults;
    std::vector<Rewards::LootBoxDisplayData> LootBoxes;
    Engine::Guid RewardsId;
};

// Shown when a league is over for the player: the final place and its rewards.
class LeagueSummaryWindow final : public ModalWindow,
                                  public IBackRequestHandler,
                                  public IWindowWithParameters<LeagueSummaryWindowParameters> {
public:
    // Keeps only pointers, so both facades must outlive the window.
    void Inject(const League::LeagueFacade& leagues, const Club::ClubFacade& club)
    {
        leagues_ = &leagues;
        club_ = &club;
    }
    // Copies the parameters, since Present still reads them after this call has returned.
    void SetParameters(const LeagueSummaryWindowParameters& parameters) override { parameters_ = parameters; }
    // Ignores the back request, so it cannot cut the rewards short; Present closes the window.
    void ProcessBackRequest() override {}

private:
    void OnWillShow() override;
    // Ends a presentation still under way, so it does not go on in a hidden window.
    void OnHidden() override { presenting_.End(); }
    Engine::Task<> Present();

    const League::LeagueFacade* leagues_ = nullptr;
    const Club::ClubFacade* club_ = nullptr;
    LeagueSummaryWindowParameters parameters_;
    Engine::LatestFlow presenting_;

    Engine::Handle<Engine::Image> _leagueIconImage;
    Engine::Handle<Label> _leagueNameText;
    Engine::Handle<Label> _rankNumberText;
    Engine::Handle<Outfits::Dresser> _hero;
    Engine::Handle<RewardTokensController> _tokens;

public:
    FIELDS_OF(ModalWindow, LeagueSummaryWindow, _leagueIconImage, _leagueNameText, _rankNumberText, _hero, _tokens)
};

}  // namespace Tarnwick::Pellaro::UI
