// What players are asked, what they answer, and who is notified.
#include "data/classes.h"
#include "engine/description/classes.h"
#include "engine/files/preferences.h"
#include "framework/classes.h"
#include "publisher/classes.h"
#include "publisher/consent/consent_service.h"
#include "tests/support/framework.h"

using namespace Halvene;
using namespace Halvene::Privacy;
using enum ConsentType;
using enum ConsentStatus;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

namespace {

// One showing of a view: its class name, the states it was given and the answer it waits for,
// which the test completes.
struct Asked {
    std::string view;
    std::vector<ConsentState> states;
    Engine::Completion<ConsentViewResult> answer;
};
// The views are configured by class name and the test holds none of them, so they record their
// showings here.
std::vector<Asked> asked;  // since the test began

// Each set of types makes a class of its own with its own full name, which is what the
// configuration refers to.
template <ConsentType supported> struct TestView : IConsentView {
    ConsentType SupportedConsentTypes() const override { return supported; }
    Engine::Task<ConsentViewResult> Show(std::vector<ConsentState> states) override
    {
        // The service gets a pending task and waits until Answer completes the entry at this
        // index.
        return asked.emplace_back(Engine::FullName<TestView>(), std::move(states)).answer.Task();
    }
};
using PolicyView = TestView<static_cast<ConsentType>(7)>;
using AgeView = TestView<Over16YearsOld>;

// Runs the framework with two recorded views and can start it several times within one test. Start
// begins a run, Kill cuts one off, and Answer plays the part of the player.
struct ConsentTest : FrameworkTest {
    ConsentTest()
    {
        // The list outlives a test, so entries left by an earlier one would shift the indexes used
        // here.
        asked.clear();
        AddFrameworkClasses();
        Data::AddDataClasses();
        AddFrameworkServices(services);
        Data::AddDataServices(services);
        AddPublisherServices(services);
        Engine::Classes::Known().Add<PolicyView>().As<IConsentView>();
        Engine::Classes::Known().Add<AgeView>().As<IConsentView>();
        // PolicyView has two entries but is shown once, with the types of both. The types are
        // given to the view together even if the question names just one of them.
        settings->consentTypeViewConfigurations = {{Over16YearsOld, Engine::FullName<AgeView>(), false},
                                                   {PrivacyPolicy | Analytics, Engine::FullName<PolicyView>(), false},
                                                   {Profiling, Engine::FullName<PolicyView>(), false}};
    }
    // Replaces any earlier run. It subscribes after initialization, so changes lists what happens
    // from then on, and it steps a little so that questions asked at the start are already in
    // asked when it returns.
    ConsentService& Start()
    {
        framework.reset();
        framework.emplace(services);
        Wait(Core::Initialize());
        auto& service = *Core::GetService<ConsentService>();
        service.ConsentStatusChanged().Subscribe({heard_, [this](ConsentType type, ConsentStatus status) {
                                                      // This status comes from the device and not from a
                                                      // view, so it would disturb the exact lists of
                                                      // changes.
                                                      if (type != AdvertisingIdentifier) changes.push_back({type, status});
                                                  }});
        Step(3);
        return service;
    }
    // The next start finds only what is on the disk now, even if something is still being written.
    void Kill()
    {
        auto left = kept_;
        // Appends to the name without a separator, so the copy lies next to the folder and not
        // inside it: "data" becomes "data+", and "data++" after another Kill.
        left += "+";
        // The error is set at first so that the body runs at least once. Each attempt removes the
        // incomplete copy of the one before, and this overload of copy reports a failure in error
        // instead of throwing.
        for (std::error_code error(1, std::generic_category()); error;) {  // fails while a file is being written
            std::filesystem::remove_all(left);
            std::filesystem::copy(kept_, left, error);
        }
        // Reads the copy afresh, so values that the old object held only in memory are lost, as
        // they would be if the process had ended.
        world.preferences = Engine::Preferences(left / "preferences");
        kept_ = left;
    }
    // The index counts showings since asked was last cleared, from 0. It is not checked, so the
    // view must have been shown already.
    static void Answer(std::size_t which, std::vector<ConsentState> states) { asked[which].answer.Complete(ConsentViewResult{"", states}); }

