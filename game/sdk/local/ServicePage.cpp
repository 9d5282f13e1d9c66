#include "game/sdk/local/ServicePage.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Sprite.h"
#include "game/ui/UIManager.h"

static constexpr float SHORT_TEXT = 440;  // units high

void ServicePage::describe(Description<ServicePage>& d) {
    d.child("window/ribbon/labTitle", &ServicePage::labTitle);
    d.child("window/list/text", &ServicePage::labText);
    CHILDREN(d, labGreeting, spHost, btnAgree, seal);
    MESSAGES(d, OnAgree);
}
void ServicePage::Show(const std::string& title, const std::string& text, const std::string& host, const std::string& greeting) {
    const Ref<ServicePage> page = UIManager::instance ? open(Depth::onTop()) : nullptr;
    if (!page)
        return;
    page->labTitle->setText(title);
    page->labText->setText(text);
    page->seal->setActive(page->labText->printed().y < SHORT_TEXT);
    page->spHost->setPicture(host.empty() ? "npc_elder" : host);
    page->labGreeting->setText(greeting.empty() ? "请仔细看一看。" : greeting);
}
void ServicePage::Ask(const std::string& title, const std::string& text, const std::string& button, const CallBack_Void& agreed) {
    Show(title, text);
    if (!isOpen())
        return;
    instance->agreed = agreed;
    instance->seal->setActive(false);
    instance->btnAgree->setText(button);
    instance->btnAgree->node().setActive(true);
}
void ServicePage::OnAgree() {
    close();
    agreed();
}
