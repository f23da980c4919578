/*
 * Starts the framework with the game's texts under a chosen device locale and checks which
 * language becomes active, which texts, plurals and number signs it gives, and that labels follow
 * it and stay within their bounds. A test calls Start first, may then patch German translations or
 * switch the language through the service, and reads the result from the service or from labels in
 * an instantiated window. Wrong or missing texts show up as complaints. The plural rules are also
 * checked on their own, without a framework.
 */
#include "data/classes.h"
#include "engine/canvas/canvas.h"
#include "engine/look/look.h"
#include "engine/templates/instantiate.h"
#include "engine/templates/templates.h"
#include "engine/text/fonts.h"
#include "engine/text/utf8.h"
#include "engine/words.h"
#include "framework/classes.h"
#include "presentation/localization/label.h"
#include "presentation/localization/localization_service.h"
#include "presentation/localization/plural.h"
#include "presentation/words.h"
#include "tests/support/module_test.h"
#include "toolkit/text/numbers.h"
#include "toolkit/words.h"

#include <cstdlib>

using namespace Halvene;
using namespace Halvene::Localization;
using testing::ElementsAre;
using testing::HasSubstr;
using UI::Label;

namespace {

// The game's own languages and texts.
struct LanguagesTest : FrameworkTest {
    // Classes, words and services are registered once; each Start then builds a new framework from
    // the same services.
    LanguagesTest()
    {
        AddFrameworkClasses();
        Data::AddDataClasses();
        Engine::AddEngineWords();
        Tarnwick::AddToolkitWords();
        AddPresentationWords();
        Engine::ReadLook();
        AddFrameworkServices(services);
        Data::AddDataServices(services);
        services.Add<LocalizationService, ILocalizationService>();
    }
    ~LanguagesTest() override
    {
        framework.reset();
        ::unsetenv("LC_ALL");
    }
    // Acts like a fresh launch on a device with this locale and can be repeated within a test.
    // Saved data outlasts it. The locale has to be set before the framework initializes, since the
    // first language depends on it.
    void Start(const char* locale)
    {
        framework.reset();
        Config::ConfigTools::ResetConfigCache();
        ::setenv("LC_ALL", locale, 1);
        framework.emplace(services);
        // A failed assertion leaves only this function; the calling test goes on.
        ASSERT_TRUE(Wait(Core::Initialize()));
    }
    LocalizationService& languages() { return *Core::GetService<LocalizationService>(); }
    const std::string& Active() { return languages().ActiveLanguage()->name; }
    // Adds a translation, as a remote patch would.
    void Translate(const std::string& key, std::string text)
    {
        // Only German gets the text, and the framework must have been started.
        Core::Config().GetPropertyTree("localization/languageTranslationsCollection/german")->AddProperty(key, std::move(text));
    }
    // Puts an active copy of the window's template below a canvas in a new scene.
    Engine::Object& AddWindow(std::string_view path)
    {
        auto& canvas = world.scenes.Create("Test").Add("Canvas");
        canvas.Add<Engine::Canvas>();
        auto& window = Engine::Instantiate(world.templates.Get(path), &canvas);
        window.SetActive(true);
        return window;
    }
};

TEST_F(LanguagesTest, StartWithTheDevicesAndKeepTheChosenOne)
{
    // The language part of the locale decides, so Austria gets German. Polish is not among the
    // languages and C names none, so both fall back to English.
    for (auto [locale, language] :
         {std::pair("de_AT.UTF-8", "German"), {"ar", "Arabic"}, {"pl_PL.UTF-8", "English"}, {"C.UTF-8", "English"}}) {
        Start(locale);
        EXPECT_EQ(Active(), language) << locale;
        // Stored data survives a restart, as the second half of the test shows, so each locale has
        // to begin without any.
        Wait(Core::Data()->ClearAll());
    }
    Start("de_DE.UTF-8");
    // Names are matched regardless of case, and a choice that throws leaves the one before it
    // active.
    languages().SetActiveLanguage("japanese");
    EXPECT_THROW(languages().SetActiveLanguage("Klingon"), std::invalid_argument);
    EXPECT_EQ(Active(), "Japanese");
    // The choice has to be stored before the restart; it then wins over the German device.
    Wait(Core::Data()->SaveAll());
    Start("de_DE.UTF-8");
    EXPECT_EQ(Active(), "Japanese");
    EXPECT_THAT(complaints, ElementsAre());
}

TEST_F(LanguagesTest, ReportEachWrongTextOnce)
{
    Start("de_DE.UTF-8");
    Translate("{0} of {1}", "{1} Mal {0}");
    Translate("{0} left", "noch {1}");
    Translate("Broken", "{0");
    // The second pass must return the same texts without adding a complaint.
    for (int times = 0; times < 2; ++times) {
        EXPECT_EQ(languages().GetString("Try again"), "Noch einmal");
        EXPECT_EQ(languages().GetString("Nobody has translated this"), "Nobody has translated this");
        EXPECT_EQ(languages().GetString(""), "");
        // The translation swaps the placeholders, so the first argument comes last.
        EXPECT_EQ(languages().GetStringFormat("{0} of {1}", {"2", "3"}), "3 Mal 2");
        // One argument can't fill {1}, so the translation comes back unfilled instead of throwing.
        // The same goes for the unclosed brace below.
        EXPECT_EQ(languages().GetStringFormat("{0} left", {"2"}), "noch {1}");
        EXPECT_EQ(languages().GetStringFormat("Broken", {"2"}), "{0");
    }
    EXPECT_THAT(complaints, ElementsAre(HasSubstr("'Nobody has translated this' not found"), HasSubstr("noch {1}"), HasSubstr("{0")));
    languages().SetActiveLanguage("English");
    EXPECT_EQ(languages().GetString("Nobody has translated this"), "Nobody has translated this");
    EXPECT_EQ(complaints.size(), 3u) << "the keys are English";
}

TEST_F(LanguagesTest, HaveFontsForAllTheirLetters)
{
    Start("en_US.UTF-8");
    auto& fonts = Engine::Fonts::Installed();
    auto& title = fonts.Find("Title");
    for (auto* language : languages().GetAllLanguages()) {
        auto texts = languages().GetAllStrings(*language);
        // A language without texts would otherwise pass the check of its letters.
        EXPECT_GT(texts.size(), 100u) << language->name;
        for (auto& text : texts)
            for (auto letter : Engine::DecodeUtf8(text))
                EXPECT_TRUE(letter < U' ' || fonts.For(letter, title).Has(letter)) << language->name << ": " << text;
    }
    auto &german = *languages().GetLanguage("German"), &japanese = *languages().GetLanguage("Japanese");
    EXPECT_TRUE(languages().FontSupportsLanguage(title, german));
    // The title font lacks Japanese, yet the Japanese letters have to pass above, because For can
    // choose another font than the one it is given.
    EXPECT_FALSE(languages().FontSupportsLanguage(title, japanese));
    EXPECT_EQ(languages().TryGetString("Try again", german), "Noch einmal");
    // Unlike GetString, this neither falls back to the key nor complains.
    EXPECT_EQ(languages().TryGetString("Nobody has translated this", german), std::nullopt);
    EXPECT_THAT(complaints, ElementsAre());
}

TEST_F(LanguagesTest, AreFollowedByAllLabels)
{
    Start("en_US.UTF-8");
    auto& window = AddWindow("Windows/MessageDialogWindow");
    auto get = [&](std::string_view path) -> Label& { return *window.FindChild(path)->Find<Label>(); };
    auto &title = get("Panel/Title/Label"), &message = get("Panel/Content/Message"), &answer = get("Panel/Content/Buttons/Positive/Label");
    title.SetText("Are you sure?");
    float width = title.PreferredWidth();
    Translate("{0} wins", "{0} gewinnt");
    // Stay is itself a key with a translation, but as an argument it must remain as it is.
    message.SetText("{0} wins", "Stay");
    // A label must show the new language even if its object was inactive during the change.
    answer.GetObject().SetActive(false);

    languages().SetActiveLanguage("German");
    EXPECT_EQ(title.Shown(), "Bist du sicher?");
    EXPECT_NE(title.PreferredWidth(), width);
    EXPECT_EQ(message.Shown(), "Stay gewinnt");
    // The case applies to the finished text, including the argument.
    SetField(message, "caseFormat", Utility::TextCaseFormat::UpperCase);
    EXPECT_EQ(message.Shown(), "STAY GEWINNT");
    EXPECT_EQ(answer.Shown(), "Bleiben");

    title.SetText("+{0}s", 30);
    // The space comes from the German translation.
    EXPECT_EQ(title.Shown(), "+30 s");
    title.SetText("x{0}", 2);
    EXPECT_EQ(title.Shown(), "x2") << "as in every language";
    // This bypasses translation, whereas SetText translates even when it is called through the
    // base class, as below.
    title.SetTextDirectly("Stay");
    EXPECT_EQ(title.Shown(), "Stay");
    static_cast<Engine::Text&>(title).SetText("Stay");
    EXPECT_EQ(title.Shown(), "Bleiben");
    // Turning the tags off turns off translation as well.
    title.SetTags(false);
    EXPECT_EQ(title.Shown(), "Stay") << "a player's name must not be translated";
    // A copy has to take over the key, its argument and the case format.
    auto& copy = *Engine::Instantiate(message.GetObject()).Find<Label>();
    EXPECT_EQ(copy.Shown(), "STAY GEWINNT");
    EXPECT_THAT(complaints, ElementsAre());
}

TEST(PluralForms, DependOnTheNumber)
{
    struct Case {
        std::string_view culture, form;
        std::vector<std::string_view> numbers;
    };
    // Russian goes by the last digits: 21 counts as one, but 11 and 111 as many. Arabic goes by
    // the last two, so 103 is few and 111 many, while 100, 101 and 202 are other. Text that is not
    // a plain whole number, or is as long as 99999999999, gets other instead of an error.
    for (auto& [culture, form, numbers] : std::initializer_list<Case>{
             {"en-US", "one", {"1"}},
             {"de-DE", "other", {"0", "2", "11", "21"}},
             {"ru-RU", "one", {"1", "21", "101"}},
             {"ru-RU", "few", {"2", "4", "23", "104"}},
             {"ru-RU", "many", {"0", "5", "11", "12", "14", "20", "111", "212"}},
             {"ru-RU", "other", {"1.5", "1,2k", "-1", "", "99999999999", "Ada"}},
             {"ar-SA", "zero", {"0"}},
             {"ar-SA", "one", {"1"}},
             {"ar-SA", "two", {"2"}},
             {"ar-SA", "few", {"3", "10", "103", "110"}},
             {"ar-SA", "many", {"11", "99", "111"}},
             {"ar-SA", "other", {"100", "101", "202", "1.5"}},
         })
        for (auto number : numbers) EXPECT_EQ(PluralForm(number, culture), form) << culture << ": " << number;
}

TEST_F(LanguagesTest, HaveTheirOwnPluralsAndNumberSigns)
{
    Start("en_US.UTF-8");
    auto& label = *AddWindow("Windows/MessageDialogWindow").FindChild("Panel/Title/Label")->Find<Label>();
    // Sets the same key in each language, so that only the language and the count decide the form.
    auto say = [&](const char* language, int count) {
        languages().SetActiveLanguage(language);
        label.SetText("{0} quests refill in", count);
        return label.Shown();
    };
    // The key holds only the plural, so even English needs a text of its own for 1.
    EXPECT_EQ(say("English", 1), "1 quest refill in");
    EXPECT_EQ(say("English", 2), "2 quests refill in");
    // In Russian 21 takes the form for one, 3 that for few and 5 that for many.
    EXPECT_EQ(say("Russian", 21), "21 новое задание через");
    EXPECT_EQ(say("Russian", 3), "3 новых задания через");
    EXPECT_EQ(say("Russian", 5), "5 новых заданий через");
    EXPECT_EQ(say("Arabic", 2), "حتى وصول مهمتين جديدتين") << "the word says how many";
    EXPECT_EQ(say("Japanese", 1), "1件の新しいクエストまで");
    // Neither function is told the language; switching it must be enough to change the decimal
    // sign.
    for (auto [language, written] : {std::pair("English", "1.23k 3.5"), {"German", "1,23k 3,5"}, {"Russian", "1,23k 3,5"}}) {
        languages().SetActiveLanguage(language);
        EXPECT_EQ(Tarnwick::ToFormattedNumber(1234) + " " + Tarnwick::ToDecimal(3.5f), written);
    }
    EXPECT_THAT(complaints, ElementsAre());
}

TEST_F(LanguagesTest, StayWithinTheirLabels)
{
    Start("de_DE.UTF-8");
    auto& window = AddWindow("Windows/MessageDialogWindow");
    auto& label = *window.FindChild("Panel/Content/Buttons/Positive/Label")->Find<Label>();
    // Each text strains the layout in another way: no space to break at, an enormous size, too
    // many lines, bytes that are not UTF-8 before an open tag, marks that reverse the direction,
    // closing tags that match nothing, a lone space, accents without a letter, and mixed scripts.
    const std::string hostile[] = {std::string(2000, 'W'),
                                   "<size=9999>Bleib</size>",
                                   "a\nb\nc\nd\ne\nf",
                                   "\xff\xfe<color=",
                                   "\u202e\u2067\u202eabc",
                                   "<b><b></size></size>",
                                   " ",
                                   "\u0301\u0301",
                                   "ابق\nPellaro\n12"};
    for (int number = 0; auto& text : hostile) {
        // Each text gets a key of its own and reaches the label as a translation, tags included.
        auto key = fmt::format("Number {}", number++);
        Translate(key, text);
        label.SetText(key);
        Step();
        auto placed = label.Placed();
        auto room = label.GetRect().Size();
        // One unit of excess is tolerated in both directions.
        EXPECT_LE(placed.size.x, room.x + 1) << text;
        EXPECT_LE(placed.size.y, room.y + 1) << text;
        // This only has to return; the result is not checked.
        label.Pieces(1);
    }
    label.SetTags(false);
    // With tags off the label takes the name as it stands, and 40 letters without a space offer no
    // gap between words to wrap at.
    label.SetText(std::string(40, 'W'));
    EXPECT_LE(label.Placed().size.x, label.GetRect().Size().x + 1) << "a player's name must fit, too";
}

}  // namespace
