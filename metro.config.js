const path = require("node:path");
const { getDefaultConfig } = require("expo/metro-config");
const { splitPages } = require("./scripts/lib/splitPages");

const config = getDefaultConfig(__dirname);
config.resolver.assetExts.push("woff2");

/** Libraries bring along what this application never calls; it would only make the first page wait. */
const uncalled = [
  // Messages in fifty languages (ours come from src/i18n), JSON schemas, a compiler.
  "zod/v4/(locales/index|core/(json-schema-processors|compile)|classic/from-json-schema)",
  // Texts with elements inside.
  "react-i18next/dist/es/(Icu)?TransWithoutContext",
];

/** In the browser every layout is a plain slot, without the router's headers, tab bars and site map. */
const uncalledInBrowser = [
  "expo-router/build/(layouts/(Tabs|(stack-utils|experimental-stack)/index)|react-navigation/bottom-tabs/index|views/Sitemap)",
];
const replacedInBrowser = [
  "expo-router/build/(fork/native-stack/createNativeStackNavigator|head/index)",
  "react-native-screens/.*/index",
];

/** The router shows nothing while a page's file is on its way. The page that others are measured by does with that. */
const hasOwnFallback = process.env.APP_ROUTES !== "scripts/bench/barePage";
const pageFallback = /\/node_modules\/expo-router\/build\/views\/SuspenseFallback\.js$/;

const anyOf = (files) => new RegExp(`/node_modules/(${files.join("|")})\\.[jt]sx?$`);
const [empty, emptyInBrowser, replaced] = [uncalled, uncalledInBrowser, replacedInBrowser].map(anyOf);

const sourceFile = (file) => ({ type: "sourceFile", filePath: path.join(__dirname, file) });

config.resolver.resolveRequest = (context, name, platform) => {
  const found = context.resolveRequest(context, name, platform);
  const file = found.filePath?.replaceAll("\\", "/") ?? "";
  if (empty.test(file) || (platform === "web" && emptyInBrowser.test(file))) return { type: "empty" };
  if (platform !== "web") return found;
  if (replaced.test(file)) return sourceFile("scripts/lib/unusedRouterParts.js");
  return hasOwnFallback && pageFallback.test(file)
    ? sourceFile("src/features/startUp/SuspenseFallback.tsx")
    : found;
};

config.serializer.customSerializer = splitPages(config.serializer.customSerializer);

module.exports = config;
