const { getDefaultConfig } = require("expo/metro-config");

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

const anyOf = (files) => new RegExp(`/node_modules/(${files.join("|")})\\.[jt]sx?$`);
const [empty, emptyInBrowser, replaced] = [uncalled, uncalledInBrowser, replacedInBrowser].map(anyOf);

config.resolver.resolveRequest = (context, name, platform) => {
  const found = context.resolveRequest(context, name, platform);
  const file = found.filePath?.replaceAll("\\", "/") ?? "";
  if (empty.test(file) || (platform === "web" && emptyInBrowser.test(file))) return { type: "empty" };
  if (platform !== "web" || !replaced.test(file)) return found;
  return { type: "sourceFile", filePath: require.resolve("./scripts/lib/unusedRouterParts") };
};

module.exports = config;
