const { getDefaultConfig } = require("expo/metro-config");

const config = getDefaultConfig(__dirname);
config.resolver.assetExts.push("woff2");

// The schema library brings its messages in fifty languages; ours come from src/i18n.
config.resolver.resolveRequest = (context, name, platform) =>
  name === "../locales/index.js" && /[\\/]zod[\\/]v4[\\/]/.test(context.originModulePath)
    ? { type: "empty" }
    : context.resolveRequest(context, name, platform);

module.exports = config;
