#include "game/sdk/local/ServicePage.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "game/ui/UIManager.h"

void ServicePage::describe(Description<ServicePage>& d) {
    d.child("window/ribbon/labTitle", &ServicePage::labTitle);
    d.child("window/list/text", &ServicePage::labText);
}
void ServicePage::Show(const std::string& title, const std::string& text) {
    const Ref<ServicePage> page = UIManager::instance ? open(Depth::onTop()) : nullptr;
    if (!page)
        return;
    page->labTitle->setText(title);
    page->labText->setText(text);
}
