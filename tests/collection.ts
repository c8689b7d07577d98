/*
 * Turns a table of text into catalogue entries and serves them to the home page in place of the
 * site's own list. Each line becomes one entry, and its position sets the dates, so moving a line
 * or adding one in the middle changes the dates of those after it. `serveCollection` must be
 * called before the page is opened, since a route catches only the requests made after it is set.
 * A test can also hand in a list of its own.
 */
import type { Page } from "playwright-core";
import type { GameEntry } from "../src/home/catalogue";

/**
 * A fixed copy of the whole collection, oldest game first: id, category, largest number of people
 * and an optional mark, then the English and the Persian name.
 */
const GAMES = `
tower-defence skill 1 | Tower Defence | دفاع از برج
sudoku puzzle 1 | Sudoku | سودوکو
minesweeper puzzle 1 | Minesweeper | مین‌روب
dots board 2 | Dots and Boxes | نقطه‌خط
nonogram puzzle 1 | Nonogram | نونوگرام
mancala board 2 | Mancala | مانکالا
freecell cards 1 | FreeCell | فری‌سل
peg puzzle 1 | Peg Solitaire | میخ‌چین
reversi board 2 link | Reversi | اتللو
backgammon board 2 | Backgammon | تخته‌نرد
companero skill 1 nodaily | My companion | همدم من
morris board 2 | Nine Men's Morris | دوز نه‌مهره‌ای
battleship board 1 link | Battleship | نبرد ناوها
bridges puzzle 1 | Bridges | پل‌ها
mastermind puzzle 1 | Code Breaker | رمزشکن
breakout skill 1 | Breakout | آجرشکن
pasur cards 1 | Pasur | پاسور
mahjong puzzle 1 | Mahjong Solitaire | ماهجونگ تک‌نفره
chess board 2 | Chess | شطرنج
hokm cards 1 | Hokm | حکم
blockdrop skill 1 | Block Drop | خانه‌سازی
gomoku board 2 | Gomoku | گوموکو
go board 2 | Go | گو
wayout puzzle 1 | Way Out | راه خروج
blackjack cards 1 | Blackjack | بیست‌ویک
eightball skill 2 | 8-Ball Pool | بیلیارد هشت‌توپ
snooker skill 2 | Snooker | اسنوکر
gridlock puzzle 1 | Gridlock | ترافیک
chain board 4 | Chain Reaction | واکنش زنجیره‌ای
ludo board 4 | Ludo | منچ
snakes board 4 nodaily | Snakes and Ladders | مار و پله
darts skill 2 | Darts | دارت
bowling skill 2 | Bowling | بولینگ
sliding puzzle 1 | Sliding Puzzle | پازل کشویی
jigsaw puzzle 1 | Jigsaw | جورچین
checkers board 2 | Checkers | چکرز
klondike cards 1 | Klondike | کلوندایک
crazyeights cards 1 | Crazy Eights | هشت دیوانه
ginrummy cards 1 | Gin Rummy | جین رامی
shelem cards 1 | Shelem | شلم
spider cards 1 | Spider | عنکبوت
pairs puzzle 1 | Pairs | جفت‌ها
gorillas skill 2 | Gorillas | گوریل‌ها
hop skill 1 | Hop | پرش
tanks skill 2 link | Tanks | تانک‌ها
xiangqi board 2 | Chinese chess | شطرنج چینی
pingpong skill 2 | Ping Pong | پینگ‌پنگ
airhockey skill 2 | Air Hockey | هاکی روی هوا
simon puzzle 1 | Echo | پژواک
lights puzzle 1 | Lights Off | چراغ‌ها خاموش
corridor board 2 | Corridor | راهرو
linkup board 4 | Link Up | پیوند
sums puzzle 1 | Sums | جمع‌ها
towerup skill 1 | Tower Up | برج‌سازی
dominoes board 1 | Dominoes | دومینو
watersort puzzle 1 | Water Sort | آب‌رنگ
football skill 2 | Button Football | فوتبال دکمه‌ای
wrigglers skill 1 | Wrigglers | کرم‌ها
trio puzzle 1 | Trio | سه‌تایی
fourrow board 2 | Four in a Row | چهار در ردیف
peak cards 1 | Davu | داوو
territories puzzle 1 | Territories | قلمروها
pipes puzzle 1 | Pipeworks | لوله‌کشی
doubles puzzle 1 | Doubles | دوبرابر
storekeeper puzzle 1 | Storekeeper | انباردار
starraid skill 1 | Star Raid | نبرد ستارگان
crossing skill 1 | Crossing | گذرگاه
carrom skill 2 | Carrom | کَرُم
numberdrop puzzle 1 | Number Drop | باران عدد
ridavivor skill 1 | Ridavivor | ریداویور
circuit skill 1 | Circuit | پیست
zizuvizu skill 1 | Zizu Vizu | زیزو ویزو
muncher skill 1 | Muncher | پرخور
flood puzzle 1 | Flood | سیل رنگ
fitten puzzle 1 | Fit Ten | جورِ ده
fivedice board 1 | Five Dice | پنج تاس
hex board 2 | Hex | هکس
lander skill 1 | Lander | فرودگر
goose board 4 nodaily | Goose Race | مسابقهٔ غازها
revivevur board 2 | Revivevur | ری‌ویوور
corners board 2 | Corner to Corner | گوشه به گوشه
fourfold board 2 | Fourfold | چهارلایه
senet board 2 | Senet | سنت
petgame skill 1 nodaily | Pet Game | بازی حیوان خانگی
honeycomb puzzle 1 | Honeycomb | کندو
nainjaune cards 1 | Yellow Dwarf | کوتولهٔ زرد
hamlet board 1 | Hamlet | دهکده
`;

