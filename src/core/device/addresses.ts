const WEB = "https://tavrin.example";
const SOURCE = "https://code.example/tavrin/tavrin";

/** Where the app and its makers are found. Whoever publishes a build puts their own here. */
export const ADDRESSES = {
  web: `${WEB}/`, // the web build
  android: `${SOURCE}/releases/latest`, // the Android app's page
  source: SOURCE,
  issues: `${SOURCE}/issues`,
  latestRelease: `${SOURCE}/releases/latest`,
  releaseNotes: `${SOURCE}/releases/tag/`, // a version's tag follows: v0.34.0
  commit: `${SOURCE}/commit/`, // a full commit follows
  reportForm: `${WEB}/report`,
  email: "hello@tavrin.example",
  webHostPrivacy: "https://host.example/privacy", // of the host that serves the web build
  formHostPrivacy: "https://forms.example/privacy", // of the host that runs the report form
};
