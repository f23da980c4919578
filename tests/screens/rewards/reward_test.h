// The ground for tests of what shows cards and rewards: a player's things, and a canvas.
#pragma once
#include "engine/templates/instantiate.h"
#include "engine/templates/templates.h"
#include "meta/characters/cards/characters_installer.h"
#include "meta/characters/rarity/rarity_installer.h"
#include "meta/economy/inventory/inventory_installer.h"
#include "meta/economy/loot_boxes/loot_boxes_installer.h"
#include "meta/economy/rewards/rewards_installer.h"
#include "meta/game/balancing/balancing_installer.h"
#include "meta/outfits/outfits_installer.h"
#include "tests/support/screen_test.h"

struct RewardTest : ScreenTest {
    RewardTest()
    {
        using namespace Tarnwick::Pellaro;
        Install<BalancingInstaller>();
        Install<Inventory::InventoryInstaller>();
        Install<Rarity::RarityInstaller>();
        Install<LootBoxes::LootBoxesInstaller>();
        Install<Outfits::OutfitsInstaller>();
        Install<Characters::CharactersInstaller>();
        Install<Rewards::RewardsInstaller>();
        Begin();
        canvas.SetActive(true);
    }
    template <class Kind> Kind& Add(const char* path)
    {
        auto& added = Engine::Instantiate(world.templates.Get(path), &canvas, &scene->GetContainer());
        added.SetActive(true);
        return *added.Find<Kind>();
    }
    static std::string TextOf(const Engine::Component& view, const char* path)
    {
        return view.GetObject().FindChild(path)->Find<Halvene::UI::Label>()->Shown();
    }

    Engine::Object& canvas = Engine::Instantiate(world.templates.Get("Widgets/Canvas"));
    Tarnwick::ViewPoolFacade& pools = Get<Tarnwick::ViewPoolFacade>();
};
