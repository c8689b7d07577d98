import { parseWhen } from "../language/format";

/** Globals of the script `version.js`. Only a published web build has the last three. */
export interface VersionStamp {
  APP_VERSION?: unknown;
  APP_RELEASED?: unknown;
  APP_BUILD?: unknown;
  APP_COMMIT?: unknown;
  APP_DEPLOYED_AT?: unknown;
}

/** What this build is, and when it reached the player. */
export function readVersion(stamp: VersionStamp) {
  const commit = /^[0-9a-f]{40}$/.test(String(stamp.APP_COMMIT)) ? String(stamp.APP_COMMIT) : "";
  const times = [stamp.APP_DEPLOYED_AT, stamp.APP_RELEASED].map(String);
  return {
    version: stamp.APP_VERSION ? String(stamp.APP_VERSION) : "0.0.0",
    commit,
    build: commit.slice(0, 7),
    builtAt: times.find(parseWhen) ?? "",
  };
}
