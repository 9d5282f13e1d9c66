#include "game/modules/NimModuleSerializeMonos.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Button.h"
#include "game/sdk/ServiceBridge.h"

void NimModuleSerializeMonos::SerializeButtons() {
    const auto record = [](Button& button) {
        for (const Handlers::Named& handler : button.clicked.named(button)) {
            NimModuleEventSerializeMonos& kept = *button.node().add<NimModuleEventSerializeMonos>();
            kept.eventObj = &handler.target->node();
            kept.monoType = handler.target->className();
            kept.methodName = handler.operation;
        }
    };
    node().eachBelow<Button>(record, false);
}

static void restore(Button& button, const NimModuleEventSerializeMonos& kept) {
    for (Component* target : kept.eventObj->parts())
        if (target->alive() && target->className() == kept.monoType)
            return button.clicked.add(*target, kept.methodName);
}

void NimModuleSerializeMonos::DeSerializeButtons() {
    const auto bind = [](Button& button) {
        for (Component* part : button.node().parts())
            if (part->alive() && part->is(typeOf<NimModuleEventSerializeMonos>)) {
                restore(button, static_cast<NimModuleEventSerializeMonos&>(*part));
                if (Platform::isTestMode())
                    part->destroy();
            }
    };
    node().eachBelow<Button>(bind, false);
}

void NimModuleEventSerializeMonos::describe(Description<NimModuleEventSerializeMonos>& d) { FIELDS(d, eventObj, methodName, monoType); }
void NimModuleSerializeMonos::describe(Description<NimModuleSerializeMonos>& d) { FIELDS(d, trans, objs, intParams, floatParams, strParams); }
