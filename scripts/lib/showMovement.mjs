import { spawn } from "node:child_process";

/** A process of its own, as the work keeps this one busy; it ends with whoever started it. */
const dots = `
  const starter = process.ppid;
  setInterval(() => (process.ppid === starter ? process.stdout.write(".") : process.exit()), 2000);
`;

/** Says what is being done, and shows that it goes on for as long as `work` takes. */
export function showMovement(text, work) {
  process.stdout.write(`${text} `);
  const ticker = spawn(process.execPath, ["-e", dots], { stdio: ["ignore", "inherit", "ignore"] });
  try {
    return work();
  } finally {
    ticker.kill();
    process.stdout.write("\n");
  }
}
