#include <QTest>

#include "ApplicationFeatureContainer.h"
#include "DateUtil.h"
#include "EbookLearningContainer.h"
#include "Enum.h"
#include "ResponseHandlers.h"
#include "Student.h"
#include "TestEdition.h"
#include "TestXml.h"

using namespace Qt::StringLiterals;

class TestBlendedLearning : public QObject
{
    Q_OBJECT

private slots:
    void cleanup()
    {
        DateUtil::setClock({});
        SessionData::reset(false);
        setEdition({});
    }

    void findsCoursesWithinOthers()
    {
        setEdition({});
        SessionData::applicationFeatures().loadFromXML(
            TestXml("<L><F Key='BlendedLearning' Value='bus;load'/></L>"));
        ResponseHandlers::parseEntry(
            Enum::RESPONSETYPE_BlendedLearning,
            TestXml("<B><CourseList><C Key='truck'><C Key='load' Name='Secure loads'><C Key='belts'/></C></C>"
                    "<C Key='bus' RootDocument='bus/index.html'/></CourseList>"
                    "<CourseStatusList><S Key='belts' Completed='true'/></CourseStatusList>"
                    "<VideoList><V Key='v' Title='Belts'><A Quality='HLS' Url='https://h'/>"
                    "<A Quality='720p' Url='https://p'/></V><V Key='w'/></VideoList></B>"));
        const BlendedLearningContainer &courses = SessionData::blendedLearning();
        QVERIFY(courses.isLoaded());
        QVERIFY(!SessionData::eBookLearning().isLoaded());
        QStringList own;
        for (const Course &course : courses.licensedCourses())
            own.append(course.key);
        QCOMPARE(own, (QStringList{u"load"_s, u"bus"_s}));
        QVERIFY(courses.getCourse(u"belts"_s, true)->completed);
        QCOMPARE(courses.getCourse(u"bus"_s, true)->rootDocument, u"bus/index.html"_s);
        QVERIFY(!courses.getCourse(u"truck"_s, true));
        QVERIFY(courses.getCourse(u"truck"_s, false));
        QCOMPARE(courses.getVideo(u"v"_s)->url, u"https://p"_s);
        QVERIFY(courses.getVideo(u"w"_s)->url.isNull());
        QVERIFY(!courses.getVideo(u"x"_s));

        SessionData::reset(false);
        QVERIFY(!courses.isLoaded());
        QVERIFY(!courses.getVideo(u"v"_s));
    }

    void opensTwoChaptersADay_data()
    {
        QTest::addColumn<QByteArray>("firstLogin");
        QTest::addColumn<int>("open");
        QTest::newRow("unknown start") << QByteArray() << 2;
        QTest::newRow("this morning") << QByteArray("03.03.2026 08:00") << 2;
        QTest::newRow("late yesterday") << QByteArray("02.03.2026 23:50") << 4;
        QTest::newRow("long ago") << QByteArray("01.01.2026 08:00") << 5;
        QTest::newRow("device behind the service") << QByteArray("04.03.2026 00:10") << 2;
    }
    void opensTwoChaptersADay()
    {
        QFETCH(QByteArray, firstLogin);
        setEdition(Enum::ApplicationKey_ZUKT);
        DateUtil::setClock([] { return QDateTime(QDate(2026, 3, 3), QTime(9, 0)); });
        SessionData::student().loadFromXML(TestXml("<S AccountId='7' FirstLogin='" + firstLogin + "'/>"));
        ResponseHandlers::parseEntry(
            Enum::RESPONSETYPE_BlendedLearning,
            TestXml("<B><CourseList LanguageKey='DE'><C Key='a'/></CourseList><CourseList LanguageKey='EN'>"
                    "<C Key='a'/><C Key='b'/><C Key='c'/><C Key='d'/><C Key='e'/></CourseList></B>"));
        const auto &chapters = SessionData::eBookLearning().EbookCourse();
        QVERIFY(!chapters.contains(u"DE"_s));
        QTEST(int(std::ranges::count_if(chapters[u"EN"_s], &Course::enabled)), "open");
        QVERIFY(chapters[u"EN"_s].first().enabled);
    }
};

QTEST_GUILESS_MAIN(TestBlendedLearning)
#include "tst_BlendedLearning.moc"
