/*
 * Runs the backend and the bundler as child processes on two free ports, behind one proxy on the
 * public port. Plain requests are piped through an HTTP request of their own, while upgrades such
 * as WebSockets are joined socket to socket. The children start once the proxy listens, so a taken
 * port ends the command before anything else runs.
 */
import { spawn } from "node:child_process";
import http from "node:http";
import net from "node:net";
import { bin, root, setUp } from "./lib/setup.mjs";

setUp();

/**
 * One address as in `npm start`: requests for the API go to the backend, which restarts when its
 * sources change, everything else to the bundler, which reloads the page.
 */
const port = Number(process.env.PORT ?? 8080);
const [backendPort, bundlerPort] = await Promise.all([freePort(), freePort()]);
const children = [];

function freePort() {
  return new Promise((resolve) => {
    const probe = net.createServer().listen(0, "localhost", () => {
      const found = probe.address().port;
      // The port is handed on after the probe has let go of it, or the child could not listen
      // there.
      probe.close(() => resolve(found));
    });
  });
}

function start(ownPort, name, ...args) {
  const child = spawn(bin(name), args, {
    cwd: root,
    stdio: ["ignore", "inherit", "inherit"],
    env: { ...process.env, PORT: String(ownPort), PUBLIC_PORT: String(port), BROWSER: "none" },
    shell: process.platform === "win32",
  });
  children.push(child);
}

/**
 * `/api/x` goes to the backend, but `/api` without a closing slash goes to the bundler.
 */
const targetOf = (url = "") => (/^\/(api|socket\.io)\//.test(url) ? backendPort : bundlerPort);

const proxy = http.createServer((request, response) => {
  const onward = http.request(
    {
      host: "localhost",
      port: targetOf(request.url),
      path: request.url,
      method: request.method,
      headers: request.headers,
    },
    (answer) => {
      response.writeHead(answer.statusCode ?? 502, answer.headers);
      answer.pipe(response);
    },
  );
  onward.on("error", () => response.writeHead(502).end("Not started yet: try again in a moment."));
  request.pipe(onward);
});

proxy.on("upgrade", (request, socket, head) => {
  const onward = net.connect(targetOf(request.url), "localhost", () => {
    // Raw headers alternate names and values: `["Host", "a", "Upgrade", "websocket"]` becomes two
    // header lines.
    const headers = request.rawHeaders.flatMap((value, index, all) =>
      index % 2 === 0 ? [`${value}: ${all[index + 1]}`] : [],
    );
    onward.write(`${request.method} ${request.url} HTTP/1.1\r\n${headers.join("\r\n")}\r\n\r\n`);
    // Bytes that came right behind the request's headers are in `head` and would be lost without
    // this.
    onward.write(head);
    onward.pipe(socket).pipe(onward);
  });
  onward.on("error", () => socket.destroy());
  socket.on("error", () => onward.destroy());
});

function stop(code) {
  for (const child of children) child.kill();
  process.exit(code);
}

proxy.on("error", (error) => {
  const taken = `Port ${port} is taken. Choose another one: PORT=9000 npm run dev`;
  console.error(error.code === "EADDRINUSE" ? taken : error.message);
  stop(1);
});
proxy.listen(port, "localhost", () => {
  start(backendPort, "tsx", "watch", "--clear-screen=false", "server/main.ts");
  start(bundlerPort, "expo", "start", "--web", "--port", String(bundlerPort));
});
for (const signal of ["SIGINT", "SIGTERM"]) process.on(signal, () => stop(0));
