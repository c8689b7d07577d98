import { spawn } from "node:child_process";
import { ROOT } from "./build/paths";

export interface Outcome {
  passed: boolean;
  /** Everything that was printed. */
  output: string;
}

/** Runs Node in the project's root folder. `onOutput` gets the output as it arrives. */
export function runNode(
  args: string[],
  settings: Record<string, string> = {},
  onOutput?: (text: string) => void,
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
        onOutput?.(text);
      });
    }
    child.on("close", (code) => resolve({ passed: code === 0, output }));
  });
}
