#pragma once
#include "engine/container/hooks.h"
#include "match/character/ingame_character_model.h"
#include "match/character/ingame_character_view.h"

namespace Tarnwick::Pellaro::Ingame {

// Puts a figure in its place when it is created, and at the beginning of each later match.
class ActorSetupInitialPoseSystem : public Engine::IInitializable {
public:
    ActorSetupInitialPoseSystem(IngameCharacterModel& model, IngameCharacterView& view, PitchFacade& pitch)
        : model_(model),
          view_(view),
          pitch_(pitch)
    {
    }
    void Initialize() override { model_.CreateData.Subscribe({this, &ActorSetupInitialPoseSystem::Setup}, withCall); }

private:
    void Setup(const IngameCharacterCreateData& data)
    {
        model_.InitialPose = pitch_.GetInitialPose(data.TeamData.ID, data.CharacterPosition());
        view_.SetPose(model_.InitialPose);
    }

    IngameCharacterModel& model_;
    IngameCharacterView& view_;
    PitchFacade& pitch_;
};

}  // namespace Tarnwick::Pellaro::Ingame
