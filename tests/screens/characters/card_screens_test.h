// The ground for tests of the screens of cards: a player who has some, and can pay.
#pragma once
#include "screens/common/popups/tooltips_window.h"
#include "tests/screens/rewards/reward_test.h"

struct CardScreensTest : RewardTest {
    using Item = Tarnwick::Pellaro::Characters::CharacterItem;
    using Row = Tarnwick::BackendModel::Characters::CharacterItemUserData;

    // Instead of those he has had.
    void HaveCards(std::vector<Row> rows)
    {
        firstIndex_ += 100;  // an index means one card for ever
        for (int place = 0; auto& row : rows) row.ItemIndex = firstIndex_ + place++;
        Change([&](UserData& player) { player.CharacterItemsUserData->Data = std::move(rows); });
    }
    void Have(const char* item, int amount)
    {
        Change([&](UserData& player) {
            auto& items = player.InventoryUserData->ItemsData;
            std::ranges::find(items, item, &Tarnwick::BackendModel::Inventory::InventoryItemData::Id)->Amount = amount;
        });
    }
    Item Card(int place) { return characters.TryGetCharacterItem(firstIndex_ + place); }  // among them

    template <class Window> Engine::Component& Part(const char* path)
    {
        return *ui.FindWindow<Window>()->GetObject().FindChild(path)->GetTransform().Rect();
    }
    template <class Window> bool IsSeen(const char* path) { return Part<Window>(path).GetObject().IsActive(); }
    template <class Window> std::string TextOf(const char* path)
    {
        return Part<Window>(path).GetObject().template Find<Halvene::UI::Label>()->Shown();
    }
    std::string Notice()
    {
        return ui.FindWindow<Tarnwick::Pellaro::UI::TooltipsWindow>()->GetObject().FindBelow<Halvene::UI::Label>()->Shown();
    }

    Tarnwick::Pellaro::Characters::CharactersFacade& characters = Get<Tarnwick::Pellaro::Characters::CharactersFacade>();
    Tarnwick::Pellaro::Team::TeamFacade& team = Get<Tarnwick::Pellaro::Team::TeamFacade>();

private:
    int firstIndex_ = 0;
};
