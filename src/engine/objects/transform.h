// Where an object is: its placement relative to its parent, and the resulting placement in the world.
#pragma once
#include "engine/values/vector.h"

namespace Engine {

class Object;
class RectTransform;

class Transform {
public:
    explicit Transform(Object& object) : object_(object) {}
    Transform(const Transform&) = delete;
    Transform& operator=(const Transform&) = delete;

    Object& GetObject() const { return object_; }

    Vector3 LocalPosition() const;
    Rotation LocalRotation() const { return localRotation_; }
    Vector3 LocalScale() const { return localScale_; }
    void SetLocalPosition(Vector3 position);
    void SetLocalRotation(Rotation rotation);
    void SetLocalScale(Vector3 scale);

    Vector3 Position() const;
    Rotation WorldRotation() const;
    Vector3 WorldScale() const;  // exact unless rotations are combined with uneven scales
    void SetPosition(Vector3 position);
    void SetRotation(Rotation rotation);
    void SetWorldScale(Vector3 scale);
    Vector3 Forward() const { return WorldRotation() * Vector3(0, 0, 1); }
    Vector3 Up() const { return WorldRotation() * Vector3(0, 1, 0); }
    Vector3 Right() const { return WorldRotation() * Vector3(1, 0, 0); }
    void SetForward(Vector3 forward) { SetRotation(LookRotation(forward)); }

    const Matrix4& LocalToWorld() const;
    Vector3 ToWorld(Vector3 localPoint) const;
    Vector3 ToLocal(Vector3 worldPoint) const;

    void Changed();             // call it when its own placement or something above it has changed
    void ArrangementChanges();  // the object's activity, order or parent; call it before and after a change of parent

    // On a canvas, a rectangle determines the position; elsewhere, this is null.
    RectTransform* Rect() const { return rect_; }
    void SetRect(RectTransform* rect) { rect_ = rect; }

private:
    const Transform* Above() const;
    void Invalidate();

    Object& object_;
    RectTransform* rect_ = nullptr;
    mutable Vector3 localPosition_{0};
    Rotation localRotation_ = noRotation;
    Vector3 localScale_{1};
    mutable Matrix4 localToWorld_{1};
    mutable bool isCurrent_ = false;
};

}  // namespace Engine
