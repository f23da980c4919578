/*
 * Declares the grid of cards outside the team. Its owner calls Inject first and then Follow, with
 * the subscriptions that bound how long the grid listens. Refresh is public because merges are not
 * among the events followed here, so the owner passes them on.
 */
#pragma once
#include "meta/characters/team/team_facade.h"
#include "screens/characters/card_grid.h"
#include "screens/common/ui_facade.h"

namespace Tarnwick::Pellaro::UI {

// The cards that are not in the team.
class TeamInventoryController final : public Engine::Component {
public:
    void Inject(UiFacade& ui, const Characters::CharactersFacade& characters, const Team::TeamFacade& team, ViewPoolFacade& pools);
    void Follow(Engine::Subscriptions& shown)
    {
        team_->OnSlotsContentChanged().Subscribe({shown, this, &TeamInventoryController::Refresh}, withCall);
        characters_->OnNewItemCreated().Subscribe({shown, this, &TeamInventoryController::Refresh});
    }
    void Refresh();
    // Uses the grid that Inject makes, so Inject has to come before the first late update.
    void OnLateUpdate() override { cards_->Follow(); }

private:
    void OpenDetails(CharacterItemController& tile);

    UiFacade* ui_ = nullptr;
    const Characters::CharactersFacade* characters_ = nullptr;
    const Team::TeamFacade* team_ = nullptr;
    std::optional<CardGrid> cards_;

    Engine::Handle<CharacterItemController> _characterItemTemplate;
    Engine::Handle<Engine::Object> _content;

public:
    FIELDS(TeamInventoryController, _characterItemTemplate, _content)
};

}  // namespace Tarnwick::Pellaro::UI
