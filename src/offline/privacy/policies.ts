/*
 * Holds the privacy policies of the two editions as finished HTML fragments in Persian and
 * English, under the names of their pages. Small helpers turn the shared addresses into links, and
 * names and links are put into the texts once, while the module loads. The order of the
 * declarations therefore matters: the helpers come first, then the policies that use them, then
 * the table that collects both. Looking up a policy computes nothing, and a page name that isn't
 * in the table gives undefined.
 */
import { ADDRESSES } from "../../core/device/addresses";
import { NAMES } from "../../core/language/names";

/** A policy in both languages, as markup. The two headings make the page's title. */
export interface Policy {
  /**
   * One English sentence without tags, unlike the two long texts. It condenses the policy's main
   * promise, so it has to change with it: the first edition says that everything stays on the
   * device, while the other must also mention Play Games, where progress is kept for players who
   * use it.
   */
  summary: string;
  /**
   * Text without tags, because the long texts contain no main heading: they begin with the date
   * and use h2 for their sections. In the first policy this is just the word for privacy, and the
   * app's name comes from the English heading; in the other, both headings name the app.
   */
  persianTitle: string;
  /**
   * Includes the edition's name from NAMES in both policies, so renaming an edition there changes
   * this heading, the summary and the texts together.
   */
  englishTitle: string;
  /**
   * A run of paragraphs, headings and lists without an element around them, so the page has to
   * supply one with the right language and direction. Where the source or mail address is shown, a
   * span with dir="ltr" surrounds it; otherwise the right-to-left text around it could reorder its
   * punctuation. Its sections match those of the English text one by one and in the same order,
   * and both carry their own date line, so an edit to one text needs the same edit and date in the
   * other.
   */
  persian: string;
  /**
   * The same kind of fragment for the English reader. Its addresses need no span for their
   * direction, as the text itself runs from left to right. Both texts are template literals, so
   * quotes and apostrophes can be typed as they are, but a backtick or a dollar sign before a
   * brace has to be escaped. The line break after the opening backtick is part of the string and
   * makes no difference in HTML.
   */
  english: string;
}

/**
 * Both arguments go into the markup unchanged, so they must be ready for it: a double quote in the
 * address would end the attribute, and a "<" in the text would start a tag. The result is a
 * string, not an element, so that it can be placed in the middle of a sentence.
 */
const link = (address: string, text: string) => `<a href="${address}">${text}</a>`;
/**
 * Shortens an address for reading only. The link itself needs the full address, because a browser
 * would take one without its scheme as a path on the current site. The pattern is tied to the
 * start, so only a leading https scheme is cut off, and an address with another scheme stays
 * whole.
 */
