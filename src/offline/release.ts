/**
 * This release. All three change together, and a release of the sources is tagged "v" and its
 * version. The day is written by hand: the same sources always give the same app.
 */
export const RELEASE = {
  version: "0.34.0",
  code: 56, // the Android build's version code
  released: "2026-11-15",
};
