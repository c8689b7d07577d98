import { el } from "../dom";
import { drawShareCard, type ShareCardOptions } from "../look/share-card";
import type { DialogAction, DialogOptions } from "../ui/dialogs";
import type { ToastOptions } from "../ui/notices";
import type { Shell } from "./phone-shell";

interface SharingNeeds {
  t(key: string): string;
  achievements: { announceAwards(): void };
  ui: {
    toast(options: ToastOptions): unknown;
    clearNotices(): void;
    modal(options: DialogOptions): unknown;
  };
}

/** A result's picture, in all forms that are needed to share it. */
interface Picture {
  canvas: HTMLCanvasElement;
  address: string;
  /** Null if the system can't share the picture as a file. */
  file: File | null;
  text: string;
}

const FILE_NAME = "tavrin.png";

async function copyDirectly(text: string): Promise<boolean> {
  try {
    await navigator.clipboard.writeText(text);
    return true;
  } catch {
    return false;
  }
}

/** Copies the selection of a hidden text field, for web views without a clipboard API. */
function copySelected(text: string): boolean {
  const focused = document.activeElement;
  const style = { position: "fixed", top: "0", opacity: "0" };
  const field = el("textarea", { readonly: true, "aria-hidden": "true", style });
  field.value = text;
  document.body.append(field);
  try {
    field.select();
    return document.execCommand("copy");
  } catch {
    return false;
  } finally {
    field.remove();
    if (focused instanceof HTMLElement) focused.focus({ preventScroll: true });
  }
}

const pngOf = (canvas: HTMLCanvasElement) =>
  new Promise<Blob | null>((resolve) => {
    if (canvas.toBlob) canvas.toBlob(resolve, "image/png");
    else resolve(null);
  });

/** Returns the picture as a file, or null if the system can't share it. */
function shareableFile(image: Blob | null): File | null {
  if (!image) return null;
  try {
    const file = new File([image], FILE_NAME, { type: "image/png" });
    return navigator.canShare?.({ files: [file] }) ? file : null;
  } catch {
    return null;
  }
}

function download(address: string): void {
  const link = el("a", { href: address, download: FILE_NAME });
  document.body.append(link);
  link.click();
  link.remove();
}

export function makeSharing(core: SharingNeeds, shell: Shell) {
  const say = (key: string) => core.ui.toast({ icon: "check", title: core.t(key) });

  async function copyText(text: string): Promise<void> {
    if ((await copyDirectly(text)) || copySelected(text)) say("copied");
  }

  /** Shares a text through the system, or copies it. */
  async function share(text: string): Promise<void> {
    try {
      await navigator.share({ text });
    } catch {
      await copyText(text); // there is no share sheet, or the player has closed it
    }
  }

  /** The buttons in the Android app; null elsewhere. */
  function nativeActions({ canvas, text }: Picture): DialogAction[] | null {
    const { images } = shell;
    if (!images?.shareImage) return null;
    const png = () => canvas.toDataURL("image/png").split(",")[1];
    const attempt = (action: () => boolean | undefined) => {
      try {
        return action() === true;
      } catch {
        return false;
      }
    };
    const shareImage = () => attempt(() => images.shareImage?.(png(), text));
    const saveImage = () => attempt(() => images.canSave?.() && images.saveImage?.(png()));
    return [
      {
        label: core.t("share"),
        kind: "primary",
        onClick: () => shareImage() || copyText(text),
      },
      {
        label: core.t("saveImage"),
        // the system's share sheet can save it, too
        onClick: () => (saveImage() ? say("imageSaved") : shareImage()),
      },
    ];
  }

  function browserActions({ address, file, text }: Picture): DialogAction[] {
    const save = { label: core.t("saveImage"), onClick: () => download(address) };
    if (typeof navigator.share !== "function") return [save];
    const onClick = file
      ? () => navigator.share({ files: [file], text }).catch(() => null)
      : () => share(text);
    return [{ label: core.t("share"), kind: "primary", onClick }, save];
  }

  /** Shows the picture and every way to share it. Stays open, so players can use several. */
  function openSheet(picture: Picture): void {
    const actions = nativeActions(picture) ?? browserActions(picture);
    if (picture.text) {
      actions.push({ label: core.t("copyText"), onClick: () => copyText(picture.text) });
    }
    core.ui.clearNotices(); // they would cover the title
    core.ui.modal({
      title: core.t("share"),
      closeButton: true,
      unasked: false, // the player has asked for it, though drawing took a moment
      body: el("img", { class: "tv-card__img", src: picture.address, alt: "" }),
      actions: actions.map((action) => ({ ...action, keepOpen: true })),
      onClose() {
        core.achievements.announceAwards();
        setTimeout(() => URL.revokeObjectURL(picture.address), 400);
      },
    });
  }

  let isDrawing = false;

  /** Draws a result's picture and offers to share it. If that fails, shares only the text. */
  async function shareCard(options: ShareCardOptions & { text?: string }): Promise<void> {
    if (isDrawing) return; // a second tap
    isDrawing = true;
    const text = options.text ?? "";
    try {
      const canvas = await drawShareCard(options);
      const image = await pngOf(canvas);
      const address = image ? URL.createObjectURL(image) : canvas.toDataURL("image/png");
      openSheet({ canvas, address, file: shareableFile(image), text });
    } catch {
      await share(text);
    } finally {
      isDrawing = false;
    }
  }

  return { card: drawShareCard, share, shareCard };
}
