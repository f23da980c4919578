// A match with everything that is seen of it, but without a window to draw it in and without minds that steer the figures.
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
