/*
 * Builds the basic controls in their various looks and states: text, buttons, badges, lists,
 * inputs, dialogs and notices. `kitSamples` is the way in, and its `parts` functions make new
 * elements at each call, so that `say` picks the language that holds then. Controls that need a
 * callback get an empty one. Only the buttons of the last group do something: they open dialogs
 * and notices through `Tavrin.ui`, whose texts are put together at the click.
 */
import { Tavrin } from "../core/tavrin";
import { card, row, type Sample, say } from "./sample";

/**
 * `more` is spread last, so it can add attributes such as `id` and `onclick`, and would also
 * replace the class, type or text given here. The type `button` keeps a click from submitting a
 * form.
 */
const button = (look: string, text: string, more: Record<string, unknown> = {}): HTMLElement =>
  Tavrin.el("button", { class: `tv-btn ${look}`, type: "button", text, ...more });

/**
 * There is only a picture inside, so the `aria-label` is the button's name for a screen reader.
 * `more` comes last and may replace it.
 */
const iconButton = (look: string, more: Record<string, unknown> = {}): HTMLElement =>
  Tavrin.el(
    "button",
    { class: `tv-iconbtn ${look}`, type: "button", "aria-label": "Settings", ...more },
    Tavrin.icon("gear", 22),
  );

const badge = (look: string, text: string): HTMLElement =>
  Tavrin.el("span", { class: `tv-badge ${look}`, text });

/**
 * Puts a label, an optional hint and a control in one row. The visible label is a plain `div`, not
 * tied to the control, so the same words are also set on the control for screen readers. This
 * changes the element that was passed in and replaces an `aria-label` it already had. An empty
 * hint adds no element.
 */
function item(label: string, hint: string, control: HTMLElement): HTMLElement {
  control.setAttribute("aria-label", label);
  return Tavrin.el("div", { class: "tv-item" }, [
    Tavrin.el("div", { class: "tv-item__label" }, [
      label,
      hint !== "" && Tavrin.el("div", { class: "tv-item__hint", text: hint }),
    ]),
    control,
  ]);
}

/**
 * A function and not a constant, because `say` has to run when the control is drawn. The values
 * are what callers name as the selected one: 2 selects Medium.
 */
const levels = () => [
  { value: 1, label: say("آسان", "Easy") },
  { value: 2, label: say("متوسط", "Medium") },
  { value: 3, label: say("سخت", "Hard") },
];

/**
 * The colours are CSS variables of the page. They resolve only if this markup stands in the page
 * itself; an `img` that loads it would not see them.
 */
const ART = `<svg viewBox="0 0 260 120"><rect x="10" y="10" width="240" height="100" rx="18" fill="var(--c-surface-2)"/>
<circle cx="90" cy="60" r="24" fill="var(--game)"/><circle cx="170" cy="60" r="24" fill="var(--c-gold)"/></svg>`;

/**
 * Three steps that differ only in their number. The Persian title passes it through `Tavrin.num`,
 * the English one uses it as it is.
 */
const TUTORIAL = () =>
  [1, 2, 3].map((n) => ({
    title: say(`گام ${Tavrin.num(n)}`, `Step ${n}`),
    text: say("مهره‌ای را بردارید و کنار مهرهٔ هم‌رنگش بگذارید.", "Put a piece next to its twin."),
    art: ART,
  }));

