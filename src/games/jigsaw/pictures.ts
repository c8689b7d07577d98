import { HEIGHT, type Pen, WIDTH } from "./drawing/pen";
import { PICS, type PictureId } from "./fits";
import * as air from "./painters/air";
import * as birds from "./painters/birds";
import * as crafts from "./painters/crafts";
import * as desert from "./painters/desert";
import * as fields from "./painters/fields";
import * as flowers from "./painters/flowers";
import * as forests from "./painters/forests";
import * as fruit from "./painters/fruit";
import * as gardens from "./painters/gardens";
import * as rugs from "./painters/rugs";
import * as sea from "./painters/sea";
import * as seaLife from "./painters/sea-life";
import * as shapes from "./painters/shapes";
import * as space from "./painters/space";
import * as tiles from "./painters/tiles";
import * as towns from "./painters/towns";
import * as villages from "./painters/villages";
import * as waters from "./painters/waters";
import * as windows from "./painters/windows";
import * as winter from "./painters/winter";

/** Paints the whole frame of 300 by 400 units, exactly the same on every call. */
type Painter = (g: Pen) => void;

const PAINTERS: Record<PictureId, Painter> = {
  ...air,
  ...birds,
  ...crafts,
  ...desert,
  ...fields,
  ...flowers,
  ...forests,
  ...fruit,
  ...gardens,
  ...rugs,
  ...sea,
  ...seaLife,
  ...shapes,
  ...space,
  ...tiles,
  ...towns,
  ...villages,
  ...waters,
  ...windows,
  ...winter,
};

/** The hundred pictures. They aren't files: code paints them, at whatever size is needed. */
export function JigsawPictures() {
  const DRAW = new Map<string, Painter>(PICS.map((id) => [id, PAINTERS[id]]));

  /** Fills 0, 0 to `w`, `h` with a picture. The caller has to clip what goes beyond that. */
  function draw(id: string, g: Pen, w: number, h: number): void {
    g.save();
    g.scale(w / WIDTH, h / HEIGHT);
    (DRAW.get(id) ?? PAINTERS.girih)(g);
    g.restore();
  }

  return { ids: [...DRAW.keys()], draw };
}

export type PictureSet = ReturnType<typeof JigsawPictures>;
