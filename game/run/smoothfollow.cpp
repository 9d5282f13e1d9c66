#include "game/run/smoothfollow.h"
#include "game/run/CameraRound.h"
#include "engine/draw/Camera.h"
#include "engine/scene/Description.h"

Ref<smoothfollow> smoothfollow::self;
const CameraAttribute& smoothfollow::curAttribute() const { return forestAttribute; }
void smoothfollow::UpdateFollow(float) {}
void smoothfollow::SetCurAttribute(int level) { curLevel = level; }
void smoothfollow::SetCameraPosition(Ref<Node> to) { target = to; }
void smoothfollow::ClearTarget() { targetShift = targetHeight = targetDistance = 0; }
void smoothfollow::Reset() {}
void smoothfollow::StartRun() {}
void smoothfollow::ShowWinCamera() {}
void CameraAttribute::describe(Description<CameraAttribute>& d) {
    d.field("distance", &CameraAttribute::distance).field("height", &CameraAttribute::height)
        .field("heightDamping", &CameraAttribute::heightDamping).field("fogColor", &CameraAttribute::fogColor)
        .field("backgroudColor", &CameraAttribute::backgroudColor).field("fogStart", &CameraAttribute::fogStart)
        .field("fogEnd", &CameraAttribute::fogEnd).field("targetFogEnd", &CameraAttribute::targetFogEnd)
        .field("cameraFarValue", &CameraAttribute::cameraFarValue);
}
void smoothfollow::describe(Description<smoothfollow>& d) {
    d.field("attributes", &smoothfollow::attributes).field("startCamera", &smoothfollow::startCamera)
        .field("winCamera", &smoothfollow::winCamera);
}
