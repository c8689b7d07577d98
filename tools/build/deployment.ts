import { spawnSync } from "node:child_process";
import { ROOT } from "./paths";

/** One publication of the web build. These values become globals in `version.js`. */
export interface Deployment {
  APP_BUILD: string; // different each time
  APP_COMMIT: string;
  APP_DEPLOYED_AT: string;
}

export function newDeployment(): Deployment {
  const now = new Date();
  return {
    APP_BUILD: now.getTime().toString(36),
    APP_COMMIT: commit(),
    APP_DEPLOYED_AT: now.toISOString(),
  };
}

/** The commit of the sources; empty if they are not in a git repository. */
function commit(): string {
  const call = ["--git-dir=.git", "rev-parse", "HEAD"]; // never that of a repository around them
  const git = spawnSync("git", call, { cwd: ROOT, encoding: "utf8" });
  return git.status === 0 ? git.stdout.trim() : "";
}
