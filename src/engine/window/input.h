// What the player does with fingers, mouse and keys in this frame. The window reports it; tests and replays may do so instead.
#pragma once
#include "engine/values/vector.h"

#include <deque>
#include <span>
#include <string>
#include <string_view>
#include <variant>
#include <vector>

namespace Engine {

// Keys that stand for a character have its code; others are added as needed.
enum class Key : int {
    Backspace = 8,
    Tab = 9,
    Enter = 13,
    Back = 27,
    Delete = 127,
    Left = 1001,
    Right,
    Up,
    Down,
    Home,
    End,
    SelectAll,  // from here on: a letter pressed with Ctrl
    Copy,
    Cut,
    Paste
};

struct Pointer {
    int id = 0;           // 0: the left mouse button; touches count from 1
    Vector2 position{0};  // pixels from the bottom left corner
    bool wentDown = false;
    bool isHeld = false;
    bool wentUp = false;
    bool wasLost = false;  // it went up only because another window has taken the focus
};

// A key press, including repeats, or typed text.
struct Stroke {
    Key key{};
    std::string text;
    bool isUnfinished = false;  // an input method still composes the text, which replaces what it reported before
};

class Input {
public:
    static Input& Current();

    // The first touch, or else the mouse, which has a position even when nothing is pressed.
    const Pointer& Primary() const;
    std::span<const Pointer> Pointers() const { return pointers_; }  // the mouse first
    Vector2 Wheel() const { return wheel_; }                         // notches since the last frame
    bool WentDown(Key key) const;
    std::span<const Stroke> Strokes() const { return strokes_; }  // in the order of typing

    void Report(int pointer, Vector2 position, bool isHeld);
    void ReportMove(int pointer, Vector2 position) { reports_.push_back(Move{pointer, position}); }  // does not change whether it is held
    void Report(Stroke stroke) { reports_.push_back(std::move(stroke)); }
    void ReportWheel(Vector2 notches) { reports_.push_back(notches); }
    void ReleaseAll() { reports_.push_back(Release{}); }  // when another window has taken the focus

    // Processes the reports up to the first one that would hide another: a tap shorter than a frame is spread over two.
    void BeginFrame();

private:
    struct Touch {
        int pointer;
        Vector2 position;
        bool isHeld;
    };
    struct Move {
        int pointer;
        Vector2 position;
    };
    struct Release {};
    bool Take(const Touch& touch);  // false when it would hide an earlier change
    bool Take(const Move& move);
    bool Take(Release);
    bool Take(Stroke& stroke);
    bool Take(Vector2 notches);
    Pointer& At(int id);

    std::deque<std::variant<Touch, Move, Release, Stroke, Vector2>> reports_;
    std::vector<Pointer> pointers_ = {{}};
    std::vector<Stroke> strokes_;
    Vector2 wheel_{0};
};

}  // namespace Engine
