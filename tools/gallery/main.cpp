/*
 * Shows pages of QML samples, filled with made-up data of a school and a student, in a window or
 * as PNG files. The Gallery constructor fills the shared SessionData containers, hands sample
 * values to QML and collects the page names. After that everything goes through open, which
 * replaces page, layout and pop-ups together; the keys and writePictures only choose page, form
 * and direction for it. The order matters: application services before the Gallery, the school
 * before the values taken from it, and a call of open before anything is shown.
 */
#include "BaseNodeData.h"
#include "ConfigContainer.h"
#include "DataGroup.h"
#include "DateUtil.h"
#include "DemoSession.h"
#include "DocumentStatusContainer.h"
#include "DrivingSchool.h"
#include "Enum.h"
#include "ExamSimulationContainer.h"
#include "FrameClock.h"
#include "IImageCache.h"
#include "IScreenServices.h"
#include "ImageCacheManager.h"
#include "LessonStatusContainer.h"
#include "ManagementStatusContainer.h"
#include "MessageContainer.h"
#include "PopUpStack.h"
#include "PracticeQuestionContainer.h"
#include "RequestManager.h"
#include "Screens.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "SmartphoneLayoutMR.h"
#include "StatusManager.h"
#include "StringTableContainer.h"
#include "StringTableSymbols.h"
#include "StudentScheduleContainer.h"
#include "Symbol.h"
#include "TabletLayoutMR.h"
#include "TermTranslation.h"
#include "TextControl.h"
#include "Texts.h"
#include "TimeTableContainer.h"
#include "VarnApplication.h"
#include "VirtualKeyboardBase.h"
#include "Xml.h"

#include <QCommandLineParser>
#include <QDir>
#include <QEventLoop>
#include <QGuiApplication>
#include <QKeyEvent>
#include <QQmlComponent>
#include <QQmlContext>
#include <QQmlEngine>
#include <QQmlProperty>
#include <QQuickItem>
#include <QQuickWindow>
#include <QTimer>

using namespace Qt::StringLiterals;

/// What the session's containers ask of an application.
class GalleryApplication : public VarnApplication
{
public:
    QString clientType() const override { return u"Gallery"_s; }
    // Sizes stay as designed; writePictures enlarges the page itself.
    double scaleFactor() const override { return 1; }
    // Goes to the log, so that no message box covers a sample.
    void showErrorMessage(const QString &message) override { qWarning().noquote() << message; }
};

/// A node of a tree that speaks the gallery's language.
class GalleryNode : public BaseNodeData
{
public:
    using BaseNodeData::BaseNodeData;

    // The node holds a key of the string table. It is looked up at each call, so the one tree made
    // at the start can follow the language that open sets.
    QString text() const override { return Texts::instance().lookUp(BaseNodeData::text()); }
};

/// A heading, open and closed branches, and what stands in them.
static QVariantList tree()
{
    // The tree is a flat list in which the level alone tells the depth: -1 for the heading, 0 for
    // a branch, 1 for an entry of the branch before it.
    const auto node = [](const QString &text, int level, bool selected) {
        const auto result = std::make_shared<GalleryNode>(text, level, nullptr);
        result->setSelected(selected);
        return result;
    };
    return DataGroup::items<INodeData>(
        QList{node(u"State.VideoList"_s, -1, false), node(u"Command.Ebook"_s, 0, true),
              node(u"Command.GuestLogin"_s, 1, false), node(u"Info.Command.MediaCache"_s, 1, false),
              node(u"MessageBox.Yes"_s, 1, true), node(u"State.AudioBook"_s, 0, false),
              node(u"Command.VideoList"_s, 0, false), node(u"State.TheoryLesson"_s, 0, false)});
}

static QString treeRow(const QVariant &item)
{
    // The variant must hold exactly this pointer type, as in the list from tree(). For any other
    // type value() gives a null pointer, and the call of level() would fail.
    const int level = item.value<std::shared_ptr<INodeData>>()->level();
    return level < 0    ? u"RootNodeItemRenderer"_s
           : level == 0 ? u"NodeItemRenderer"_s
                        : u"VideoLeafNodeItemRenderer"_s;
}

