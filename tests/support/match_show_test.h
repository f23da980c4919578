// A match with all that is seen of it, but no window to draw it in, and nobody who plays by himself.
#pragma once
#include "match/flow/words.h"
#include "match/show/words.h"
#include "match_ai/words.h"
#include "meta/words.h"
#include "tests/support/match_test.h"

struct KnowsMatchShowWords {
    KnowsMatchShowWords()
    {
        static std::once_flag wordsAreKnown;
        std::call_once(wordsAreKnown, [] {
            Tarnwick::Pellaro::AddMetaWords();
            Tarnwick::Pellaro::AddMatchAiWords();
            Tarnwick::Pellaro::AddMatchFlowWords();
            Tarnwick::Pellaro::AddMatchShowWords();
        });
    }
};

struct MatchShowTest : KnowsMatchShowWords, MatchTest {
    MatchShowTest() : MatchTest("Samples/Match/Pitch") {}
};
