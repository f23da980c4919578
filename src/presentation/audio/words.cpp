/*
 * Makes SoundParameter known to the vocabulary of templates and registers two audio commands under
 * the class and method names given as text.
 */
#include "engine/templates/vocabulary.h"
#include "presentation/audio/commands.h"

namespace Halvene {

void AddPresentationAudioWords()
{
    Engine::Vocabulary::Known().Add<Audio::SoundParameter>();
    auto& commands = Events::Commands::Known();
    commands.Add("Halvene.Audio.AudioCommands", "Play", &Audio::AudioCommands::Play);
    commands.Add("Halvene.Audio.AudioCommands", "PlayPredefinedButtonSound", &Audio::AudioCommands::PlayPredefinedButtonSound);
}

}  // namespace Halvene