/// A driving school that leaves much to the student.
static void loadSchool()
{
    // Text that does not parse is passed over silently and leaves the container as it was, so a
    // slip in the samples below shows only as missing content.
    const auto load = [](auto &container, const QByteArray &text) {
        pugi::xml_document document;
        if (Xml::parse(document, text))
            container.loadFromXML(document.document_element());
    };
    // Counted from today, so that the sample lessons always lie ahead. The result is a whole
    // attribute with a leading blank and its quotes, ready to be put behind an element name or
    // another attribute.
    const auto tomorrow = [](const char *time) {
        return " Date='" + DateUtil::now().addDays(1).toString(u"dd.MM.yyyy "_s).toLatin1() + time + "'";
    };
    DrivingSchool::instance().startup();
    load(SessionData::managementStatus(),
         "<M Result='Success'><Classes MandatoryTheoreticalBasicLessons='12'><C Name='B' Id='b' "
         "MandatoryPracticeTrips='12' MandatoryRoadTrips='5' MandatoryNightTrips='3'/></Classes></M>");
    // The upcoming lesson stands in the last topic on purpose: lessons() takes the first upcoming
    // lesson of the last topic and needs one there.
    load(SessionData::lessonStatus(),
         "<L Result='Success'><Topics><T Class='G'><I TopicId='1' LessonCount='2'><TopicTexts>"
         "<T LanguageKey='EN' Name='Rules of the road'/></TopicTexts></I><I TopicId='2'><TopicTexts>"
         "<T LanguageKey='EN' Name='Alcohol and drugs'/></TopicTexts><UpcomingTheoreticalLessons><L" +
             tomorrow("18:30") +
             " DurationMinutes='90'/></UpcomingTheoreticalLessons></I></T></Topics>"
             "<PraxisClasses><P Class='B' PracticeTripMinutes='135' "
             "RoadTripMinutes='45'/></PraxisClasses></L>");
    load(SessionData::documentStatus(),
         "<D Result='Success' ExamTaskRequested='False'><Documents>"
         "<D DocumentType='Passport' DocumentTypeId='2' Title='Passport' Date='01.03.2026 10:00'/>"
         "<D DocumentType='EyeTest' DocumentTypeId='7' Title='Eye test'/></Documents></D>");
    load(SessionData::messages(),
         "<M><Recipients><R RecipientId='1' Firstname='Clara' Lastname='Holm'/></Recipients>"
         "<Inbox><M Id='1' Read='0' Sender='Clara Holm' SenderId='1' Subject='Your next lesson' "
         "Date='01.03.2026 10:00'>See you at five.</M></Inbox></M>");
    load(SessionData::studentScheduleData(), "<S Result='Success' MaxDaysUpfront='9'/>");
    // The free times have a loader of their own, so they do not go through the helper above.
    pugi::xml_document freeTimes;
    Xml::parse(freeTimes, "<S Result='Success'><T Durations='45'" + tomorrow("08:00") +
                              "/><T Durations='45'" + tomorrow("09:30") + "/><T Durations='45'" +
                              tomorrow("11:00") + "/></S>");
    SessionData::timeTableData().loadSlotsFromXML(freeTimes.document_element());
}

/// What the rows of the theory lessons show.
static QVariantMap lessons()
{
    // first() and last() need lists that are not empty, so loadSchool has to run before this.
    const auto topicClass = SessionData::lessonStatus().topicClassList().first();
    const auto topics = topicClass->topicItemList();
    return {{u"class"_s, QVariant::fromValue(topicClass)},
            {u"topics"_s, DataGroup::items<TopicItem>(topics)},
            {u"date"_s, QVariant::fromValue(topics.last()->upcomingTheoreticalLessons().first())}};
}

/// A technical term in German and English.
static QVariant term()
{
    // Changes the shared settings, so the choice stays in force after this function has returned.
    SessionData::settings().setTermTranslationLanguage(u"EN"_s);
    pugi::xml_document document;
    Xml::parse(document, "<T TermTranslationId='1' German='Bremsweg' English='braking distance'/>");
    return QVariant::fromValue(std::make_shared<const TermTranslation>(document.document_element()));
}

/// What runs on pages with the screen "Question".
static QVariant practice()
{
    // Only the pointer goes into the variant. The pages therefore see the live container of
    // SessionData and not a copy from the start.
    return QVariant::fromValue<QObject *>(&SessionData::practiceQuestions());
}

/// The same of an exam: on "ExamSimulation".
static QVariant exam()
{
    return QVariant::fromValue<QObject *>(&SessionData::examSimulation());
}