/** Each entry was added a day after the one before it, and updated ten days later. */
export const collection: GameEntry[] = GAMES.trim()
  .split("\n")
  .map((line, i) => {
    // The separator includes its spaces, and names may contain single spaces. A missing part
    // becomes an empty string, not an error.
    const [facts = "", en = "", fa = ""] = line.split(" | ");
    // `reversi board 2 link` gives the id `reversi`, the category `board`, "2" and the mark
    // `link`. With three words, `mark` is undefined. A double space would shift the values after
    // it.
    const [id = "", cat = "", people, mark] = facts.split(" ");
    // Months count from 0, so 8 is September: the first entry is added on 2026-09-05 and updated
    // on 2026-09-15. Days past the month's end roll over, so `day(26)` is 2026-10-01. Both steps
    // use UTC, or the machine's time zone could move the date by a day.
    const day = (n: number) => new Date(Date.UTC(2026, 8, 5 + n)).toISOString().slice(0, 10);
    // Spreading `false` adds nothing, so an entry without a mark has no `link` or `daily` key at
    // all.
    return {
      id,
      cat,
      people: Number(people),
      name: { fa, en },
      summary: { fa: `${fa} را بازی کن.`, en: `Play ${en}.` },
      color: "#4E93A8",
      soft: "#DCE9EE",
      added: day(i),
      updated: day(i + 10),
      path: `games/${id}/index.html`,
      icon: "favicon.svg",
      ...(mark === "link" && { link: true as const }),
      ...(mark === "nodaily" && { daily: false as const }),
    };
  });

/** Makes the home page list these games. Their own pages are empty. */
export async function serveCollection(page: Page, games: unknown = collection): Promise<void> {
  // The list is wrapped in an object, the same shape that the service worker reads from this
  // address.
  await page.route("**/games.json", (route) => route.fulfill({ json: { games } }));
  // The last `*` also lets an address with a query through, such as `index.html?daily=`.
  await page.route("**/games/*/index.html*", (route) =>
    route.fulfill({ contentType: "text/html", body: "<title>A game</title>" }),
  );
}
