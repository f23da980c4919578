// A player who gets things from the backend rules, with all features that show them.
#pragma once
#include "meta/words.h"
#include "tests/meta/collection_test.h"
#include "tests/support/player_modules.h"

struct PlayerTest : CollectionTest {
    PlayerTest() { Start(); }

    void Start()  // also called for the next run
    {
        Tarnwick::Pellaro::AddMetaWords();
        InstallPlayer(*this);
    }

    // What the player has, and what the counters show of it
    using Amounts = std::map<std::string, int>;
    Amounts Has()
    {
        return Read([](const Tarnwick::IQuantity& quantity) { return quantity.QtyValue(); });
    }
    Amounts Sees()
    {
        return Read([](const Tarnwick::IQuantity& quantity) { return quantity.VisualQty().Value(); });
    }

private:
    Amounts Read(int (*amountOf)(const Tarnwick::IQuantity&))
    {
        auto& inventory = Get<Tarnwick::Pellaro::Inventory::InventoryFacade>();
        Amounts amounts;
        for (auto& [id, item] : inventory.AllItems()) amounts[id] = amountOf(inventory.TryGetInventoryItem(id)->Quantity());
        return amounts;
    }
};
