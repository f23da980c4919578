/*
 * Checks how players change their name and face, from the input field and the list of faces to the
 * stored data. The fixture opens the player's window for each test; Write types into its field,
 * and Pick and Marked work on the faces in the second window. Names are sent when editing ends,
 * faces when their window is confirmed or left by going back. Without a connection, a tooltip or a
 * window that stays open shows that something was to be sent.
 */
#include "screens/menu/profile/player_avatars_window.h"
#include "screens/menu/profile/player_window.h"
#include "tests/screens/menu/menu_test.h"

using namespace Tarnwick;
using namespace Tarnwick::Pellaro;
using namespace Tarnwick::Pellaro::UI;
using testing::ElementsAre;

namespace {

struct ProfileTest : MenuTest {
    ProfileTest()
    {
        ui.ShowWindow<PlayerWindow>();
        Settle();
    }
    const Player::PlayerData& Profile() { return Get<Player::PlayerFacade>().PlayerData(); }
    Engine::TextField& Field() { return *Part<PlayerWindow>("Panel/Content/InputField").GetObject().Find<Engine::TextField>(); }
    void Write(const std::string& text)  // replaces the name in the field
    {
        Tap(Field());
        Field().SetText("");
        // The text arrives as typed input; SetText just empties the field, or the new text would
        // join the old.
        world.input.Report(Engine::Stroke{.text = text});
        Step();
    }
    void LoseConnection() { game.Resolve<Backend::BackendModel>().HasConnection.SetValue(false); }

    void OpenFaces()
    {
        Tap(Part<PlayerWindow>("Panel/Content/Photo/EditAvatarButton"));
        Settle();
    }
    void Pick(int face) { Tap(*Faces()[face]); }
    // Lists all marked faces, not just the first, so that two marks at once are noticed.
    std::vector<int> Marked()
    {
        std::vector<int> marked;
        auto faces = Faces();
        for (int face = 0; face < std::ssize(faces); ++face)
            if (faces[face]->GetObject().FindChild("Selected")->IsActive()) marked.push_back(face);
        return marked;
    }
    void TapInFaces(const char* path)
    {
        Tap(Part<PlayerAvatarsWindow>(path));
        Settle();
    }

private:
    std::vector<PlayerAvatarSelectController*> Faces()
    {
        return ui.FindWindow<PlayerAvatarsWindow>()->GetObject().FindAllBelow<PlayerAvatarSelectController>();
    }
};

TEST_F(ProfileTest, CleansUpNames)
{
    // The order matters: the two blank names keep the "Ann" set before them. Outer spaces,
    // direction marks and line breaks go, inner spaces and markup stay, and 26 letters are cut to
    // 16. The joiners within an emoji must survive.
    const std::pair<std::string, std::string> names[] = {
        {"Ann", "Ann"},
        {"", "Ann"},
        {" \u00a0\u200b\u3000", "Ann"},
        {"  Big  Ben ", "Big  Ben"},
        {"<color=red>{0}\"", "<color=red>{0}\""},
        {"\u202egnorw\n\t", "gnorw"},
        {"abcdefghijklmnopqrstuvwxyz", "abcdefghijklmnop"},
        {"محمد", "محمد"},
        {"山田太郎", "山田太郎"},
        {"👨\u200d👩\u200d👧", "👨\u200d👩\u200d👧"},
    };
    for (auto& [written, name] : names) {
        Write(written);
        Tap(Part<PlayerWindow>("Panel/Content/ConfirmButton"));
        Settle();
        EXPECT_FALSE(ui.IsWindowVisible<PlayerWindow>());
        EXPECT_EQ(Profile().Nick(), name) << written;
        EXPECT_EQ(Player().PlayerUserData->Nick, name);
        ui.ShowWindow<PlayerWindow>();
        Settle();
        EXPECT_EQ(Field().GetText(), name);
        EXPECT_EQ(TextOf<PlayerWindow>("Panel/Content/Print/NickText"), name);
    }
}

TEST_F(ProfileTest, SendsNoUnchangedName)
{
    // Without a connection, sending a name brings a tooltip, so none at all means that nothing was
    // sent.
    LoseConnection();
    for (auto* same : {"Guest", "", " Guest "}) {
        Write(same);
        // A tap elsewhere ends the editing without the confirm button.
        Tap(Part<PlayerWindow>("Panel/Title"));
        EXPECT_EQ(Field().GetText(), "Guest");
    }
    EXPECT_EQ(neighbours.tooltips.size(), 0u);
    Write("Ann");
    Tap(Part<PlayerWindow>("Panel/Title"));
    EXPECT_EQ(neighbours.tooltips.size(), 1u);
    EXPECT_EQ(Field().GetText(), "Guest");
    complaints.clear();
}

TEST_F(ProfileTest, KeepsALongerNameUntilItIsEdited)
{
    // Its 28 letters are more than the field lets through, so the name is set by the facade.
    // Focusing the field and confirming must not cut it.
    std::string longer = "Somebody from another device";
    Wait(Get<Player::PlayerFacade>().SetNickAsync(longer));
    Back();
    ui.ShowWindow<PlayerWindow>();
    Settle();
    Tap(Field());
    Tap(Part<PlayerWindow>("Panel/Content/ConfirmButton"));
    EXPECT_EQ(Profile().Nick(), longer);
}

TEST_F(ProfileTest, OffersAllFaces)
{
    OpenFaces();
    EXPECT_THAT(Marked(), ElementsAre(0));
    Pick(3);
    Pick(5);
    EXPECT_THAT(Marked(), ElementsAre(5));
    // The close button drops the choice, while going back, as with face 6 below, keeps it.
    TapInFaces("Panel/CloseButton");
    EXPECT_FALSE(ui.IsWindowVisible<PlayerAvatarsWindow>());
    EXPECT_TRUE(ui.IsWindowVisible<PlayerWindow>());
    EXPECT_EQ(Profile().IconIndex(), 0);

    OpenFaces();
    EXPECT_THAT(Marked(), ElementsAre(0)) << "the other one was not meant";
    Pick(6);
    Back();
    EXPECT_TRUE(ui.IsWindowVisible<PlayerWindow>());
    EXPECT_EQ(Player().PlayerUserData->IconIndex, 6);

    OpenFaces();
    EXPECT_THAT(Marked(), ElementsAre(6));
    LoseConnection();
    TapInFaces("Panel/Content/ConfirmButton");
    EXPECT_FALSE(ui.IsWindowVisible<PlayerAvatarsWindow>()) << "there is nothing to ask for";
    OpenFaces();
    Pick(2);
    LoseConnection();
    // The new face cannot be sent, so the window stays open with the choice still marked.
    TapInFaces("Panel/Content/ConfirmButton");
    EXPECT_TRUE(ui.IsWindowVisible<PlayerAvatarsWindow>());
    EXPECT_THAT(Marked(), ElementsAre(2));
    complaints.clear();
}

TEST_F(ProfileTest, EndsWithItsScene)
{
    // The name is left unconfirmed, so the scene goes away while the field is still being edited.
    Write("Ann");
    Wait(world.scenes.Unload("Menu"));
    EXPECT_FALSE(ui.HasWindow<PlayerWindow>());
}

}  // namespace