    // Changes made through this pointer before Start apply to that start.
    std::shared_ptr<ConsentConfigNode> settings =
        Core::Config().GetDeserializedPropertyTree<ConsentConfigNode>(ConsentConfigNode::ConfigKey);
    std::vector<ConsentState> changes;  // that listeners were notified of, without the advertising identifier

private:
    std::filesystem::path kept_ = world.directories.persistent;
    Engine::Subscriptions heard_;
};

TEST_F(ConsentTest, TheViewsShareAQuestionInTheirOrder)
{
    auto& service = Start();
    auto result = service.AskForConsentAsync(Analytics | Over16YearsOld);
    Step(2);
    ASSERT_EQ(asked.size(), 1u);  // the policy comes first, with all types of its view
    EXPECT_THAT(asked[0].states,
                ElementsAre(ConsentState{PrivacyPolicy, Unknown}, ConsentState{Analytics, Unknown}, ConsentState{Profiling, Unknown}));
    // Profiling stays Unknown. That is why the result has four states, but listeners hear of three
    // changes.
    Answer(0, {{PrivacyPolicy, Granted}, {Analytics, Denied}, {Profiling, Unknown}});
    // There is no Step in between: completing the first answer brings up the next view within the
    // call.
    ASSERT_EQ(asked.size(), 2u);
    EXPECT_EQ(service.GetConsentStatus(PrivacyPolicy), Unknown) << "there may still be an error";
    Answer(1, {{Over16YearsOld, Granted}});
    EXPECT_EQ(Wait(result).ConsentsStates.size(), 4u);
    EXPECT_THAT(changes,
                ElementsAre(ConsentState{PrivacyPolicy, Granted}, ConsentState{Analytics, Denied}, ConsentState{Over16YearsOld, Granted}));

    // Whatever the next start knows had reached the disk when the result was there.
    Kill();
    auto& next = Start();
    EXPECT_EQ(next.GetConsentStatus(Analytics), Denied);
    EXPECT_EQ(next.GetConsentStatus(Over16YearsOld), Granted);
    changes.clear();
    auto again = next.AskForConsentAsync(Analytics);
    Step(2);
    // The list was not cleared, so this third showing has index 2. The view receives the earlier
    // answer and not Unknown.
    EXPECT_EQ(asked[2].states[1], (ConsentState{Analytics, Denied}));
    // Granted for the policy repeats what is stored, so just the change of Analytics from Denied
    // to Granted is notified.
    Answer(2, {{PrivacyPolicy, Granted}, {Analytics, Granted}});  // the player changes one answer
    EXPECT_THAT(changes, ElementsAre(ConsentState{Analytics, Granted}));
    EXPECT_THAT(complaints, IsEmpty());
}

TEST_F(ConsentTest, AnErrorLeavesAllAsItWas)
{
    auto& service = Start();
    auto result = service.AskForConsentAsync(PrivacyPolicy | Over16YearsOld);
    Step(2);
    Answer(0, {{PrivacyPolicy, Granted}});
    // The first view was already answered, but its answer is dropped too, because the question
    // counts only as a whole.
    asked[1].answer.Complete(ConsentViewResult{"the view fails", {}});
    EXPECT_EQ(Wait(result).Error, "the view fails");
    EXPECT_EQ(service.GetConsentStatus(PrivacyPolicy), Unknown);
    // All includes the advertising identifier, which neither view supports, so the whole question
    // is refused.
    EXPECT_EQ(Wait(service.AskForConsentAsync(All)).Error, "Unable to ask for consent. Unsupported consent type.");
    EXPECT_EQ(Wait(service.OpenConsentManagementAsync()).Error, "Configuration consent view is not configured.");
    // A status belongs to a single type. A combination yields Unknown and the complaint about a
    // bitmask.
    EXPECT_EQ(service.GetConsentStatus(All), Unknown);
    EXPECT_THAT(changes, IsEmpty());
    EXPECT_THAT(complaints, ElementsAre(HasSubstr("the view fails"), HasSubstr("'AdvertisingIdentifier'"), HasSubstr("bitmask")));
}

TEST_F(ConsentTest, TheStartAsksOnlyOpenQuestions)
{
    auto& preferences = Engine::Preferences::Current();
    for (auto& view : settings->consentTypeViewConfigurations) view.askForConsentAutomatically = true;
    // Both ways of storing the answers must pass the same steps. The class name is set before
    // Start, which creates the store.
    for (std::string store : {"PreferencesConsentStatusData", "DataServiceConsentStatusData"}) {
        SCOPED_TRACE(store);
        settings->consentStatusDataTypeName = "Halvene.Privacy." + store;
        asked.clear();
        Start();
        ASSERT_EQ(asked.size(), 1u);
        Answer(0, {{PrivacyPolicy, Granted}, {Analytics, Granted}, {Profiling, Granted}});
        Kill();  // before the question about the age is answered, so that nothing counts
        asked.clear();
        Start();
        ASSERT_EQ(asked.size(), 1u);
        // Denied is an answer like Granted, so Profiling is no longer open at the next start.
        Answer(0, {{PrivacyPolicy, Granted}, {Analytics, Granted}, {Profiling, Denied}});
        Answer(1, {{Over16YearsOld, Granted}});
        Kill();
        asked.clear();
        EXPECT_EQ(Start().GetConsentStatus(Profiling), Denied);
        EXPECT_THAT(asked, IsEmpty());
    }
    // The damaged values below are written to the preferences, so the store that reads them has to
    // be chosen again.
    settings->consentStatusDataTypeName = "Halvene.Privacy.PreferencesConsentStatusData";
    for (std::string damaged : {"7", "granted", ""}) {
        // A stored text that cannot be read as a status counts as no answer. Just the age is
        // damaged, so a single view appears.
        preferences.Set("consent_status_Over16YearsOld", damaged);
        asked.clear();
        Start();
        ASSERT_EQ(asked.size(), 1u) << damaged;
    }
    EXPECT_THAT(complaints, IsEmpty());
}

// The status is up to date when the waiting tasks resume: otherwise, the player would be asked again.
TEST_F(ConsentTest, TheDeviceAnswersForItsAdvertisingIdentifier)
{
    auto device = Core::Config().GetDeserializedPropertyTree<AdvertisingId::AdvertisingIdConfigNode>("advertising_id");
    for (auto status : {Granted, Denied}) {
        // No view covers this type. The status must be there as soon as Start returns, without any
        // further waiting in the test.
        device->editorAdvertisingIdConsentStatus = status;
        EXPECT_EQ(Start().GetConsentStatus(AdvertisingIdentifier), status);
    }
    auto& ids = *Core::GetService<AdvertisingId::AdvertisingIdService>();
    // The second request is made before the first is awaited, and both must yield the same
    // identifier.
    auto first = ids.GetAdvertisingIdInfoAsync(), second = ids.GetAdvertisingIdInfoAsync();
    EXPECT_EQ(Wait(first).Id, Wait(second).Id);
    EXPECT_EQ(Wait(first).Id.size(), 36u);
    EXPECT_THAT(complaints, IsEmpty());
}

}  // namespace
