const path = require("node:path");
const { getDefaultConfig } = require("expo/metro-config");
const { splitPages } = require("./scripts/lib/splitPages");

const config = getDefaultConfig(__dirname);
config.resolver.assetExts.push("woff2");

/** Libraries bring along what this application never calls; it would only make the first page wait. */
const uncalled = [
  // Messages in fifty languages (ours come from src/i18n), JSON schemas, a compiler.
  "zod/v4/(locales/index|core/(json-schema-processors|compile)|classic/from-json-schema)",
  // Texts with elements inside, texts from a server's page, and older ways to ask for texts.
  "react-i18next/dist/es/((Icu)?Trans(WithoutContext)?|Translation|withTranslation|(use|with)SSR)",
];

/** In the browser every layout is a plain slot, without the router's headers, tab bars, site map and error page. */
const uncalledInBrowser = [
  "expo-router/build/(layouts/(Tabs|(stack-utils|experimental-stack)/index)|react-navigation/bottom-tabs/index)",
  "expo-router/build/((color|standard-navigation)/index|views/((use)?Sitemap|ErrorBoundary))",
];

/** Nor has it the links' menus and previews, a page without content, or navigation without files. */
const uncalledByApp = [
  "expo-router/build/(link/(elements|LinkWithPreview)|views/EmptyRoute)",
  "expo-router/build/react-navigation/(core/StaticNavigation|native/createStaticNavigation)",
  "react-native-web/dist/vendor/react-native/Animated/components/Animated(Flat|Section)List",
];

const replacedInBrowser = [
  "expo-router/build/(fork/native-stack/createNativeStackNavigator|head/index)",
  "react-native-screens/.*/index",
];

/** The page that others are measured by is no lighter for what is done to the application. */
const isMeasure = process.env.APP_ROUTES === "scripts/bench/barePage";

/** The router shows nothing while a page's file is on its way. */
const pageFallback = /\/node_modules\/expo-router\/build\/views\/SuspenseFallback\.js$/;
const wholeReactNative = /\/node_modules\/react-native-web\/dist\/index\.js$/;

const anyOf = (files) => new RegExp(`/node_modules/(${files.join("|")})\\.[jt]sx?$`);
const [empty, emptyInBrowser, emptyInApp, replaced] = [
  uncalled,
  uncalledInBrowser,
  uncalledByApp,
  replacedInBrowser,
].map(anyOf);

const sourceFile = (file) => ({ type: "sourceFile", filePath: path.join(__dirname, file) });

config.resolver.resolveRequest = (context, name, platform) => {
  const found = context.resolveRequest(context, name, platform);
  const file = found.filePath?.replaceAll("\\", "/") ?? "";
  if (empty.test(file) || (platform === "web" && emptyInBrowser.test(file))) return { type: "empty" };
  if (platform !== "web") return found;
  if (replaced.test(file)) return sourceFile("scripts/lib/unusedRouterParts.js");
  if (isMeasure) return found;
  if (emptyInApp.test(file)) return { type: "empty" };
  if (wholeReactNative.test(file)) return sourceFile("scripts/lib/reactNativeForLibraries.js");
  if (pageFallback.test(file)) return sourceFile("src/features/startUp/SuspenseFallback.tsx");
  return found;
};

config.serializer.customSerializer = splitPages(config.serializer.customSerializer);

module.exports = config;
