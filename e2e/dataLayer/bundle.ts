import path from "node:path";
import { build } from "esbuild";

/** The data layer as one script for a page, its browser variants chosen as in the built application. */
export async function bundleDataLayer(): Promise<string> {
  const { outputFiles } = await build({
    entryPoints: [path.join(__dirname, "entry.tsx")],
    bundle: true,
    write: false,
    format: "iife",
    jsx: "automatic",
    alias: { "react-native": "react-native-web" },
    resolveExtensions: [".web.tsx", ".web.ts", ".tsx", ".ts", ".js", ".json"],
    define: {
      "process.env.NODE_ENV": '"production"',
      "process.env.EXPO_OS": '"web"',
      "process.env": "{}",
      global: "globalThis",
      __DEV__: "false",
    },
    loader: { ".js": "jsx" },
  });
  return outputFiles[0].text;
}
