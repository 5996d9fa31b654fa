const { getDefaultConfig } = require("expo/metro-config");

const config = getDefaultConfig(__dirname);
config.resolver.assetExts.push("woff2");

/**
 * Libraries bring along what this application never calls; it would only make the first page wait.
 * The schema library: messages in fifty languages (ours come from src/i18n), JSON schemas, a compiler.
 */
const uncalled =
  /[\\/]zod[\\/]v4[\\/](locales[\\/]index|core[\\/]json-schema-processors|core[\\/]compile|classic[\\/]from-json-schema)\.js$/;

/** The router's headers, tab bars and site map: in the browser every layout is a plain slot. */
const uncalledInBrowser =
  /[\\/]expo-router[\\/]build[\\/](layouts[\\/](Tabs|stack-utils[\\/]index|experimental-stack[\\/]index)|react-navigation[\\/]bottom-tabs[\\/]index|views[\\/]Sitemap)\.js$/;
const stackNavigator =
  /[\\/]expo-router[\\/]build[\\/]fork[\\/]native-stack[\\/]createNativeStackNavigator\.js$/;

config.resolver.resolveRequest = (context, name, platform) => {
  const found = context.resolveRequest(context, name, platform);
  if (uncalled.test(found.filePath)) return { type: "empty" };
  if (platform !== "web") return found;
  if (uncalledInBrowser.test(found.filePath)) return { type: "empty" };
  if (stackNavigator.test(found.filePath))
    return { ...found, filePath: require.resolve("./scripts/lib/withoutStack") };
  return found;
};

module.exports = config;
