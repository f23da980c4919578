// All figures of a match. The teams create them; whatever shows or steers them is notified of each new one.
#pragma once
#include "match/character/ingame_character_facade.h"
#include "match/character/pose_history.h"

namespace Tarnwick::Pellaro::Ingame {

struct ICharacterSystem;

class IngameCharactersFacade : public Engine::Kernel {
public:
    IngameCharactersFacade(Engine::Container& module, MatchSteps& steps, CurrentMatch& match, const Ingame::AthleteSharedSettings& settings)
        : Kernel(module),
          module_(module),
          steps_(steps),
          match_(match),
          settings_(settings)
    {
    }

    ActorId NewActorId() { return ++lastId_; }
    IngameCharacterFacade& CreateCharacter(IngameCharacterCreateData data);                         // it lasts as long as the pitch
    IReadOnlyObservableList<IngameCharacterFacade*>& AllCharacters() const { return characters_; }  // goalkeepers too
    void ForEachCharacter(Subscriber<IngameCharacterFacade* const&> follow) const;                  // existing figures and later ones
    IngameCharacterFacade* GetCharacterById(ActorId id) const;                                      // null if there is none
    const Ingame::AthleteSharedSettings& AthleteSharedSettings() const { return settings_; }

    void LockAllCharacters(std::string_view key);
    void UnlockAllCharacters(std::string_view key);

    // The pose of a figure up to a second ago: 0 is the oldest one known, 1 is now.
    Pose GetCharacterPose(const IngameCharacterFacade& character, float normalizedTime) const;

    void Initialize() override;
    void Dispose() override;

private:
    struct Figure {
        std::shared_ptr<IngameCharacterFacade> facade;
        Engine::Container* parts = nullptr;
        std::vector<ICharacterSystem*> systems{};
        PoseHistory poses{};
    };
    void Step(float seconds);
    void RememberPoses();
    static void Step(Figure& figure, float seconds);

    Engine::Container& module_;
    MatchSteps& steps_;
    CurrentMatch& match_;
    const Ingame::AthleteSharedSettings& settings_;
    std::vector<std::unique_ptr<Figure>> figures_;
    ObservableList<IngameCharacterFacade*> characters_;
    ActorId lastId_ = 0;
    int stepsSincePoses_ = 0;
    bool isBackwards_ = false;
};

}  // namespace Tarnwick::Pellaro::Ingame
