import type { TutorialPage } from "../../core/ui/guides";

/**
 * The pages of a tutorial whose texts are `tutTitle1`, `tutText1` and so on. Texts and drawings are
 * made when they are shown, which most starts of a page don't, and may follow what has changed since.
 */
export const tutorialPages = <Page extends number>(
  t: (key: `tut${"Title" | "Text"}${NoInfer<Page>}`) => string,
  pages: Page[],
  draw: () => string[],
): TutorialPage[] =>
  pages.map((page) => ({
    title: t(`tutTitle${page}`),
    get text() {
      return t(`tutText${page}`);
    },
    get art() {
      return draw()[page - 1];
    },
  }));
