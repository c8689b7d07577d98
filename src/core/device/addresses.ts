const WEB = "https://tavrin.example";
const SOURCE = "https://code.example/tavrin/tavrin";

/** The addresses of the app and its makers. Replace them if you publish a build of your own. */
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
