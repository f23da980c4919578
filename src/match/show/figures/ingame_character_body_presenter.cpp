/*
 * Dresses the body of a figure and finds the places on it where effects attach. BoneOf turns a
 * slot into a path of child objects, GetSlot looks that path up, and GetSlots gathers the results.
 * Nothing is cached, so a lookup sees the body as it is at that moment.
 */
#include "match/show/figures/ingame_character_body_presenter.h"

#include "framework/log/log.h"
#include "meta/outfits/dresser.h"

namespace Tarnwick::Pellaro::Ingame {

namespace {
std::string_view BoneOf(SkeletonSlotId id)
{
    switch (id) {
    case SkeletonSlotId::Head:
        return "Hips/Chest/Head";
    case SkeletonSlotId::Neck:
        return "Hips/Chest/Neck";
    case SkeletonSlotId::LeftLeg:
        return "Hips/LeftLeg/Skin";
    case SkeletonSlotId::RightLeg:
        return "Hips/RightLeg/Skin";
    case SkeletonSlotId::LeftHand:
        return "Hips/Chest/LeftArm/Hand";
    case SkeletonSlotId::RightHand:
        return "Hips/Chest/RightArm/Hand";
    case SkeletonSlotId::None:
        break;
    }
    // None ends here, as does a number that matches no enumerator.
    return "none";
}
}  // namespace

void IngameCharacterBodyPresenter::SetOutfit(const Outfits::OutfitPartsData& outfit)
{
    outfit_ = outfit;
    auto* dresser = GetObject().Find<Outfits::Dresser>();
    if (!dresser) dresser = &GetObject().Add<Outfits::Dresser>();
    dresser->Wear(outfit);
}

Engine::Object* IngameCharacterBodyPresenter::GetSlot(SkeletonSlotId id) const
{
    auto* slot = GetObject().FindChild(BoneOf(id));
    // A slot that is switched off counts as missing and is logged like one.
    if (slot && slot->IsActive()) return slot;
    Halvene::Log::ErrorFormat("There is no slot presenter with id {0}", Engine::TextOf(id));
    return nullptr;
}

std::vector<Engine::Object*> IngameCharacterBodyPresenter::GetSlots(std::span<const SkeletonSlotId> ids) const
{
    std::vector<Engine::Object*> slots;
    // Missing slots are skipped, so the result can be shorter than ids and its positions need not
    // match.
    for (auto id : ids)
        if (auto* slot = GetSlot(id)) slots.push_back(slot);
    return slots;
}

}  // namespace Tarnwick::Pellaro::Ingame
