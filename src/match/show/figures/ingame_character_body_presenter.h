// The body of a figure: what it wears, how it moves, and where effects attach. It is added to a copy of one of assets/Figures/Bodies.
#pragma once
#include "engine/animation/animator.h"
#include "engine/objects/component_class.h"
#include "engine/objects/object.h"
#include "meta/outfits/wearable.h"

#include <span>

namespace Tarnwick::Pellaro::Ingame {

enum class SkeletonSlotId { None = 0, Head = 62156, Neck = 83235, LeftLeg = 98302, RightLeg = 62120, LeftHand = 51357, RightHand = 75411 };
ENUMERATORS(SkeletonSlotId, None, Head, Neck, LeftLeg, RightLeg, LeftHand, RightHand)

class IngameCharacterBodyPresenter final : public Engine::Component {
public:
    void SetOutfit(const Outfits::OutfitPartsData& outfit);  // replaces what it wore; its object must be switched on
    const Outfits::OutfitPartsData& CurrentOutfits() const { return outfit_; }

    Engine::Animator& Animator() const { return GetObject().Get<Engine::Animator>(); }
    void OverrideAnimatorController(std::shared_ptr<Engine::StateMachine> machine) { Animator().SetMachine(std::move(machine)); }

    Engine::Object* GetSlot(SkeletonSlotId id) const;  // null, with an error in the log, if this body lacks it
    std::vector<Engine::Object*> GetSlots(std::span<const SkeletonSlotId> ids) const;  // those that it has
    Engine::Object& KickLocation() const { return GetObject().GetChild("KickLocation"); }
    Engine::Object& EffectHolder() const { return GetObject().GetChild("EffectHolder"); }  // for what covers the figure, such as ice
    Engine::Object& GoalieBounceLocation() const { return GetObject().GetChild("GoalieBounceLocation"); }

private:
    Outfits::OutfitPartsData outfit_;

public:
    FIELDS(IngameCharacterBodyPresenter)
};

}  // namespace Tarnwick::Pellaro::Ingame
