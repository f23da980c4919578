/*
 * Makes a figure a target that passes can aim at. Its position is read from the view at each call,
 * so it follows the running figure. The base class keeps track of who is interested, and both
 * overrides copy the result into the model, where the figure's own parts can observe it.
 */
#pragma once
#include "match/character/ingame_character_model.h"
#include "match/character/ingame_character_view.h"
#include "match/kicks/targets/kick_target.h"
#include "toolkit/observable/set_safely.h"

namespace Tarnwick::Pellaro::Ingame {

// The target of passes to a figure.
class IngameCharacterKickTarget final : public KickTarget {
public:
    IngameCharacterKickTarget(IngameCharacterFacade& character, IngameCharacterModel& model, IngameCharacterView& view)
        : character_(character),
          model_(model),
          view_(view)
    {
    }
    IngameCharacterFacade& CharacterFacade() const { return character_; }
    Engine::Vector3 Position() const override { return view_.Position(); }

    void RegisterInterested(IngameCharacterFacade& character) override
    {
        KickTarget::RegisterInterested(character);
        // Has to follow the base call, or IsTargeted() would still give the answer from before
        // this registration.
        SetSafely(model_.IsTargetedByOtherCharacter, IsTargeted());
    }
    void UnregisterInterested(IngameCharacterFacade& character) override
    {
        KickTarget::UnregisterInterested(character);
        // Asks again instead of writing false, since others may still be interested: if two have
        // registered and one leaves, the figure remains targeted.
        SetSafely(model_.IsTargetedByOtherCharacter, IsTargeted());
    }

private:
    IngameCharacterFacade& character_;
    IngameCharacterModel& model_;
    IngameCharacterView& view_;
};

}  // namespace Tarnwick::Pellaro::Ingame
