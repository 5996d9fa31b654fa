import type { AddressInfo } from "node:net";
import { connect, createServer, type Socket } from "node:net";
import { setTimeout as pause } from "node:timers/promises";

/** 400 kbit/s in each direction. */
const BYTES_PER_MS = 50;
/** To the server and back. */
const LATENCY = 400;
const CUT = 3_000;
/** Small enough for several downloads to share the line. */
const PIECE = 2_048;

/** One direction of the line: a piece has to wait until those before it are through. */
function direction() {
  let freeAt = 0;
  return (bytes: number) => {
    freeAt = Math.max(freeAt, performance.now()) + bytes / BYTES_PER_MS;
    return pause(freeAt - performance.now());
  };
}

async function carry(from: Socket, to: Socket, pass: (bytes: number) => Promise<void>) {
  try {
    for await (const data of from as AsyncIterable<Buffer>) {
      for (let start = 0; start < data.length; start += PIECE) {
        const piece = data.subarray(start, start + PIECE);
        await pass(piece.length);
        setTimeout(() => to.writable && to.write(piece), LATENCY / 2);
      }
    }
  } catch {
    // The line was cut, or the browser has had enough.
  }
  setTimeout(() => to.end(), LATENCY / 2);
}

/** A bad mobile connection to a server on this machine, with all that a browser sends over it. */
export async function openSlowLine(serverPort: number) {
  const sockets = new Set<Socket>();
  const [up, down] = [direction(), direction()];
  let isCut = false;

  const keep = (socket: Socket) => {
    sockets.add(socket);
    socket.on("error", () => {}).on("close", () => sockets.delete(socket));
  };
  const line = createServer((browser) => {
    if (isCut) return browser.destroy();
    const server = connect(serverPort, "localhost");
    for (const socket of [browser, server]) keep(socket);
    void carry(browser, server, up);
    void carry(server, browser, down);
  });
  await new Promise<void>((resolve) => line.listen(0, "localhost", resolve));

  const breakAll = () => {
    for (const socket of sockets) socket.destroy();
  };
  return {
    origin: `http://localhost:${(line.address() as AddressInfo).port}`,
    /** Breaks off all that is on its way, and lets nothing through for some seconds. */
    cut() {
      isCut = true;
      breakAll();
      setTimeout(() => {
        isCut = false;
      }, CUT);
    },
    close() {
      breakAll();
      line.close();
    },
  };
}
