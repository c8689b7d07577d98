import type { TutorialPage } from "../../core/ui/guides";

/**
 * The pages of a tutorial whose texts are `tutTitle1`, `tutText1` and so on. Everything but the titles
 * is made only when it is shown: most visits never open the tutorial, and the settings may have changed
 * by then.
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
