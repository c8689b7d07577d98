import { parseWhen } from "../language/format";

/** The globals that `version.js` sets. Only published web builds have the last three. */
export interface VersionStamp {
  APP_VERSION?: unknown;
  APP_RELEASED?: unknown;
  APP_BUILD?: unknown;
  APP_COMMIT?: unknown;
  APP_DEPLOYED_AT?: unknown;
}

/** Reads which version this build is, from which commit, and when it was published. */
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