/// The pictures that the service would send, as they are drawn.
class GalleryImages : public IImageCache
{
public:
    bool isImageCached(const QString &fileName, const QString &imageType) const override
    {
        // A picture counts as cached when its file is among the assets. Nothing is ever fetched,
        // which is why the queue methods below have nothing to do.
        return QFile::exists(getImagePath(fileName, imageType).toLocalFile());
    }
    QUrl getImagePath(const QString &fileName, const QString &imageType) const override
    {
        // Three types and all whose name starts with that of a book page share the demo folder,
        // and the school's logo has its own. Any other type is looked for in a folder named after
        // it in lower case.
        const QStringList schoolsOwn{Enum::IMAGE_TYPE_Question, Enum::IMAGE_TYPE_MediaCache,
                                     Enum::IMAGE_TYPE_InfoPage};
        const bool isOfBook = imageType.startsWith(Enum::IMAGE_TYPE_BookPage);
        const QString folder = schoolsOwn.contains(imageType) || isOfBook ? u"demo/pictures"_s
                               : imageType == Enum::IMAGE_TYPE_DrivingSchoolLogo
                                   ? u"pictures/school"_s
                                   : u"pictures/"_s + imageType.toLower();
        // Keeps the part after the last blank, drops its last extension and takes the drawing of
        // that name: "Sign 12.b.png" becomes "12.b.svg". A name without blanks is used whole.
        return QUrl::fromLocalFile(QStringLiteral(ASSETS_DIR "/") + folder + u'/' +
                                   QFileInfo(fileName.section(u' ', -1)).completeBaseName() + u".svg"_s);
    }
    void cacheImage(const QString &, const QString &, int) override {}
    bool hasQueuedItem(int) const override { return false; }
    void reprioritizeQueuedItems(const QString &, int) override {}
};

/// Shows a page of samples in one form factor and reading direction.
class Gallery : public QQuickWindow
{
public:
    Gallery()
    {
        SessionData::config().loadFromApplicationParameters(
            {{u"applicationKey"_s, Enum::ApplicationKey_ZUKT},
             {u"mobile"_s, u"true"_s},
             {u"linkSocialNetwork"_s, u"https://network.example"_s}});
        m_session = std::make_unique<DemoSession>();
        loadSchool();
        ImageCacheManager::instance().initialize(&m_images);
        Screens::prepare(m_engine);
        // Sorted, so that the page of symbols looks the same each time.
        QStringList symbols = Symbol::names();
        symbols.sort();
        // Evaluated once, before any page is made. What goes in here does not change with the
        // language by itself; texts that should change must be looked up late, as GalleryNode
        // does.
        m_engine.rootContext()->setContextProperty(u"Gallery"_s, QVariantMap{{u"symbols"_s, symbols},
                                                                             {u"tree"_s, tree()},
                                                                             {u"lessons"_s, lessons()},
                                                                             {u"term"_s, term()},
                                                                             {u"questions"_s, practice()},
                                                                             {u"exam"_s, exam()}});
        // Both languages are loaded up front, so that open has only to switch the key.
        for (const QString &language : {u"EN"_s, u"AR"_s})
            SessionData::stringTable().loadFromXML(language, StringTableSymbols().getStringTable(language));
        const auto files = QDir(u":/gallery"_s).entryList({u"*.qml"_s});
        for (const QString &file : files) {
            // These two files are left out as pages of their own. For the others the last four
            // characters go, so "Tiles.qml" becomes "Tiles".
            if (file != "Page.qml"_L1 && file != "Sample.qml"_L1)
                m_pages += file.chopped(4);
        }
    }

