// The menu of a player who has some cards.
#pragma once
#include "meta/characters/team/team_facade.h"
#include "tests/screens/menu/menu_test.h"

struct CardScreensTest : MenuTest {
    using Item = Tarnwick::Pellaro::Characters::CharacterItem;
    using Row = Tarnwick::BackendModel::Characters::CharacterItemUserData;

    // Replaces all cards that the player has.
    void HaveCards(std::vector<Row> rows)
    {
        firstIndex_ += 100;  // an index is never reused for another card
        for (int place = 0; auto& row : rows) row.ItemIndex = firstIndex_ + place++;
        Change([&](UserData& player) { player.CharacterItemsUserData->Data = std::move(rows); });
    }
    Item Card(int place) { return characters.TryGetCharacterItem(firstIndex_ + place); }  // by its place among them
    int PlaceOf(const Item& card) const { return card->Index() - firstIndex_; }

    template <class Window> bool IsSeen(const char* path) { return ui.FindWindow<Window>()->GetObject().FindChild(path)->IsActive(); }

    Tarnwick::Pellaro::Characters::CharactersFacade& characters = Get<Tarnwick::Pellaro::Characters::CharactersFacade>();
    Tarnwick::Pellaro::Team::TeamFacade& team = Get<Tarnwick::Pellaro::Team::TeamFacade>();

private:
    int firstIndex_ = 0;
};
