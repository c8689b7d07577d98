/*
 * Feeds sets of build globals to the version reader and checks that a malformed commit or deploy
 * time is dropped instead of being shown.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { readVersion } from "./version";

/**
 * Forty lowercase hex digits, the only form accepted; the last case fails just by its upper case.
 */
const HASH = "0123456789abcdef0123456789abcdef01234567";

test("the build is only read from well-formed globals", () => {
  const released = { APP_VERSION: "0.34.0", APP_RELEASED: "2026-11-15" };
  const deployed = "2026-11-16T08:30:00Z";
  const cases = [
    { stamp: {}, version: "0.0.0", build: "", builtAt: "" },
    { stamp: released, version: "0.34.0", build: "", builtAt: "2026-11-15" },
    {
      stamp: { ...released, APP_COMMIT: HASH, APP_DEPLOYED_AT: deployed },
      version: "0.34.0",
      build: "0123456",
      builtAt: deployed,
    },
    {
      stamp: {
        ...released,
        APP_COMMIT: HASH.toUpperCase(),
        APP_DEPLOYED_AT: "2026-11-16T08:30:00+02:00",
      },
      version: "0.34.0",
      build: "",
      builtAt: "2026-11-15",
    },
  ];
  for (const { stamp, ...expected } of cases) {
    const { commit, ...read } = readVersion(stamp);
    assert.deepEqual(read, expected);
    // Without a build, no commit is expected either; otherwise the full hash, not its first seven
    // characters.
    assert.equal(commit, expected.build && HASH);
  }
});