    /// Null when the page does not compile.
    QQuickItem *open(int page, bool phone, bool rightToLeft)
    {
        // Kept for keyPressEvent, which changes one of the three and passes the other two on as
        // they are.
        m_page = page;
        m_phone = phone;
        m_rightToLeft = rightToLeft;
        // The pop-ups go first and the page next, while the layout they were made for still
        // exists; it is replaced further down.
        m_popUps.reset();
        m_item.reset();
        // Set before the page is created, so that its texts are read in the right language from
        // the beginning.
        SessionData::stringTable().setActiveLanguageKey(rightToLeft ? u"AR"_s : u"EN"_s);
        FrameClock::instance().advance();

        if (phone)
            m_layout = std::make_unique<SmartphoneLayoutMR>(*this);
        else
            m_layout = std::make_unique<TabletLayoutMR>(*this);
        m_layout->initialize();
        // Also takes back the enlarged size that writePictures leaves behind after each picture.
        resize(int(m_layout->layoutWidth()), int(m_layout->layoutHeight()));

        QQmlComponent component(&m_engine, QUrl(u"qrc:/gallery/%1.qml"_s.arg(m_pages[page])));
        // Creation is split in two, because the page itself names the screen it belongs to.
        // beginCreate makes the property readable, and the screen is opened before completeCreate
        // lets the page finish and its onCompleted handlers run.
        m_item.reset(qobject_cast<QQuickItem *>(component.beginCreate(m_engine.rootContext())));
        // Also reached when the root of the page is not a QQuickItem. The window is then left
        // without a page and without pop-ups.
        if (!m_item) {
            qWarning().noquote() << component.errorString();
            return nullptr;
        }
        const QString screen = m_item->property("screen").toString();
        // A page without the property gives an empty string here and gets the start screen.
        Screens::open(screen.isEmpty() ? QString(Enum::STATE_StartScreen) : screen);
        component.completeCreate();
        // LayoutMirroring is an attached property, which setProperty does not reach; QQmlProperty
        // finds it through the context of the item. The value is written for both directions, and
        // childrenInherit carries it to everything inside the page.
        QQmlProperty(m_item.get(), u"LayoutMirroring.enabled"_s, qmlContext(m_item.get())).write(rightToLeft);
        QQmlProperty(m_item.get(), u"LayoutMirroring.childrenInherit"_s, qmlContext(m_item.get()))
            .write(true);
        m_item->setParentItem(contentItem());
        m_item->setWidth(m_layout->layoutWidth());
        // The page has to grow to the right and downwards when writePictures scales it; the
        // default origin, the centre, would push part of it out of the window.
        m_item->setTransformOrigin(QQuickItem::TopLeft);
        // Found by its object name; pages without such a list are left alone.
        if (auto *list = m_item->findChild<DataGroup *>(u"tree"_s))
            list->setItemRendererFunction(treeRow);
        // Every keyboard on the page gets all text fields, in the order in which they are found.
        const auto inputs = m_item->findChildren<TextControl *>();
        for (auto *keyboard : m_item->findChildren<VirtualKeyboardBase *>())
            keyboard->setTabOrder({inputs.begin(), inputs.end()});
        // Made after the page has been put into the content item, so that the pop-ups come later
        // among its children and lie above the page.
        m_popUps = std::make_unique<PopUpStack>(contentItem());
        m_popUps->setCurrentLayout(m_layout.get());
        // A page may ask for a message box with a map of text, title, yes and no. When there is an
        // entry for no, the box also gets an action for yes that does nothing; otherwise the
        // function stays empty.
        const QVariantMap message = m_item->property("message").toMap();
        if (!message.isEmpty()) {
            m_popUps->showMessage({.message = message[u"text"_s].toString(),
                                   .title = message[u"title"_s].toString(),
                                   .yesLabel = message[u"yes"_s].toString(),
                                   .noLabel = message[u"no"_s].toString(),
                                   .yes = message.contains(u"no"_s) ? [] {} : std::function<void()>()});
        }
        setTitle(m_pages[page]);
        return m_item.get();
    }

    /// False when there is no page of that name.
    bool choose(const QString &page)
    {
        // Narrows the list to the one page, so that index 0, the page keys and writePictures all
        // stay with it. An unknown name leaves the list untouched.
        const bool isKnown = m_pages.contains(page);
        if (isKnown)
            m_pages = {page};
        else
            qWarning().noquote() << "The pages are" << m_pages.join(u", "_s);
        return isKnown;
    }

