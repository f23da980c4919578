#pragma once
#include "meta/player/talents/talents_facade.h"
#include "screens/common/views/late_refresh.h"
#include "screens/talents/talent_slot_controller.h"

namespace Tarnwick::Pellaro::UI {

// A column of talents, the first one at the bottom, with a bar that is filled up to the next one to learn. Its slots are created once.
class TalentsController : public LateRefresh {
public:
    void Inject(const Talents::TalentsFacade& talents, const Player::PlayerFacade& player, const Inventory::InventoryFacade& inventory);

    TalentSlotController* FindSlot(const Talents::TalentFacade& talent) const;

    void OnEnabled() override;
    void OnDisabled() override { shown_.End(); }

protected:
    TalentSlotController& AddSlot(const Talents::TalentFacade& talent, float height);
    void PlaceProgressBar();

    const Talents::TalentsFacade* talents_ = nullptr;
    Engine::Subscriptions clicks_;

private:
    void Refresh() override;
    void Celebrate(const Talents::TalentFacade& learned);
    TalentState StateOf(const Talents::TalentFacade& talent) const;

    const Player::PlayerFacade* player_ = nullptr;
    const Inventory::InventoryFacade* inventory_ = nullptr;
    std::vector<Engine::Handle<TalentSlotController>> slots_;
    Engine::Subscriptions shown_;

    Engine::Handle<TalentSlotController> _slotTemplate;
    Engine::Handle<Engine::Object> _slots;
    Engine::Handle<Engine::Image> _progressBar;
    Engine::Handle<Engine::Image> _progressImage;

public:
    FIELDS(TalentsController, _slotTemplate, _slots, _progressBar, _progressImage)
};

}  // namespace Tarnwick::Pellaro::UI
