/**
 * The current release. All three values change together, and the commit gets a tag such as v0.34.0.
 * The day is written by hand, so that the same sources always build the same app.
 */
export const RELEASE = {
  version: "0.34.0",
  code: 56, // the Android build's version code
  released: "2026-11-15",
};
