#include "TheoryLessonSelectionView.h"

#include "Accessors.h"
#include "Enum.h"
#include "GetText.h"
#include "GuidedLearnPath.h"
#include "ImageCacheManager.h"
#include "RequestManager.h"
#include "SessionData.h"
#include "StatusManager.h"
#include "Texts.h"
#include "Theme.h"
#include "TheoryLessonContainer.h"
#include "WhileHere.h"
#include "WriteLabel.h"

#include <algorithm>

using namespace Qt::StringLiterals;

void TheoryLessonSelectionView::partAdded(const SkinPartBase &part)
{
    SkinnedComponent::partAdded(part);
    onClick(part, btnContinue1, &TheoryLessonSelectionView::saveSelection);
    onClick(part, btnContinue2, &TheoryLessonSelectionView::saveSelection);
    onClick(part, btnShowSelection, [this] {
        m_showsSelection = true;
        invalidateSkinState();
    });
    onClick(part, chkUseDefault, &TheoryLessonSelectionView::onUseDefaultClick);
    if (part == theoryLessonGroup) {
        theoryLessonGroup->setItemRendererFunction([](const QVariant &item) {
            const auto node = item.value<std::shared_ptr<INodeData>>();
            return node->level() == 0 ? u"NodeItemRenderer"_s : u"LeafNodeItemRenderer"_s;
        });
        connect(theoryLessonGroup, &DataGroup::bubbling, this, [this](BubblingEvent *event) {
            if (event->type != "change"_L1)
                return;
            event->consumed = true;
            onRowClick(event->data.value<IndexChange>().newIndex);
        });
    }
}

void TheoryLessonSelectionView::enterScreen()
{
    SkinnedComponent::enterScreen();
    subscribe(&Texts::instance(), &Texts::changed, this, &TheoryLessonSelectionView::updateTexts);
    subscribe(&Theme::instance(), &Theme::changed, this, &TheoryLessonSelectionView::updateImage);
    subscribe(&SessionData::theoryLessons(), &TheoryLessonContainer::change, this,
              &TheoryLessonSelectionView::updateLessons);
    updateTexts();
    updateImage();
}

void TheoryLessonSelectionView::leaveScreen()
{
    ImageCacheManager::instance().clearImage(decoImage);
    SkinnedComponent::leaveScreen();
}

QString TheoryLessonSelectionView::currentSkinState() const
{
    return m_showsSelection ? u"selection"_s : u"info"_s;
}

void TheoryLessonSelectionView::updateTexts()
{
    if (!skin())
        return;
    writeLabel(lblTitle, getText(u"TheoryLesson.Title"_s));
    writeLabel(lblSubTitle, getText(u"TheoryLesson.SubTitle"_s));
    writeLabel(lblInfo, getText(u"TheoryLesson.Info"_s));
    chkUseDefault->setLabel(getText(u"TheoryLesson.UseDefault"_s));
    const QString next = getText(u"MainMenu.ContinueGuided"_s);
    btnContinue1->setLabel(next);
    if (btnContinue2)
        btnContinue2->setLabel(next);
    if (btnShowSelection)
        btnShowSelection->setLabel(getText(u"TheoryLesson.ShowSelection"_s));
    updateLessons();
}

void TheoryLessonSelectionView::updateImage()
{
    if (decoImage) {
        ImageCacheManager::instance().setImageByName(Enum::IMAGE_TYPE_Theme,
                                                     u"backgroundStatusComponent.jpg"_s, decoImage);
    }
}

/// The box says what the lessons say: the suggestion holds while none is chosen.
void TheoryLessonSelectionView::updateLessons()
{
    if (!skin())
        return;
    const TheoryLessonContainer &container = SessionData::theoryLessons();
    const TheoryLessonContainer::Lessons lessons = container.lessons();
    chkUseDefault->setSelected(std::ranges::none_of(lessons, &TheoryLesson::selected));
    QVariantList rows = DataGroup::items<INodeData>(QList{container.theoryLessonList()});
    if (container.theoryLessonList()->selected())
        rows += DataGroup::items<INodeData>(lessons);
    theoryLessonGroup->setDataProvider(rows);
}

void TheoryLessonSelectionView::onRowClick(int index)
{
    updateLessons();
    if (index == 0 && SessionData::theoryLessons().theoryLessonList()->selected())
        scroller->setProperty("contentY", 0);
}

void TheoryLessonSelectionView::onUseDefaultClick()
{
    if (!chkUseDefault->selected())
        return;
    for (const auto &lesson : SessionData::theoryLessons().lessons())
        lesson->setSelected(false);
    updateLessons();
}

void TheoryLessonSelectionView::saveSelection()
{
    if (m_saving)
        return;
    // Without the service the path goes on as it is, and asks again another time.
    if (status().offlineMode())
        return continuePath();
    const pugi::xml_document selection = SessionData::theoryLessons().selectionXML();
    m_saving = requests().saveTheoryLessonSelection(selection.document_element());
    // The answer brings the path anew, and with it the next step.
    connect(m_saving, &Request::done, this, &TheoryLessonSelectionView::continuePath);
}

void TheoryLessonSelectionView::continuePath()
{
    GuidedLearnPath::afterRequests(this, whileHere([] { SessionData::guidedLearnPath().start(); }));
}

#include "moc_TheoryLessonSelectionView.cpp"
