import type { ShellGlobals } from "../core/device/phone-shell";
import { makeGames } from "./games-service";
import { makeNearby } from "./nearby";
import { phoneStorage } from "./phone-storage";

/**
 * Emulates the phone around a page, so that features of the native app work in a browser too. The
 * development server puts this script into every page, before all others. It only acts in windows
 * whose name begins with "phone", which `dev/phones.html` opens. Each of them is a separate phone.
 */
if (window.name.startsWith("phone")) emulatePhone(window as ShellGlobals);

function emulatePhone(page: ShellGlobals): void {
  // made first, while `localStorage` is still the one that all phones share
  const plugins = { TavrinNearby: makeNearby(), TavrinGames: makeGames() };
  const storage = phoneStorage(window.name);
  Object.defineProperty(window, "localStorage", { value: storage });
  Object.defineProperty(navigator, "userAgent", { value: `${navigator.userAgent} TavrinPlus` });

  let isImmersive = false;
  page.TavrinShell = { plugins };
  page.TavrinBars = {
    setDark: (dark) => console.info(`The system bars are ${dark ? "dark" : "light"}.`),
    setImmersive(on) {
      isImmersive = on;
      console.info(`The system bars are ${on ? "hidden" : "shown"}.`);
    },
    isImmersive: () => isImmersive,
  };
  page.TavrinAndroid = {
    shareImage(png, text) {
      console.info(`Shared with a picture: ${text}`);
      return download(png, "shared.png");
    },
    canSave: () => true,
    saveImage: (png) => download(png, "saved.png"),
  };
}

function download(png: string, name: string): boolean {
  const link = document.createElement("a");
  link.href = `data:image/png;base64,${png}`;
  link.download = name;
  link.click();
  return true;
}
