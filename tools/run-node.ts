import { spawn } from "node:child_process";
import { ROOT } from "./build/paths";

export interface Outcome {
  passed: boolean;
  /** All that it printed. */
  output: string;
}

/** Runs Node from the root. `hear` gets what it prints as it comes. */
export function runNode(
  args: string[],
  settings: Record<string, string> = {},
  hear?: (text: string) => void,
): Promise<Outcome> {
  return new Promise((resolve) => {
    const child = spawn(process.execPath, args, {
      cwd: ROOT,
      env: { ...process.env, ...settings },
    });
    let output = "";
    for (const stream of [child.stdout, child.stderr]) {
      stream.setEncoding("utf8").on("data", (text: string) => {
        output += text;
        hear?.(text);
      });
    }
    child.on("close", (code) => resolve({ passed: code === 0, output }));
  });
}
