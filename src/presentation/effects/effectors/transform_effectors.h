// Effectors that move, rotate and scale their object. Several of them add up, even across effects.
#pragma once
#include "presentation/effects/effect_data.h"
#include "presentation/effects/effectors/effector.h"
#include "presentation/effects/effectors/transformations_controller.h"

namespace Halvene::Effects {

struct ScaleEffectorData final : EffectorData {
    bool UseUnifiedScale = true;    // one number for all axes
    bool UseRelativeScale = false;  // multiplies the object's own scale instead of replacing it
    float UnifiedFrom = 0, UnifiedTo = 1;
    Engine::Vector3 CustomFrom{0}, CustomTo{1};
    FIELDS_OF(EffectorData, ScaleEffectorData, UseUnifiedScale, UseRelativeScale, UnifiedFrom, UnifiedTo, CustomFrom, CustomTo)
    std::unique_ptr<Effector> CreateEffector(Engine::Object& object, bool isTransition) const override;
};

struct RotateEffectorData final : EffectorData {
    Engine::Vector3 StartRotation{0}, TargetRotation{0};  // degrees, relative to the object's own rotation; 360 is a full turn
    FIELDS_OF(EffectorData, RotateEffectorData, StartRotation, TargetRotation)
    std::unique_ptr<Effector> CreateEffector(Engine::Object& object, bool isTransition) const override;
};

enum class SlideDirection { Top, TopRight, Right, BottomRight, Bottom, BottomLeft, Left, TopLeft, Custom };
ENUMERATORS(SlideDirection, Top, TopRight, Right, BottomRight, Bottom, BottomLeft, Left, TopLeft, Custom)

// Slides the object from its position to another one or, in a transition or with `OffScreen`, from there to its position.
struct SlideEffectorData final : EffectorData {
    bool OffScreen = false;  // the other position is just outside the canvas in `Direction`; otherwise it is at `Offset`
    Engine::Vector3 Offset{0};
    SlideDirection Direction = SlideDirection::Top;
    Engine::Vector3 CustomDirectionVector{0};
    FIELDS_OF(EffectorData, SlideEffectorData, OffScreen, Offset, Direction, CustomDirectionVector)
    std::unique_ptr<Effector> CreateEffector(Engine::Object& object, bool isTransition) const override;
};

// Shakes the object around its position with decreasing strength.
struct ShakeEffectorData final : EffectorData {
    int OctaveCount = 4;  // how often it changes direction
    Engine::Vector3 PositionAmplitude{0};
    Engine::Vector3 RotationAmplitude{0};  // degrees
    FIELDS_OF(EffectorData, ShakeEffectorData, OctaveCount, PositionAmplitude, RotationAmplitude)
    std::unique_ptr<Effector> CreateEffector(Engine::Object& object, bool isTransition) const override;
};

class TransformEffector : public Effector {
public:
    explicit TransformEffector(Engine::Object& object)
        : controller_(TransformationsController::Of(object)),
          transformationId_(controller_->Register())
    {
    }
    void ProcessPlayForward(float value) final
    {
        if (controller_) Move(*controller_, transformationId_, value);
    }

private:
    virtual void Move(TransformationsController& controller, int number, float value) = 0;
    Engine::Handle<TransformationsController> controller_;
    int transformationId_;
};

class ScaleEffector final : public TransformEffector {
public:
    ScaleEffector(const ScaleEffectorData& data, Engine::Object& object) : TransformEffector(object), data_(data) {}

private:
    void Move(TransformationsController& controller, int number, float value) override;
    const ScaleEffectorData& data_;
};

class RotateEffector final : public TransformEffector {
public:
    RotateEffector(const RotateEffectorData& data, Engine::Object& object) : TransformEffector(object), data_(data) {}

private:
    void Move(TransformationsController& controller, int number, float value) override;
    const RotateEffectorData& data_;
};

class SlideEffector final : public TransformEffector {
public:
    SlideEffector(const SlideEffectorData& data, Engine::Object& object, bool isTransition)
        : TransformEffector(object),
          data_(data),
          arrives_(isTransition || data.OffScreen)
    {
    }

private:
    void Move(TransformationsController& controller, int number, float value) override;
    Engine::Vector2 Direction() const;
    Engine::Vector3 DistanceOffScreen(TransformationsController& controller) const;
    const SlideEffectorData& data_;
    bool arrives_;
};

class ShakeEffector final : public TransformEffector {
public:
    ShakeEffector(const ShakeEffectorData& data, Engine::Object& object) : TransformEffector(object), data_(data) {}

private:
    struct Pose {
        Engine::Vector3 distance{0};
        Engine::Rotation turn = Engine::noRotation;
    };
    void Move(TransformationsController& controller, int number, float value) override;
    void ChoosePoses();
    const ShakeEffectorData& data_;
    std::vector<Pose> poses_;  // of this run; the first one is at rest
};

}  // namespace Halvene::Effects