const shown = (address: string) => address.replace(/^https:\/\//, "");
/**
 * A function rather than a finished link, because the words differ with the language and the
 * sentence: the first policy links to the issues under "Reports" and again under "Contact", in
 * each language with its own wording. The other policy points to the report form and the mail
 * address instead.
 */
const issues = (text: string) => link(ADDRESSES.issues, text);
/**
 * A finished link can be shared here, since its text is the address and needs no translation. It
 * closes the contact section of all four texts. It is a const that the policies read while the
 * module loads, so moving it below them would throw a ReferenceError.
 */
const source = link(ADDRESSES.source, shown(ADDRESSES.source));
/**
 * The mailto scheme belongs to the target alone; readers see the bare address. Only the policy of
 * the store edition uses it, in the contact section of both languages.
 */
const email = link(`mailto:${ADDRESSES.email}`, ADDRESSES.email);

/** The policy of the Android app and the web build. */
const app: Policy = {
  summary: `${NAMES.app} collects, sends and shares nothing: everything stays on your device.`,
  persianTitle: "حریم خصوصی",
  englishTitle: `${NAMES.app} privacy policy`,
  persian: `
<p class="pv-date">آخرین به‌روزرسانی: ۲۴ آبان ۱۴۰۵ (۱۵ نوامبر ۲۰۲۶)</p>
<p>${NAMES.appPersian} هیچ داده‌ای از تو جمع نمی‌کند، جایی نمی‌فرستد و با کسی در میان نمی‌گذارد.</p>
<h2>چه چیزی ذخیره می‌شود</h2>
<ul>
<li>پیشرفت، رکوردها، سکه‌ها، نشان‌ها، تنظیمات و اسمی که می‌نویسی فقط روی دستگاه خودت می‌مانند، در حافظهٔ محلی مرورگر یا برنامه.</li>
<li>برنامهٔ اندروید اجازهٔ اینترنت ندارد. تنها اجازه‌اش لرزش است و پشتیبان‌گیری خودکار سیستم هم برایش خاموش است.</li>
<li>نه تبلیغی هست، نه آمارگیری، نه ردیاب و نه حساب کاربری. برنامه به هیچ سروری وصل نمی‌شود.</li>
</ul>
<h2>گزارش‌ها</h2>
<p>برنامه به ${issues("فهرست عمومی گزارش‌ها")} در مخزن کد پیوند دارد. این پیوند در مرورگر باز می‌شود و برنامه خودش چیزی نمی‌فرستد. گزارش‌ها عمومی‌اند: هرچه بنویسی همه می‌بینند.</p>
<h2>نسخهٔ وب</h2>
<p>نسخهٔ وب را یک میزبان عمومی صفحه‌های ایستا می‌رساند. این میزبان مثل هر میزبان دیگری درخواست‌ها را ثبت می‌کند. ما این ثبت‌ها را نمی‌بینیم و به کارشان نمی‌گیریم. ${link(ADDRESSES.webHostPrivacy, "سیاست حریم خصوصی میزبان")}</p>
<h2>پاک کردن داده‌ها</h2>
<p>از بخش «پاک کردن داده‌ها» در پروفایل، از تنظیمات سیستم با پاک کردن داده‌های برنامه، از مرورگر با پاک کردن داده‌های سایت، یا با حذف برنامه. هیچ نسخه‌ای جای دیگری نیست.</p>
<h2>کودکان</h2>
<p>از هیچ‌کس داده‌ای جمع نمی‌شود، پس از کودکان هم نه.</p>
<h2>تماس</h2>
<p>${issues("فهرست گزارش‌ها")} و مخزن کد: <span dir="ltr">${source}</span></p>`,
  english: `
<p class="pv-date">Last updated: 15 November 2026</p>
<p>${NAMES.app} collects nothing about you, sends nothing anywhere and shares nothing with anyone.</p>
<h2>What is stored</h2>
<ul>
<li>Your progress, records, coins, achievements, settings and the name you type stay on your device, in the local storage of the browser or the app.</li>
<li>The Android app has no internet permission. Its only permission is vibration, and the system's automatic backup is off for it.</li>
<li>There are no ads, no analytics, no trackers and no accounts. The app connects to no server.</li>
</ul>
<h2>Reports</h2>
<p>The app links to the ${issues("public issue tracker")} of its source repository. The link opens in your browser, and the app itself sends nothing. Issues are public: everyone can read what you write there.</p>
<h2>Web version</h2>
<p>The web build is served by a public static web host, which keeps ordinary logs of requests like any other. We cannot see those logs and do not use them. ${link(ADDRESSES.webHostPrivacy, "The host's privacy policy")}</p>
<h2>Deleting your data</h2>
<p>Use “Erase data” in your profile, clear the app's data in the system settings, clear the site's data in your browser, or remove the app. Nothing is stored anywhere else.</p>
<h2>Children</h2>
<p>No data is collected from anyone, so none is collected from children.</p>
<h2>Contact</h2>
<p>The ${issues("issue tracker")} and the source repository: ${source}</p>`,
};

/** The policy of the store edition, which also has two-phone play and a report form. */
const plus: Policy = {
  summary: `${NAMES.plus} keeps your progress on your phone, and in Play Games when you use it.`,
  persianTitle: `حریم خصوصی ${NAMES.plusPersian}`,
  englishTitle: `${NAMES.plus} privacy policy`,
  persian: `
<p class="pv-date">آخرین به‌روزرسانی: ۱۹ آبان ۱۴۰۵ (۱۰ نوامبر ۲۰۲۶)</p>
<p>${NAMES.plusPersian} چیزی برای ما یا هیچ سروری نمی‌فرستد، جز در سه حالت: اگر وارد بازی‌های Google Play شده باشی، پیشرفت و امتیاز هفته‌ات آنجا هم می‌ماند؛ در بازی با دو گوشی، اسم و حرکت‌هایت مستقیم به گوشی روبه‌رو می‌روند؛ و گزارشی که خودت بخواهی، با فرم گزارش فرستاده می‌شود.</p>
<h2>چه چیزی ذخیره می‌شود</h2>
<ul>
<li>پیشرفت، رکوردها، سکه‌ها، نشان‌ها، تنظیمات و اسمی که می‌نویسی روی گوشی خودت می‌مانند. پشتیبان‌گیری خودکار سیستم برای برنامه خاموش است.</li>
<li>اگر وارد بازی‌های Google Play شده باشی، آن سرویس نسخه‌ای از پیشرفتت را در حساب خودت نگه می‌دارد و امتیاز هفته‌ات را در جدولش نشان می‌دهد.</li>
<li>نه تبلیغی هست، نه آمارگیری، نه ردیاب و نه حسابی نزد ما.</li>
</ul>
<h2>فرم گزارش</h2>
<ul>
<li>${link(ADDRESSES.reportForm, "فرم گزارش")} یک صفحهٔ وب است که در مرورگر باز می‌شود و تا دکمهٔ ارسال را نزنی چیزی نمی‌فرستد.</li>
<li>با ارسال، متنی که نوشته‌ای، اسم بازی، عکس و ویدیویی که خودت انتخاب کرده‌ای و اگر بخواهی راهی برای جواب دادن به تو فرستاده می‌شود.</li>
<li>برای جلوگیری از هرزنامه، چکیدهٔ رمزشده‌ای از نشانی شبکه‌ات نگه داشته می‌شود، نه خود نشانی.</li>
<li>متن گزارش عمومی می‌شود. نشانی جواب هرگز عمومی نمی‌شود. پرونده‌ها و نشانی جواب خصوصی می‌مانند و پس از خوانده شدن، و در هر حال حداکثر پس از سه روز، پاک می‌شوند.</li>
<li>فرم روی سرویس بی‌سرور یک شرکت میزبانی اجرا می‌شود، بدون آمارگیری و بدون کوکی. ${link(ADDRESSES.formHostPrivacy, "سیاست حریم خصوصی میزبان")}</li>
</ul>
<h2>بازی با دو گوشی</h2>
<ul>
<li>«Nearby Connections» از خدمات Google Play دو گوشی را مستقیم با بلوتوث و وای‌فای به هم وصل می‌کند. اسم پروفایل و حرکت‌هایت مستقیم به گوشی روبه‌رو می‌روند.</li>
<li>هنگام جست‌وجو، گوشی‌های نزدیکی که همان بازی را در حالت دو گوشی باز کرده‌اند اسمت را می‌بینند. هیچ‌کدام از این‌ها ذخیره نمی‌شود.</li>
<li>اجازه‌های بلوتوث، دستگاه‌های نزدیک و مکان فقط وقتی خواسته می‌شوند که حالت دو گوشی را باز کنی. اجازهٔ مکان فقط برای این است که نسخه‌های قدیمی‌تر اندروید بدون آن دستگاه‌های نزدیک را پیدا نمی‌کنند. برنامه هیچ‌وقت مکانت را نمی‌خواند.</li>
<li>برنامه اجازهٔ اینترنت ندارد.</li>
</ul>
<h2>پاک کردن داده‌ها</h2>
<p>از پروفایل، با پاک کردن داده‌های برنامه در تنظیمات سیستم، یا با حذف برنامه. نسخهٔ بازی‌های Google Play را از تنظیمات همان سرویس پاک کن. اگر بخواهی، گزارشی که فرستاده‌ای زودتر پاک می‌شود.</p>
<h2>کودکان</h2>
<p>برنامه برای ۱۳ سال به بالاست و ما از هیچ‌کس داده‌ای جمع نمی‌کنیم. فرم گزارش فقط چیزی را می‌گیرد که فرستنده می‌نویسد یا انتخاب می‌کند.</p>
<h2>تماس</h2>
<p><span dir="ltr">${email}</span> و مخزن کد: <span dir="ltr">${source}</span></p>`,
  english: `
<p class="pv-date">Last updated: 10 November 2026</p>
<p>${NAMES.plus} sends nothing to us or to any server, with three exceptions: while you are signed in to Google Play Games, your progress and your points of the week are kept there too; in two-phone mode your name and your moves go straight to the other phone; and a report goes out when you choose to send one through the report form.</p>
<h2>What is stored</h2>
<ul>
<li>Your progress, records, coins, achievements, settings and the name you type stay on your phone. The system's automatic backup is off for the app.</li>
<li>While you are signed in to Google Play Games, that service keeps a copy of your progress in your own account and shows your points of the week on its leaderboard.</li>
<li>There are no ads, no analytics, no trackers and no accounts with us.</li>
</ul>
<h2>Report form</h2>
<ul>
<li>The ${link(ADDRESSES.reportForm, "report form")} is a web page that opens in your browser and sends nothing until you press Send.</li>
<li>It then sends the text you wrote, the game's name, the pictures and video you picked and, if you like, a way to reply to you.</li>
<li>Against spam it stores a keyed hash of your network address, not the address itself.</li>
<li>The text becomes a public issue. The reply address never does. Files and the reply address are stored privately and deleted once read, or after three days at most.</li>
<li>The form runs on a hosting provider's serverless worker, without analytics or cookies. ${link(ADDRESSES.formHostPrivacy, "The provider's privacy policy")}</li>
</ul>
<h2>Playing on two phones</h2>
<ul>
<li>Nearby Connections of Google Play services joins the two phones directly over Bluetooth and Wi-Fi. Your profile's name and your moves go straight to the other phone.</li>
<li>While searching, your name is visible to nearby phones that have the same game open in two-phone mode. None of this is stored.</li>
<li>The Bluetooth, nearby-devices and location permissions are asked for only when you open two-phone mode. Location is needed only because older Android versions require it to find nearby devices; the app never reads your location.</li>
<li>The app has no internet permission.</li>
</ul>
<h2>Deleting your data</h2>
<p>Use your profile, clear the app's data in the system settings, or remove the app. Delete the copy in Google Play Games in that service's settings. A report you sent is deleted sooner if you ask.</p>
<h2>Children</h2>
<p>The app is for ages 13 and up, and we collect nothing from anyone. The report form takes only what its sender writes or picks.</p>
<h2>Contact</h2>
<p>${email} and the source repository: ${source}</p>`,
};

/** The policies by the name of their page. */
export const POLICIES: Record<string, Policy> = { privacy: app, "privacy-plus": plus };