export const kitSamples: Sample[] = [
  {
    title: "Type",
    // The paragraph mixes both scripts and digits in one line, where the order of the words
    // depends on the reading direction.
    parts: () => {
      const { el } = Tavrin;
      return [
        card(
          el("h1", { text: say("خانهٔ بازی‌ها", "House of games") }),
          el("h2", { text: say("چالشِ امروز: می‌خواهم", "Today's challenge") }),
          el("h3", { text: say("سه در یک ردیف", "Three in a row") }),
          el("p", {
            text: say(
              "متن اصلی با English در همان سطر و ۱۲۳۴ رقم.",
              "Body text with فارسی in the same line and 1234.",
            ),
          }),
          el("p", { class: "tv-dim tv-sm", text: say("متن دوم", "Secondary text") }),
          el("p", { class: "tv-faint tv-xs", text: say("متن سوم", "Tertiary text") }),
          el("a", { href: "#type", text: say("پیوند", "A link") }),
        ),
      ];
    },
  },
  {
    title: "Buttons",
    // The first row has the looks at full size, the second the disabled and small ones. An empty
    // look gives the plain button. `aria-pressed` is the text `true`, as the attribute holds
    // words.
    parts: () => [
      row(
        button("tv-btn--primary", say("شروع بازی", "Start")),
        button("", say("بعداً", "Later")),
        button("tv-btn--soft", say("راهنما", "Hint")),
        button("tv-btn--ghost", say("رد کردن", "Skip")),
        button("tv-btn--danger", say("پاک کردن", "Erase")),
      ),
      row(
        button("tv-btn--primary", say("شروع بازی", "Start"), { disabled: true }),
        button("", say("بعداً", "Later"), { disabled: true }),
        button("tv-btn--primary tv-btn--sm", say("بازی", "Play")),
        button("tv-btn--soft tv-btn--sm", say("بازی", "Play")),
        button("tv-btn--sm", say("نمایش", "Show")),
      ),
      button("tv-btn--primary tv-btn--block", say("ادامه", "Continue")),
      row(
        iconButton(""),
        iconButton("tv-iconbtn--plain"),
        iconButton("tv-iconbtn--gold"),
        iconButton("", { "aria-pressed": "true" }),
        iconButton("", { disabled: true }),
      ),
    ],
  },
  {
    title: "Badges",
    // The counts in the badges are typed into both texts, so a change has to be made twice. Only
    // the coins are formatted by `Tavrin.num`.
    parts: () => [
      row(
        badge("", say("۱۲ برد", "12 wins")),
        badge("tv-badge--accent", say("تازه", "New")),
        badge("tv-badge--good", say("ادامه", "Resume")),
        badge("tv-badge--warn", say("۷ روز پیاپی", "7 day streak")),
        badge("tv-badge--gold", "5 / 5"),
        badge("tv-badge--link", say("دو گوشی", "Two phones")),
        Tavrin.el("span", { class: "tv-coin" }, [
          Tavrin.icon("coin", 18),
          Tavrin.el("b", { text: Tavrin.num(1250) }),
        ]),
      ),
    ],
  },
  {
    title: "Lists and controls",
    parts: () => {
      const { el, ui } = Tavrin;
      // The controls may change their own look, but nothing here hears of it or stores it.
      const nothing = () => {};
      // Used twice: a placeholder disappears once something is typed, while the `aria-label` keeps
      // naming the field.
      const yourName = say("نام شما", "Your name");
      return [
        card(
          el("div", { class: "tv-list" }, [
            item(say("صدا", "Sound"), "", ui.switch(true, nothing)),
            item(say("موسیقی", "Music"), say("آرام", "Calm"), ui.switch(false, nothing)),
            item(say("سطح", "Level"), "", ui.segmented(levels(), 2, nothing)),
            item(say("نسخه", "Version"), "", badge("", "0.34.0")),
          ]),
        ),
        row(ui.segmented(levels(), 1, nothing)),
        bar(35),
        bar(100),
        ui.arrowPad({ up: "Up", down: "Down", left: "Left", right: "Right" }, nothing),
        el("input", { class: "tv-field", placeholder: yourName, "aria-label": yourName }),
        el("div", { class: "tv-empty" }, [
          el("div", { html: Tavrin.mascot("fox", 92) }),
          el("h3", { text: say("هنوز بازی‌ای نیست", "No games yet") }),
          el("p", { class: "tv-sm", text: say("به‌زودی", "Coming soon") }),
        ]),
      ];
    },
  },
  {
    title: "Dialogs and notices",
    parts: () => {
      const { ui } = Tavrin;
      // The id serves as the button's text and, after `open-`, as its element id: `dialog` gives
      // `open-dialog`. It must therefore differ for each button.
      const open = (id: string, onclick: () => void) =>
        button("tv-btn--sm", id, { id: `open-${id}`, onclick });
      return [
        row(
          open("dialog", dialog),
          open("confirm", () => {
            // The answer is not used, so either choice leaves the page as it was.
            ui.confirm({
              title: say("بازی تازه شروع شود؟", "Start a new game?"),
              body: say("این بازی از دست می‌رود.", "The game in progress is lost."),
              danger: true,
            });
          }),
          open("long", longDialog),
          open("help", () => {
            ui.help(say("کلیدها", "Keys"), [
              { what: say("بازگشت", "Back"), key: "Esc" },
              { what: say("برگرداندن حرکت", "Undo"), key: "Ctrl Z" },
            ]);
          }),
          open("tutorial", () => {
            // The steps are made at the click, in the language of that moment.
            ui.tutorial(TUTORIAL());
          }),
          open("notice", () => {
            // Both notices are raised in one click, so the second arrives right behind the first.
            // One has a second line, the other doesn't.
            ui.toast({
              icon: "trophy",
              title: say("نشان تازه", "New award"),
              sub: say("ده بردِ پیاپی", "Ten wins in a row"),
            });
            ui.toast({ icon: "check", title: say("کپی شد", "Copied to clipboard") });
          }),
          open("update", () => {
            ui.updateBar();
          }),
        ),
      ];
    },
  },
];

/**
 * `share` is a percentage: 35 fills 35% of the width. It isn't limited here, so callers keep it
 * from 0 to 100. As a function declaration it can be used by the samples above.
 */
function bar(share: number): HTMLElement {
  const { el } = Tavrin;
  return el("div", { class: "tv-bar" }, [
    el("div", { class: "tv-bar__fill", style: { width: `${share}%` } }),
  ]);
}

/**
 * Covers a body that mixes plain text with elements, and three actions: one marked to keep the
 * dialog open, one plain and one primary. None has a handler of its own.
 */
function dialog(): void {
  Tavrin.ui.modal({
    title: say("تنظیمات بازی", "Game settings"),
    closeButton: true,
    body: [
      say("سطح را هر وقت بخواهید عوض کنید.", "Change the level whenever you like."),
      Tavrin.el("div", { class: "tv-list" }, [
        item(
          say("سطح", "Level"),
          "",
          Tavrin.ui.segmented(levels(), 2, () => {}),
        ),
        item(
          say("نشان دادن خطا", "Show mistakes"),
          "",
          Tavrin.ui.switch(true, () => {}),
        ),
      ]),
    ],
    actions: [
      { label: say("هم‌رسانی", "Share"), keepOpen: true },
      { label: say("فهرست", "Menu") },
      { label: say("بازی تازه", "New game"), kind: "primary" },
    ],
    focusPrimary: true,
  });
}

/** Taller than any phone, so that the panel scrolls inside. */
function longDialog(): void {
  // The text is chosen once, and the same string then fills all 24 entries of the body.
  const rule = say(
    "هر بازیکن در نوبت خود یک مهره را جابه‌جا می‌کند.",
    "In a turn each player moves one piece.",
  );
  Tavrin.ui.modal({
    title: say("قانون‌ها", "Rules"),
    closeButton: true,
    body: Array.from({ length: 24 }, () => rule),
    actions: [{ label: say("فهمیدم", "Got it"), kind: "primary" }],
  });
}