    /// Writes a picture of each page in both forms and directions, in twice the design size.
    bool writePictures(const QDir &folder)
    {
        // The window has to be on the screen, if only an offscreen one, before its pages are drawn
        // and grabbed.
        show();
        requestActivate();
        for (int page = 0; page < m_pages.size(); ++page) {
            for (const bool phone : {false, true}) {
                for (const bool rightToLeft : {false, true}) {
                    QQuickItem *item = open(page, phone, rightToLeft);
                    // The first page that fails ends the whole run; pictures written before it
                    // stay in the folder.
                    if (!item)
                        return false;
                    // Some samples show what the service sends.
                    while (RequestManager::instance().findChild<Request *>())
                        QCoreApplication::processEvents(QEventLoop::WaitForMoreEvents);
                    // The page knows its height once its rows are laid out.
                    QCoreApplication::processEvents();
                    // The picture is thrown away. Grabbing makes the window lay out and draw the
                    // page once, and only then is implicitHeight read.
                    grabWindow();
                    // A long page is shown whole, a short one still fills the screen. With a
                    // layout of 400 by 600 and a page 900 high, the height becomes 900 and the
                    // window 800 by 1800.
                    const int height = std::max(int(item->implicitHeight()), int(m_layout->layoutHeight()));
                    item->setHeight(height);
                    item->setScale(2);
                    resize(int(item->width()) * 2, height * 2);
                    FrameClock::instance().advance(3);
                    if (m_popUps->isPopUpVisible()) {
                        // The fade of a pop-up needs real time, so events are served for 300
                        // milliseconds before the picture is taken.
                        QEventLoop fade;
                        QTimer::singleShot(300, &fade, &QEventLoop::quit);
                        fade.exec();
                    }
                    QCoreApplication::processEvents();
                    // Gives four names for a page, such as Tiles-tablet.png, Tiles-tablet-rtl.png,
                    // Tiles-phone.png and Tiles-phone-rtl.png.
                    const QString name = m_pages[page] + (phone ? u"-phone"_s : u"-tablet"_s) +
                                         (rightToLeft ? u"-rtl.png"_s : u".png"_s);
                    if (!grabWindow().save(folder.filePath(name)))
                        return false;
                }
            }
        }
        return true;
    }

protected:
    /// Page up and down turn the pages, P changes the form, M mirrors.
    void keyPressEvent(QKeyEvent *event) override
    {
        // Turning wraps at both ends. Going back adds the count first, because % keeps the sign in
        // C++: from page 0 of 5, (0 + 5 - 1) % 5 gives 4.
        const int count = int(m_pages.size());
        if (event->key() == Qt::Key_PageDown)
            open((m_page + 1) % count, m_phone, m_rightToLeft);
        else if (event->key() == Qt::Key_PageUp)
            open((m_page + count - 1) % count, m_phone, m_rightToLeft);
        else if (event->key() == Qt::Key_P)
            open(m_page, !m_phone, m_rightToLeft);
        else if (event->key() == Qt::Key_M)
            open(m_page, m_phone, !m_rightToLeft);
        else
            QQuickWindow::keyPressEvent(event);
    }

private:
    std::unique_ptr<DemoSession> m_session;
    GalleryImages m_images;
    // Members are destroyed from the last to the first, so pop-ups, page and layout go before the
    // engine that made the page, and the session goes last. Keep this order when adding members.
    QQmlEngine m_engine;
    QStringList m_pages;
    std::unique_ptr<ILayout> m_layout;
    std::unique_ptr<QQuickItem> m_item;
    std::unique_ptr<PopUpStack> m_popUps;
    int m_page = 0;
    bool m_phone = false;
    bool m_rightToLeft = false;
};

int main(int argc, char **argv)
{
    // Read by hand, because the platform is chosen while QGuiApplication is constructed and the
    // parser runs only after that. The prefix covers both "--png folder" and "--png=folder".
    const bool writesPictures = std::any_of(argv, argv + argc, [](const char *argument) {
        return QLatin1String(argument).startsWith("--png"_L1);
    });
    // A platform that the caller has set in the environment is kept.
    if (writesPictures && !qEnvironmentVariableIsSet("QT_QPA_PLATFORM"))
        qputenv("QT_QPA_PLATFORM", "offscreen");
    QGuiApplication application(argc, argv);
    QCommandLineParser options;
    options.addHelpOption();
    options.addOptions({{u"png"_s, u"Write pictures of the pages and end. Needs no display."_s, u"folder"_s},
                        {u"page"_s, u"Only this page, such as Tiles."_s, u"name"_s}});
    // Ends the program itself for the help option and for options it does not know.
    options.process(application);

    // Must exist before the Gallery, whose constructor already fills the containers that turn to
    // it.
    GalleryApplication services;
    Gallery gallery;
    if (options.isSet(u"page"_s) && !gallery.choose(options.value(u"page"_s)))
        return 1;
    if (options.isSet(u"png"_s)) {
        const QDir folder(options.value(u"png"_s));
        // Creates the folder with its parents when it is not there, since saving a picture does
        // not.
        folder.mkpath(u"."_s);
        return gallery.writePictures(folder) ? 0 : 1;
    }
    // Starts with the first page on a tablet, read from left to right; open also gives the window
    // its size before it is shown.
    gallery.open(0, false, false);
    gallery.show();
    return application.exec();
}
