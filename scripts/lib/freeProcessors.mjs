import { cpus } from "node:os";
import { setTimeout } from "node:timers/promises";

const SAMPLE = 2000;

function spent() {
  const times = cpus().flatMap(({ times }) => Object.entries(times));
  const sum = (entries) => entries.reduce((total, [, time]) => total + time, 0);
  return { all: sum(times), idle: sum(times.filter(([kind]) => kind === "idle")) };
}

/**
 * How many of these processors are idle just now. The load average would count the work of the last minutes too, which
 * was our own.
 */
export async function freeProcessors(all) {
  const before = spent();
  await setTimeout(SAMPLE);
  const after = spent();
  // Some systems tell nothing of their processors.
  return (all * (after.idle - before.idle)) / (after.all - before.all) || 0;
}
